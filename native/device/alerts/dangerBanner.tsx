import { selectIsOnboardingFinished } from '@velto-common/app-settings';
import { selectSelectedDevice } from '@velto-common/device';
import {
  type CompromisedDeviceCheck,
  selectCompromisedDeviceFailedCheck,
} from '@velto-common/firmware-authenticity';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { AnimatedView, Text, TextButton, VStack } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { useOpenLink, VELTO_MOBILE_SUPPORT_URL } from '@velto-native/link';
import { RootStackRoutes, useLastRouteName } from '@velto-native/navigation';
import { useNativeStyles } from '@velto-native/theme';
import { atom, useAtomValue, useSetAtom } from 'jotai';
import { useEffect } from 'react';
import { FadeInUp, FadeOutUp } from 'react-native-reanimated';

/** The check that the selected device has failed; null shows no banner. */
export const deviceDangerBannerAtom = atom<CompromisedDeviceCheck | null>(null);

const selectDanger = (state: RootState) =>
  selectIsOnboardingFinished(state)
    ? selectCompromisedDeviceFailedCheck(state, selectSelectedDevice(state))
    : null;

export function useRenderDeviceDangerBanner(): void {
  const failedCheck = useSelector(selectDanger);
  // The alarm says it all, and needs the room.
  const isAlarmShown = useLastRouteName() === RootStackRoutes.DeviceCompromisedModal;
  const danger = isAlarmShown ? null : failedCheck;
  const setDanger = useSetAtom(deviceDangerBannerAtom);
  useEffect(() => setDanger(danger), [danger, setDanger]);
}

export const useIsDeviceDangerBannerVisible = (): boolean =>
  useAtomValue(deviceDangerBannerAtom) !== null;

export function DeviceDangerBanner({ topSafeAreaInset }: { topSafeAreaInset: number }) {
  const { colors, spacings } = useNativeStyles().utils;
  const openLink = useOpenLink();
  if (!useIsDeviceDangerBannerVisible()) return null;
  return (
    <AnimatedView
      entering={FadeInUp}
      exiting={FadeOutUp}
      role="alert"
      testID="@banner/device-danger"
      style={{
        flexDirection: 'row',
        gap: spacings.sp8,
        paddingTop: topSafeAreaInset + spacings.sp8,
        paddingBottom: spacings.sp8,
        paddingHorizontal: spacings.sp16,
        backgroundColor: colors.elementFillCriticalSofter,
      }}
    >
      <Icon name="warning" size="mediumLarge" color="contentCritical" />
      <VStack flex={1} spacing="sp4" alignItems="flex-start">
        <Text variant="body-sm-strong" color="contentCritical">
          <Translation id="moduleDevice.dangerBanner.title" />
        </Text>
        <TextButton
          size="small"
          intent="critical"
          isUnderlined
          onPress={() => openLink(VELTO_MOBILE_SUPPORT_URL)}
        >
          <Translation id="moduleDevice.dangerBanner.button" />
        </TextButton>
      </VStack>
    </AnimatedView>
  );
}
