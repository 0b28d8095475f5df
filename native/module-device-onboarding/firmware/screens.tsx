import { StackActions, useNavigation } from '@react-navigation/native';
import { selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { CenteredTitleHeader, VStack } from '@velto-native/atoms';
import { useDeviceLowBatteryAlert } from '@velto-native/device';
import {
  ConfirmFirmwareUpdateScreenFooter,
  FirmwareChangelogButton,
  FirmwareInfoScreenContent,
  FirmwareInfoScreenFooter,
  FirmwareInstallationScreenContent,
  getOfferedRelease,
} from '@velto-native/firmware';
import { Translation } from '@velto-native/intl';
import { DeviceOnboardingStackRoutes } from '@velto-native/navigation';
import { useSetAtom } from 'jotai';
import { updateOnboardingAnalyticsAtom } from '../analyticsRecord';
import { DeviceOnboardingScreenWithExitButton } from '../frames/screens';
import { useExitAlert } from '../leaving';
import { useNavigateToNextScreenAfterFirmwareInstallation } from './useNavigateToNextScreenAfterFirmwareInstallation';

function useStartInstallation(firmware: 'installed' | 'updated') {
  const navigation = useNavigation();
  const updateRecord = useSetAtom(updateOnboardingAnalyticsAtom);
  const { showLowBatteryAlertIfNecessary } = useDeviceLowBatteryAlert();
  return () => {
    if (showLowBatteryAlertIfNecessary()) return;
    updateRecord({ firmware });
    navigation.dispatch(StackActions.replace(DeviceOnboardingStackRoutes.FirmwareInstallation));
  };
}

/** For a device that has none yet. */
export function FirmwareInfoScreen() {
  const { handleExitButtonPress } = useExitAlert();
  const install = useStartInstallation('installed');
  return (
    <DeviceOnboardingScreenWithExitButton
      footer={
        <FirmwareInfoScreenFooter onUpdateConfirmation={install} onCancel={handleExitButtonPress} />
      }
    >
      <VStack spacing="sp32" paddingTop="sp8">
        <CenteredTitleHeader
          titleVariant="headline-md"
          title={<Translation id="firmware.firmwareInfoScreen.title.install" />}
          subtitle={<Translation id="moduleDeviceOnboarding.firmwareInfoScreen.subtitle" />}
        />
        <FirmwareInfoScreenContent />
      </VStack>
    </DeviceOnboardingScreenWithExitButton>
  );
}

/** For a device whose firmware works, and could be newer. */
export function ConfirmFirmwareUpdateScreen() {
  const offer = useSelector((state) => getOfferedRelease(selectSelectedDevice(state)));
  const updateRecord = useSetAtom(updateOnboardingAnalyticsAtom);
  const install = useStartInstallation('updated');
  const { navigateToNextScreenAfterFirmwareInstallation } =
    useNavigateToNextScreenAfterFirmwareInstallation();
  const skip = () => {
    updateRecord({ firmware: 'skipped' });
    navigateToNextScreenAfterFirmwareInstallation();
  };
  return (
    <DeviceOnboardingScreenWithExitButton
      footer={
        <ConfirmFirmwareUpdateScreenFooter
          onUpdateConfirmation={install}
          onSkipUpdate={offer?.isRequired ? undefined : skip}
        />
      }
    >
      <VStack spacing="sp32" paddingTop="sp8">
        <CenteredTitleHeader
          titleVariant="headline-md"
          title={<Translation id="moduleDeviceOnboarding.confirmFirmwareUpdateScreen.title" />}
          subtitle={
            <Translation
              id="moduleDeviceOnboarding.confirmFirmwareUpdateScreen.subtitle"
              values={{ version: offer?.release.version.join('.') ?? '' }}
            />
          }
        />
        <FirmwareInfoScreenContent />
        <FirmwareChangelogButton />
      </VStack>
    </DeviceOnboardingScreenWithExitButton>
  );
}

export function FirmwareInstallationScreen() {
  const { handleExitButtonPress } = useExitAlert();
  const { navigateToNextScreenAfterFirmwareInstallation } =
    useNavigateToNextScreenAfterFirmwareInstallation();
  return (
    <FirmwareInstallationScreenContent
      onCancelAction={handleExitButtonPress}
      onFirmwareInstallationSuccess={navigateToNextScreenAfterFirmwareInstallation}
      isTemporaryRememeberAllowed={false}
      navigationLocation="onboarding"
    />
  );
}
