import { ONBOARDING_STEPS } from '@velto-common/analytics';
import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { DeviceOnboardingStackRoutes as Routes } from '@velto-native/navigation';
import { useCallback, useRef } from 'react';

type Step = (typeof ONBOARDING_STEPS)[number];

export const screenToAnalyticsStepMap: Readonly<Record<Routes, Step | null>> = {
  [Routes.DeviceDisconnected]: null,
  [Routes.UninitializedDeviceLanding]: 'security-check',
  [Routes.SuspiciousDevice]: null,
  [Routes.SecurityCheck]: 'security-check',
  [Routes.FirmwareInfo]: 'firmware',
  [Routes.ConfirmFirmwareUpdate]: 'firmware',
  [Routes.FirmwareInstallation]: 'firmware',
  [Routes.KhpPairingInfo]: 'khp-pairing',
  [Routes.KhpConfirmation]: 'khp-pairing',
  [Routes.KhpCodeEntry]: 'khp-pairing',
  [Routes.KhpPairingSuccess]: null,
  [Routes.DeviceAuthenticity]: 'authenticate-device',
  [Routes.DeviceAuthenticitySuccess]: null,
  [Routes.DeviceTutorial]: 'tutorial',
  [Routes.CreateOrRecoverCrossroads]: 'create-or-recover',
  [Routes.CreateWalletLoading]: null,
  [Routes.WalletBackupTutorial]: 'backup-type',
  [Routes.WalletCreation]: 'security',
  [Routes.WalletCreatedSuccess]: null,
  [Routes.WalletBackupRecap]: 'security',
  [Routes.RecoveryInstructions]: 'recovery',
  [Routes.WalletRecovery]: 'recovery',
  [Routes.WalletRecoveryRecap]: 'recovery',
  [Routes.CreatePin]: 'set-pin',
  [Routes.Congratulations]: 'final',
};

export const getDeviceOnboardingAnalyticsStepIndex = (step: string): number =>
  (ONBOARDING_STEPS as readonly string[]).indexOf(step) + 1;

/** Once for each step that the user comes to, however many screens it has. */
export function useReportOnboardingStepViewedAnalytics() {
  const { analytics } = useServices(injectNativeAnalytics);
  const last = useRef<Step>(undefined);
  const reportStepViewed = useCallback(
    (route: string) => {
      const stepName = (screenToAnalyticsStepMap as Record<string, Step | null>)[route];
      if (!stepName || stepName === last.current) return;
      last.current = stepName;
      const stepIndex = getDeviceOnboardingAnalyticsStepIndex(stepName);
      analytics.report({
        type: events.onboardingStepViewedEvent.name,
        payload: { stepName, stepIndex, platform: 'mobile' },
      });
    },
    [analytics],
  );
  return { reportStepViewed };
}
