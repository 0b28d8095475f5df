import { useNavigation } from '@react-navigation/native';
import {
  selectDeviceModel,
  selectIsDeviceBackupRequired,
  selectIsDeviceProtectedByPin,
} from '@velto-common/device';
import { type RootState, useDispatch, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { setIsOnboardingFeedbackBannerEnabled } from '@velto-native/banners';
import { DeviceOnboardingStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useAtomValue } from 'jotai';
import { useCallback } from 'react';
import { Platform } from 'react-native';
import { useStore } from 'react-redux';
import { onboardingAnalyticsAtom } from '../analyticsRecord';

export function useOnDeviceOnboardingFinishedNavigation() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const onDeviceOnboardingFinishedNavigation = useCallback(() => {
    dispatch(setIsOnboardingFeedbackBannerEnabled(true));
    navigation.navigate(RootStackRoutes.DeviceOnboardingStack, {
      screen: DeviceOnboardingStackRoutes.Congratulations,
    });
  }, [dispatch, navigation]);
  return { onDeviceOnboardingFinishedNavigation };
}

/** The wallet is there: what may be missing is a PIN. */
export function useOnWalletRecapFinishedNavigation() {
  const navigation = useNavigation();
  const { getState } = useStore<RootState>();
  const { onDeviceOnboardingFinishedNavigation } = useOnDeviceOnboardingFinishedNavigation();
  const onWalletRecapFinishedNavigation = useCallback(() => {
    if (selectIsDeviceProtectedByPin(getState())) onDeviceOnboardingFinishedNavigation();
    else
      navigation.navigate(RootStackRoutes.DeviceOnboardingStack, {
        screen: DeviceOnboardingStackRoutes.CreatePin,
      });
  }, [getState, navigation, onDeviceOnboardingFinishedNavigation]);
  return { onWalletRecapFinishedNavigation };
}

export function useReportOnboardingSuccessAnalytics() {
  const { analytics } = useServices(injectNativeAnalytics);
  const { getState } = useStore<RootState>();
  const {
    startTimestamp,
    recoveryStepBack = false,
    ...record
  } = useAtomValue(onboardingAnalyticsAtom);
  return () => {
    const state = getState();
    analytics.report({
      type: events.deviceSetupCompletedEvent.name,
      payload: {
        ...record,
        recoveryStepBack,
        osName: Platform.OS,
        deviceModel: selectDeviceModel(state) ?? '',
        wasBackupSkipped: selectIsDeviceBackupRequired(state),
        wasPinSkipped: !selectIsDeviceProtectedByPin(state),
        duration: startTimestamp ? Date.now() - startTimestamp : undefined,
      },
    });
  };
}
