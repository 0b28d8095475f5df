// What a flow shows while the device that it needs isn't there.
import { KorvelConnect } from '@korvel/connect';
import { useFocusEffect } from '@react-navigation/native';
import { selectIsBluetoothSupportedByDevice, selectIsDeviceConnected } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { selectBluetoothPermissionStatus } from '@velto-native/bluetooth';
import {
  ConnectAndUnlockDeviceScreenContent,
  selectIsDeviceConnectedAndKhpUnlocked,
  TurnOnAndUnlockDeviceScreenContent,
} from '@velto-native/device';
import { Screen, useNavigateToInitialScreen } from '@velto-native/navigation';
import { useCallback, useState } from 'react';
import { ConnectDeviceScreenHeader } from './ConnectDeviceScreenHeader';
import { useDeviceReadyEvents } from './deviceReady';
import { useOnKhpPairingCanceled } from './useOnKhpPairingCanceled';

/** For the navigator of a flow: a device that was there when the flow began needs no guard. */
export function useDeviceConnectionGuard(): { isDeviceConnectionGuardVisible: boolean } {
  const isConnected = useSelector(selectIsDeviceConnected);
  const [wasConnected] = useState(isConnected);
  const isReady = useSelector(selectIsDeviceConnectedAndKhpUnlocked);
  const isDeviceConnectionGuardVisible = !wasConnected && !isReady;
  const { emitDeviceReadyEvent } = useDeviceReadyEvents();
  useFocusEffect(
    useCallback(() => {
      if (!isDeviceConnectionGuardVisible) emitDeviceReadyEvent();
    }, [isDeviceConnectionGuardVisible, emitDeviceReadyEvent]),
  );
  return { isDeviceConnectionGuardVisible };
}

/** How to get the selected device to where the app can use it. */
export function ConnectionGuardContent() {
  const isBluetoothAllowed = useSelector(selectBluetoothPermissionStatus) === 'granted';
  const isBluetoothSupported = useSelector(selectIsBluetoothSupportedByDevice);
  return isBluetoothAllowed && isBluetoothSupported ? (
    <TurnOnAndUnlockDeviceScreenContent />
  ) : (
    <ConnectAndUnlockDeviceScreenContent />
  );
}

export function DeviceConnectionGuardScreen({ onCancel }: { onCancel?: () => void }) {
  const navigateToInitialScreen = useNavigateToInitialScreen();
  const { emitDeviceNotReadyEvent } = useDeviceReadyEvents();
  const giveUp = useCallback(() => {
    emitDeviceNotReadyEvent();
    navigateToInitialScreen();
  }, [emitDeviceNotReadyEvent, navigateToInitialScreen]);
  useOnKhpPairingCanceled(giveUp);
  const cancel = () => {
    KorvelConnect.cancel();
    giveUp();
  };
  return (
    <Screen
      isScrollable={false}
      header={<ConnectDeviceScreenHeader onCancel={onCancel ?? cancel} />}
    >
      <ConnectionGuardContent />
    </Screen>
  );
}
