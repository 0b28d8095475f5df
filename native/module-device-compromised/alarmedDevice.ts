import { selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { createContext, useContext } from 'react';

/** Another one may be selected while the alarm stands: what is closed then is still about this one. */
export const AlarmedDeviceContext = createContext<KorvelDevice | undefined>(undefined);

const isSame = (one?: KorvelDevice, other?: KorvelDevice) =>
  !!one && !!other && (one.id || one.path) === (other.id || other.path);

export function useAlarmedDevice() {
  const device = useContext(AlarmedDeviceContext);
  const isSelected = useSelector((state) => isSame(selectSelectedDevice(state), device));
  return { device, isSelected };
}
