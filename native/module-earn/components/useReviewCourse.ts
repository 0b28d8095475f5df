import type { SendFormError } from '@velto-common/wallet-types';
import { useReviewOffer } from '@velto-native/transaction-management';
import { type RefObject, useCallback, useEffect } from 'react';
import { getEarnReviewErrorReaction } from './reviewErrors';
import { useEarnReviewAutoStart } from './reviewStart';

type Course = {
  /** Signing answers nothing if it went wrong, with the reason in `failure`. */
  handleSign: () => Promise<unknown>;
  failure: RefObject<SendFormError | undefined>;
  /** There is something to sign: after a restart the form has to compose it first. */
  isComposed: boolean;
  isSigned: boolean;
  /** A wallet that isn't remembered goes with its device, and what was signed with it. */
  isLost: boolean;
  returnToForm: () => void;
  handleError: (error: SendFormError | undefined) => void;
};

const ignoreFirstQuestion = () => {};

/** Signs as soon as the review opens, and leads back to the form when there is nothing to go on with. */
export function useReviewCourse({
  handleSign,
  failure,
  isComposed,
  isSigned,
  isLost,
  returnToForm,
  handleError,
}: Course): void {
  useEarnReviewAutoStart({
    handleSign,
    isSigned,
    canStart: isComposed,
    onDeviceReviewReady: ignoreFirstQuestion,
    onSignFailed: useCallback(() => {
      // Once the device is back the user goes on from what is typed there.
      if (getEarnReviewErrorReaction(failure.current) === 'deviceDisconnected') returnToForm();
      handleError(failure.current);
    }, [failure, handleError, returnToForm]),
  });
  const isSent = useReviewOffer() === 'leave';
  useEffect(() => {
    if (!isLost) return;
    // Of what a server may have nobody should read that it wasn't sent.
    if (isSent) returnToForm();
    else handleError(undefined);
  }, [isLost, isSent, handleError, returnToForm]);
  useEffect(() => {
    if (!isComposed) returnToForm();
  }, [isComposed, returnToForm]);
}
