import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useFlowDevice } from './flowDevice';
import { useCallOffOnBrowserBack } from './useCallOffOnBrowserBack';

/**
 * Begins the step on the device whenever the screen is in front and the device is there, also after it was
 * gone in between. `isWanted` tells a late answer whether its screen is still the one to act on it.
 */
export function useDeviceStep(
  begin: (isWanted: () => boolean) => Promise<void>,
  /** Another number begins once more. */
  attempt = 0,
): void {
  const isHere = useFlowDevice().status === 'here';
  const running = useRef(false);
  useCallOffOnBrowserBack(running);
  const latest = useRef(begin);
  latest.current = begin;
  // A device that was gone for a moment may be back before the call has noticed.
  const [abandoned, setAbandoned] = useState(0);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: begins again after an abandoned try, and when told to
    useCallback(() => {
      if (!isHere || running.current) return;
      let isInFront = true;
      let wasAbandoned = false;
      const isWanted = () => {
        wasAbandoned = !isInFront;
        return isInFront;
      };
      running.current = true;
      latest.current(isWanted).finally(() => {
        running.current = false;
        if (wasAbandoned) setAbandoned((count) => count + 1);
      });
      return () => {
        isInFront = false;
      };
    }, [isHere, abandoned, attempt]),
  );
}
