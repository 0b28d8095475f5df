// Signing starts by itself with the review, once for each time that its screen opens.
import { useWaitForButtonRequest } from '@velto-native/transaction-management';
import { useCallback, useEffect, useRef } from 'react';

type Restart = { allowRestart: () => void };

type AutoStartOptions<Answer> = {
  shouldAutoStartReview: boolean;
  startReview: () => Promise<Answer>;
  /** The device asks its first question. */
  onDeviceReviewReady: () => void;
  onReviewSettled: (answer: Answer, restart: Restart) => void | Promise<void>;
};

export function useAutoStartReview<Answer>({
  shouldAutoStartReview,
  startReview,
  onDeviceReviewReady,
  onReviewSettled,
}: AutoStartOptions<Answer>): void {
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
    if (!shouldAutoStartReview || isStarted.current) return;
    isStarted.current = true;
    const stopWaiting = waitForDevice();
    const allowRestart = () => {
      isStarted.current = false;
    };
    (async () => {
      try {
        const answer = await startReview();
        if (isMounted.current) await onReviewSettled(answer, { allowRestart });
      } catch {
        allowRestart();
      } finally {
        stopWaiting();
      }
    })();
  }, [shouldAutoStartReview, startReview, onReviewSettled, waitForDevice]);
}

export type YieldReviewStartResult =
  | 'signed'
  | 'already-running'
  /** There is no transaction to sign yet. */
  | 'not-ready'
  /** The user has been told why. */
  | 'failed'
  | 'cancelled';

type YieldOptions = Omit<AutoStartOptions<YieldReviewStartResult>, 'onReviewSettled'> & {
  onReviewCancelled: () => void | Promise<void>;
  onReviewFailed: () => void;
};

export function useYieldReviewAutoStart({
  onReviewCancelled,
  onReviewFailed,
  ...start
}: YieldOptions): void {
  const onReviewSettled = useCallback(
    async (answer: YieldReviewStartResult, { allowRestart }: Restart) => {
      if (answer === 'not-ready') allowRestart();
      else if (answer === 'cancelled') await onReviewCancelled();
      else if (answer === 'failed') onReviewFailed();
    },
    [onReviewCancelled, onReviewFailed],
  );
  useAutoStartReview({ ...start, onReviewSettled });
}

type EarnOptions = {
  /** Signs, and answers whether that went well. */
  handleSign: () => Promise<unknown>;
  isSigned: boolean;
  canStart: boolean;
  onDeviceReviewReady: () => void;
  onSignFailed: () => void;
};

export function useEarnReviewAutoStart({
  handleSign,
  isSigned,
  canStart,
  onDeviceReviewReady,
  onSignFailed,
}: EarnOptions): void {
  const onReviewSettled = useCallback(
    (answer: unknown) => {
      if (!answer) onSignFailed();
    },
    [onSignFailed],
  );
  useAutoStartReview({
    shouldAutoStartReview: canStart && !isSigned,
    startReview: handleSign,
    onDeviceReviewReady,
    onReviewSettled,
  });
}
