// Signing starts by itself with the review, once for each time that its screen opens.
import { useWaitForButtonRequest } from '@velto-native/transaction-management';
import { useEffect, useRef } from 'react';

type Options = {
  /** Signs, and answers whether that went well. */
  handleSign: () => Promise<unknown>;
  isSigned: boolean;
  canStart: boolean;
  /** The device asks its first question. */
  onDeviceReviewReady: () => void;
  onSignFailed: () => void;
};

export function useEarnReviewAutoStart({
  handleSign,
  isSigned,
  canStart,
  onDeviceReviewReady,
  onSignFailed,
}: Options): void {
  const isStarted = useRef(false);
  const isMounted = useRef(false);
  const waitForDevice = useWaitForButtonRequest(onDeviceReviewReady);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  useEffect(() => {
    if (!canStart || isSigned || isStarted.current) return;
    isStarted.current = true;
    const stopWaiting = waitForDevice();
    (async () => {
      try {
        const answer = await handleSign();
        if (isMounted.current && !answer) onSignFailed();
      } catch {
        isStarted.current = false;
      } finally {
        stopWaiting();
      }
    })();
  }, [canStart, isSigned, handleSign, onSignFailed, waitForDevice]);
}
