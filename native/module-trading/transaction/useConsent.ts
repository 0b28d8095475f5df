import { useCallback, useEffect, useRef, useState } from 'react';

type Settle = (isGiven: boolean) => void;

/** A second question, or leaving the screen, refuses the first. */
export function useConsent() {
  const [isConsentRequested, setIsConsentRequested] = useState(false);
  const pending = useRef<Settle>(undefined);
  const settle = useCallback((isGiven: boolean) => {
    const resolve = pending.current;
    pending.current = undefined;
    resolve?.(isGiven);
  }, []);
  const waitForConsent = useCallback(() => {
    settle(false);
    setIsConsentRequested(true);
    return new Promise<boolean>((resolve) => {
      pending.current = resolve;
    });
  }, [settle]);
  const resolveConsent = useCallback(
    (isGiven: boolean) => {
      setIsConsentRequested(false);
      settle(isGiven);
    },
    [settle],
  );
  useEffect(() => () => settle(false), [settle]);
  return { isConsentRequested, waitForConsent, resolveConsent };
}
