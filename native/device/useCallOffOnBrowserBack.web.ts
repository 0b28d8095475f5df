import { KorvelConnect } from '@korvel/connect';
import { withdrawDeviceAccessRequest } from '@velto-native/device-access';
import { type RefObject, useEffect } from 'react';

/**
 * A browser's back button takes the screen away without asking it, and the device would go on asking. Only then do
 * screens go during a `popstate` event.
 */
export function useCallOffOnBrowserBack(isAsking?: RefObject<boolean>): void {
  useEffect(
    () => () => {
      if (window.event?.type !== 'popstate' || isAsking?.current === false) return;
      if (!withdrawDeviceAccessRequest()) KorvelConnect.cancel();
    },
    [isAsking],
  );
}
