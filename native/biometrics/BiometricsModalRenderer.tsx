import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { Button, CenteredTitleHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useIsTextLarge, useNativeStyles } from '@velto-native/theme';
import { useEffect, useState } from 'react';
import { BackHandler, Platform, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { followAppState } from './appStates';
import { hideInAppSwitcher } from './appSwitcher';
import { BiometricsSvg } from './BiometricsSvg';
import {
  selectBiometricsError,
  selectIsBiometricsEnabled,
  selectShouldUserBeAuthenticated,
} from './biometricsSlice';
import { authenticateUserThunk, handleBiometricsAppStateChangeThunk } from './commands';

type BiometricOverlayProps = { isBiometricsAuthButtonVisible: boolean };

export function BiometricOverlay({ isBiometricsAuthButtonVisible }: BiometricOverlayProps) {
  const dispatch = useDispatch();
  const { colors, spacings } = useNativeStyles().utils;
  const { top, bottom } = useSafeAreaInsets();
  const isTextLarge = useIsTextLarge();
  return (
    <VStack
      testID="@biometrics/overlay"
      justifyContent="space-between"
      style={[
        StyleSheet.absoluteFill,
        {
          paddingHorizontal: spacings.sp16,
          paddingTop: top + spacings.sp16,
          paddingBottom: bottom + spacings.sp16,
          backgroundColor: colors.surfaceFillPage,
        },
      ]}
    >
      <ScrollView
        contentContainerStyle={{
          flexGrow: 1,
          alignItems: 'center',
          justifyContent: 'center',
          gap: spacings.sp24,
        }}
      >
        {!isTextLarge && <BiometricsSvg />}
        <CenteredTitleHeader
          titleVariant="headline-md"
          title={<Translation id="biometrics.overlay.title" />}
          subtitle={
            isBiometricsAuthButtonVisible ? (
              <Translation id="biometrics.overlay.subtitle" />
            ) : undefined
          }
        />
      </ScrollView>
      {isBiometricsAuthButtonVisible && (
        <Button
          isFullWidth
          onPress={() => dispatch(authenticateUserThunk())}
          testID="@biometrics/authenticate"
        >
          <Translation id="biometrics.overlay.unlock" />
        </Button>
      )}
    </VStack>
  );
}

/** Prompts come within a moment. Without one, its user has to call for it. */
const PROMPT_MS = 3000;

function useIsWaitingInVain(isLocked: boolean): boolean {
  const [isInVain, setIsInVain] = useState(false);
  useEffect(() => {
    if (!isLocked) return;
    const timer = setTimeout(() => setIsInVain(true), PROMPT_MS);
    return () => {
      clearTimeout(timer);
      setIsInVain(false);
    };
  }, [isLocked]);
  return isInVain;
}

/** Android's Back would move the screens below. */
function useLeaveAppOnBack(isLocked: boolean): void {
  useEffect(() => {
    if (!isLocked || Platform.OS !== 'android') return;
    const leave = () => {
      BackHandler.exitApp();
      return true;
    };
    // The listener that came last is asked first, and the screens below add theirs in this same moment.
    let listener: { remove: () => void } | undefined;
    const timer = setTimeout(() => {
      listener = BackHandler.addEventListener('hardwareBackPress', leave);
    });
    return () => {
      clearTimeout(timer);
      listener?.remove();
    };
  }, [isLocked]);
}

/** Follows the app's coming and going while the lock is on, and covers it. */
export function BiometricsModalRenderer() {
  const dispatch = useDispatch();
  const isEnabled = useSelector(selectIsBiometricsEnabled);
  const isLocked = useSelector(selectShouldUserBeAuthenticated);
  const hasFailed = useSelector(selectBiometricsError) !== null;
  useEffect(() => {
    if (!isEnabled) return;
    return followAppState((nextAppState) =>
      dispatch(handleBiometricsAppStateChangeThunk({ nextAppState })),
    );
  }, [isEnabled, dispatch]);
  useEffect(() => {
    if (!isEnabled) return;
    hideInAppSwitcher(true).catch(() => {});
    return () => void hideInAppSwitcher(false).catch(() => {});
  }, [isEnabled]);
  useLeaveAppOnBack(isLocked);
  const isInVain = useIsWaitingInVain(isLocked);
  return isLocked && <BiometricOverlay isBiometricsAuthButtonVisible={hasFailed || isInVain} />;
}
