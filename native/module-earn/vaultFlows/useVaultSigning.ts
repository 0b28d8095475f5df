import { selectAccountByKey } from '@velto-common/accounts';
import { selectDeviceThunk } from '@velto-common/device';
import { checkVaultCallThunk, hasRoomForDeposit, type YieldSession } from '@velto-common/earn';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { isUserCancelledSignErrorCode, selectAccountDevice } from '@velto-common/send';
import type { Account, SendFormError } from '@velto-common/wallet-types';
import { signTransactionNativeThunk } from '@velto-native/send/signing';
import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import type { OwnSigning } from '../components/useOwnSigning';
import type { useReportReview } from './reports';
import { getVaultTokens } from './vaults';

type Options = {
  flowKey: string;
  session?: YieldSession;
  own: OwnSigning;
  reports: ReturnType<typeof useReportReview>;
};

/** Tells whether a step is still of use: a permission is none for a vault that has been filled since. */
async function isOfUse({ flowType, vault, review }: YieldSession, account: Account) {
  const tokens = vault && getVaultTokens(vault);
  if (flowType !== 'deposit' || !tokens || !review?.typed || review.step === 'deposit') return true;
  return hasRoomForDeposit(account, tokens, review.typed);
}

/** Has the device sign what the form has composed, once the network would still take it. */
export function useVaultSigning({ flowKey, session, own, reports }: Options) {
  const { isThere, end } = own;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const failure = useRef<SendFormError>(undefined);
  const handleSign = useCallback(async () => {
    const { review, accountKey, vault } = session ?? {};
    const account = accountKey && selectAccountByKey(getState(), accountKey);
    if (!session || !review || !account) return undefined;
    const device = selectAccountDevice(getState(), account);
    // The screens follow the selected device, and another one may have been plugged in meanwhile.
    if (device) await dispatch(selectDeviceThunk({ device }));
    const { feeLevel, formState, rewards } = review;
    const isPossible =
      (await dispatch(checkVaultCallThunk({ accountKey, formState })).unwrap()) &&
      (await isOfUse(session, account));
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
    end();
    const { errorCode, message } = failure.current ?? {};
    if (isUserCancelledSignErrorCode(errorCode) || message === 'tx-cancelled')
      reports.cancelled('signing');
    else reports.failed('submit-failed');
    return undefined;
  }, [dispatch, end, flowKey, getState, isThere, reports, session]);
  return { handleSign, failure };
}
