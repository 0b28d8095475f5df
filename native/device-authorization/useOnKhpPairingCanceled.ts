import { DEVICE, type KhpPairingStatus, KorvelConnect } from '@korvel/connect';
import { useEffect } from 'react';

/** Calls back each time the user calls off the pairing on the device. */
export function useOnKhpPairingCanceled(onCanceled: () => void): void {
  useEffect(() => {
    const onStatus = ({ status }: KhpPairingStatus) => {
      if (status === 'canceled') onCanceled();
    };
    KorvelConnect.on(DEVICE.KHP_PAIRING_STATUS_CHANGED, onStatus);
    return () => KorvelConnect.off(DEVICE.KHP_PAIRING_STATUS_CHANGED, onStatus);
  }, [onCanceled]);
}
