import { isSameDevice, selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { createContext, useContext } from 'react';

/** Another one may be selected while the alarm stands: what is closed then is still about this one. */
export const AlarmedDeviceContext = createContext<KorvelDevice | undefined>(undefined);

export function useAlarmedDevice() {
  const device = useContext(AlarmedDeviceContext);
  const isSelected = useSelector((state) => {
    const selected = selectSelectedDevice(state);
    return !!device && !!selected && isSameDevice(device, selected);
  });
  return { device, isSelected };
}
