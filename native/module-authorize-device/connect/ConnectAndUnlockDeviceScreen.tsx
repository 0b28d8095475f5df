import { ConnectAndUnlockDeviceScreenContent } from '@velto-native/device';
import { useNativeStyles } from '@velto-native/theme';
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
  const { sp16 } = useNativeStyles().utils.spacings;
  return (
    <ConnectDeviceScreenView style={{ paddingHorizontal: sp16 }}>
      <ConnectAndUnlockDeviceScreenContent />
    </ConnectDeviceScreenView>
  );
}
