// The device screens above this room need the flag too, so it lives with them.
export { getNeededRelease, getOfferedRelease } from '@velto-native/device';
export {
  ConfirmBottomSheet,
  ConfirmFirmwareUpdateScreenFooter,
  FirmwareInfoScreenContent,
  FirmwareInfoScreenFooter,
  selectIsFirmwareUpdateFeatureEnabled,
} from './info/firmwareInfo';
export { FirmwareChangelogButton } from './installation/FirmwareChangelogButton';
export { FirmwareInstallationScreenContent } from './installation/FirmwareInstallationScreenContent';
export { UpdateProgressIndicator } from './installation/UpdateProgressIndicator';
