import { bluetoothActions, type ScanStatus } from '@velto-common/bluetooth';
import { type AppDispatch, useDispatch } from '@velto-common/redux-utils';
import { useMemo } from 'react';
import { AppState } from 'react-native';
import { bluetoothManager } from './bluetoothManager';
import type { BleError } from './central';

type OnError = (error: BleError) => void;

export const createScanner = (dispatch: AppDispatch, manager = bluetoothManager) => ({
  /** Scans while the app is in front, until the returned function is called. */
  startDeviceScan(onError?: OnError): () => void {
    const tell = (status: ScanStatus) => dispatch(bluetoothActions.scanStatusAction({ status }));
    const start = () => {
      tell('running');
      manager.startDeviceScan((error) => {
        tell('error');
        onError?.(error);
      });
    };
    const stop = () => {
      manager.stopDeviceScan();
      tell('idle');
    };
    start();
    const subscription = AppState.addEventListener('change', (state) =>
      state === 'active' ? start() : stop(),
    );
    return () => {
      subscription.remove();
      stop();
    };
  },
});

export function useBluetoothScanner() {
  const dispatch = useDispatch();
  return useMemo(() => createScanner(dispatch), [dispatch]);
}
