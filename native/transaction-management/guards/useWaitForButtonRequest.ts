import { useSelector } from '@velto-common/redux-utils';
import { useCallback, useEffect, useState } from 'react';
import { selectSendFormReviewButtonRequestsCount } from '../review/reviewProgress';

/**
 * Runs the callback once the device asks about the payment. Starting to wait answers what ends it: after
 * a signing that failed, the next question of any other call would count as an answer to this one.
 */
export function useWaitForButtonRequest(callback: () => void): () => () => void {
  const isAsked = useSelector(selectSendFormReviewButtonRequestsCount) > 0;
  const [isWaiting, setIsWaiting] = useState(false);
  useEffect(() => {
    if (!isWaiting || !isAsked) return;
    setIsWaiting(false);
    callback();
  }, [isWaiting, isAsked, callback]);
  return useCallback(() => {
    setIsWaiting(true);
    return () => setIsWaiting(false);
  }, []);
}
