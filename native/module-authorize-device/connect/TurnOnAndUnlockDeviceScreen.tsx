import { NearbyBluetoothDevices } from '@velto-native/bluetooth';
import { TurnOnAndUnlockDeviceScreenContent } from '@velto-native/device';
import { ConnectDeviceScreenView } from './frames';
import { useConnectionHints } from './useConnectionHints';
import { useOnDeviceReadyNavigation } from './useOnDeviceReadyNavigation';

const HINTS = [
  'moduleConnectDevice.helpModal.bluetooth.near',
  'moduleConnectDevice.helpModal.bluetooth.switchedOn',
  'moduleConnectDevice.helpModal.bluetooth.pairAgain',
] as const;

export function TurnOnAndUnlockDeviceScreen() {
  useOnDeviceReadyNavigation();
  useConnectionHints(HINTS);
  return (
    <ConnectDeviceScreenView>
      <NearbyBluetoothDevices>
        <TurnOnAndUnlockDeviceScreenContent />
      </NearbyBluetoothDevices>
    </ConnectDeviceScreenView>
  );
}
