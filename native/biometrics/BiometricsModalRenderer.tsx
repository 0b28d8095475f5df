import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { Button, CenteredTitleHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useIsTextLarge, useNativeStyles } from '@velto-native/theme';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { followAppState } from './appStates';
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
  return isLocked && <BiometricOverlay isBiometricsAuthButtonVisible={hasFailed} />;
}
