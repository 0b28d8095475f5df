import { selectAccountByKey } from '@velto-common/accounts';
import { selectDeviceThunk } from '@velto-common/device';
import { checkVaultCallThunk, type YieldSession } from '@velto-common/earn';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import {
  isUserCancelledSignErrorCode,
  selectAccountDevice,
  selectSigning,
  sendFormActions,
} from '@velto-common/send';
import type { SendFormError } from '@velto-common/wallet-types';
import { useIsThere } from '@velto-native/hooks';
import { signTransactionNativeThunk } from '@velto-native/send/signing';
import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import type { useReportReview } from './reports';

/** Ends what was signed when its screen is left: nothing goes out later. */
export function useDiscardOnLeave(flowKey: string) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const discard = useCallback(() => {
    const signing = selectSigning(getState());
    if (signing?.flow === 'vault' && signing.purpose === flowKey)
      dispatch(sendFormActions.discardTransaction());
  }, [dispatch, flowKey, getState]);
  const isThere = useIsThere();
  useEffect(() => discard, [discard]);
  return { isThere, discard };
}

type Options = {
  flowKey: string;
  session?: YieldSession;
  /** The review's screen is still open. */
  isThere: RefObject<boolean>;
  discard: () => void;
  reports: ReturnType<typeof useReportReview>;
};

/** Has the device sign what the form has composed, once the network would still take it. */
export function useVaultSigning({ flowKey, session, isThere, discard, reports }: Options) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const failure = useRef<SendFormError>(undefined);
  const handleSign = useCallback(async () => {
    const { review, accountKey, vault } = session ?? {};
    const account = accountKey && selectAccountByKey(getState(), accountKey);
    if (!review || !account) return undefined;
    const device = selectAccountDevice(getState(), account);
    // The screens follow the selected device, and another one may have been plugged in meanwhile.
    if (device) await dispatch(selectDeviceThunk({ device }));
    const { feeLevel, formState, rewards } = review;
    const isPossible = await dispatch(checkVaultCallThunk({ accountKey, formState })).unwrap();
    // A slow node may answer when the user has left: then the device is for something else.
    if (!isThere.current) return undefined;
    if (!isPossible) {
      reports.failed('submit-failed');
      failure.current = { error: 'stake-live-state-invalid' };
      return undefined;
    }
    reports.begun();
    const signed = await dispatch(
      signTransactionNativeThunk({
        ...{ accountKey, feeLevel, formState },
        details: { flow: 'vault', purpose: flowKey, vaultName: vault?.metadata.name, rewards },
        takenContract: review.step === 'deposit' ? vault?.token.address : undefined,
      }),
    );
    if (signTransactionNativeThunk.fulfilled.match(signed)) return true;
    failure.current = signed.payload as SendFormError | undefined;
    // The next review of this flow may have begun.
    if (!isThere.current) return undefined;
    discard();
    const { errorCode, message } = failure.current ?? {};
    if (isUserCancelledSignErrorCode(errorCode) || message === 'tx-cancelled')
      reports.cancelled('signing');
    else reports.failed('submit-failed');
    return undefined;
  }, [discard, dispatch, flowKey, getState, isThere, reports, session]);
  return { handleSign, failure };
}
