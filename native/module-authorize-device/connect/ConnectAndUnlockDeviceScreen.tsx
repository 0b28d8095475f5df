import { ConnectAndUnlockDeviceScreenContent } from '@velto-native/device';
import { ConnectDeviceScreenView } from './frames';
import { Hints, useConnectionHints } from './useConnectionHints';
import { useOnDeviceReadyNavigation } from './useOnDeviceReadyNavigation';

const help = {
  appendix: (
    <Hints
      ids={[
        'moduleConnectDevice.helpModal.cable.unlock',
        'moduleConnectDevice.helpModal.cable.rightCable',
        'moduleConnectDevice.helpModal.cable.otherApps',
      ]}
    />
  ),
};

export function ConnectAndUnlockDeviceScreen() {
  useOnDeviceReadyNavigation();
  useConnectionHints(help);
  return (
    <ConnectDeviceScreenView>
      <ConnectAndUnlockDeviceScreenContent />
    </ConnectDeviceScreenView>
  );
}
