import { ConnectAndUnlockDeviceScreenContent } from '@velto-native/device';
import { ConnectDeviceScreenView } from './frames';
import { useConnectionHints } from './useConnectionHints';
import { useOnDeviceReadyNavigation } from './useOnDeviceReadyNavigation';

const HINTS = [
  'moduleConnectDevice.helpModal.cable.unlock',
  'moduleConnectDevice.helpModal.cable.rightCable',
  'moduleConnectDevice.helpModal.cable.otherApps',
] as const;

export function ConnectAndUnlockDeviceScreen() {
  useOnDeviceReadyNavigation();
  useConnectionHints(HINTS);
  return (
    <ConnectDeviceScreenView>
      <ConnectAndUnlockDeviceScreenContent />
    </ConnectDeviceScreenView>
  );
}
