// Signing starts by itself with the review, once for each time that its screen opens.

import { useIsThere } from '@velto-native/hooks';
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
  const isThere = useIsThere();
  const waitForDevice = useWaitForButtonRequest(onDeviceReviewReady);
  useEffect(() => {
    if (!canStart || isSigned || isStarted.current) return;
    isStarted.current = true;
    const stopWaiting = waitForDevice();
    (async () => {
      try {
        const answer = await handleSign();
        if (isThere.current && !answer) onSignFailed();
      } catch {
        isStarted.current = false;
      } finally {
        stopWaiting();
      }
    })();
  }, [canStart, isSigned, handleSign, isThere, onSignFailed, waitForDevice]);
}
