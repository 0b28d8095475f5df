import { useDispatch } from '@velto-common/redux-utils';
import { useMemo } from 'react';
import { updatePermissionStatus } from './bluetoothSlice';
import { askForBluetooth } from './permissions';

export function useBluetoothPermissions() {
  const dispatch = useDispatch();
  return useMemo(() => {
    const update = async (whom: 'system' | 'user') => {
      dispatch(updatePermissionStatus(await askForBluetooth(whom)));
    };
    return {
      checkBluetoothPermission: () => update('system'),
      requestBluetoothPermission: (): void => {
        dispatch(updatePermissionStatus('requested'));
        void update('user');
      },
    };
  }, [dispatch]);
}
