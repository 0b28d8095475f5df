import { type ConnectResponse, getKorvelConnect } from '@korvel/connect';
import { selectSelectedDevice } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

/** The user has said no, here or on the device, and needs no message about it. */
const CANCELLATIONS: readonly string[] = [
  'Failure_ActionCancelled',
  'Failure_PinCancelled',
  'Method_Cancel',
  'Method_Interrupted',
];
export const isCancellation = (code: string | undefined): boolean =>
  code !== undefined && CANCELLATIONS.includes(code);

export type DeviceAnswer<T = unknown> =
  | { outcome: 'success'; payload: T }
  | { outcome: 'cancelled' }
  | { outcome: 'disconnected' }
  | { outcome: 'failed'; code: string; message: string };

type Connect = ReturnType<typeof getKorvelConnect>;
type Call<T> = (connect: Connect, device: { path: string }) => Promise<ConnectResponse<T>>;

/** What the selected device answers to a call that its user wants, once it is its turn. */
export function useAskDevice() {
  const { getState } = useStore<RootState>();
  return useCallback(
    async <T>(call: Call<T>): Promise<DeviceAnswer<T>> => {
      const access = await requestPrioritizedDeviceAccess(async () => {
        const device = selectSelectedDevice(getState());
        return device?.connected ? call(getKorvelConnect(), { path: device.path }) : undefined;
      });
      // Taken back while it waited.
      if (!access.success) return { outcome: 'cancelled' };
      const response = access.payload;
      if (!response) return { outcome: 'disconnected' };
      if (response.success) return { outcome: 'success', payload: response.payload };
      const { code, message } = response.error;
      if (isCancellation(code)) return { outcome: 'cancelled' };
      if (code === 'Device_Disconnected') return { outcome: 'disconnected' };
      return { outcome: 'failed', code, message };
    },
    [getState],
  );
}
