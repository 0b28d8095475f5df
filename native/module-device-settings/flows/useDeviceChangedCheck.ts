import { KorvelConnect } from '@korvel/connect';
import { selectDeviceId, selectIsDeviceConnected } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { useEffect, useState } from 'react';
import { useNavigateHome } from '../useNavigateHome';

/**
 * Leaves a flow that waits for its device as soon as another one comes in its place. True from then on:
 * nothing may be asked of that one.
 */
export function useDeviceChangedCheck(): boolean {
  const navigateHome = useNavigateHome();
  const id = useSelector(selectDeviceId);
  const isConnected = useSelector(selectIsDeviceConnected);
  const [first, setFirst] = useState<{ id: string; wasConnected: boolean }>();
  if (id && !first) setFirst({ id, wasConnected: isConnected });
  const hasChanged = !!first && !first.wasConnected && !!id && id !== first.id && isConnected;
  useEffect(() => {
    if (!hasChanged) return;
    KorvelConnect.cancel();
    navigateHome();
  }, [hasChanged, navigateHome]);
  return hasChanged;
}
