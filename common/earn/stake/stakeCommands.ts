import { selectAccountByKey } from '@velto-common/accounts';
import { getStakingBatch } from '@velto-common/earn-staking-api';
import { createThunk } from '@velto-common/redux-utils';
import { pushSendFormTransactionThunk } from '@velto-common/send';
import { transactionsActions } from '@velto-common/transactions';
import { PROD_STAKING_SYMBOLS } from '@velto-common/wallet-config';
import { selectEnabledNetworks, selectIsMevProtectionEnabled } from '@velto-common/wallet-settings';
import type { AccountKey, SendFormError } from '@velto-common/wallet-types';
import { STAKE_MODULE_PREFIX, type StakeDataState, stakeDataActions } from './stakeSlice';

const MAX_AGE_MS = 5 * 60_000;
const CHECK_INTERVAL_MS = 60_000;

const stakingDataNeedsRefetch = (state: StakeDataState | undefined): boolean => {
  if (!state) return true;
  const { isLoading, error, lastSuccessAt } = state;
  const isStale = lastSuccessAt === null || lastSuccessAt <= Date.now() - MAX_AGE_MS;
  return !isLoading && (error !== null || isStale);
};

/** Asks anew for what all networks pay, unless that is fresh. */
export const refreshStakeDataThunk = createThunk(
  `${STAKE_MODULE_PREFIX}/refreshStakeDataThunk`,
  async (_: void, { dispatch, getState }) => {
    if (!stakingDataNeedsRefetch(getState().wallet.stake.data)) return;
    dispatch(stakeDataActions.fetchStakeDataRequest());
    try {
      const { data } = await getStakingBatch({ params: { networks: PROD_STAKING_SYMBOLS } });
      dispatch(stakeDataActions.fetchStakeDataSuccess(data));
    } catch (error) {
      const message = error instanceof Error ? error.message : 'Unknown error';
      dispatch(stakeDataActions.fetchStakeDataFailure(message));
    }
  },
);

/** A wallet that holds only bitcoin tells no server that it is there. */
export const initStakeDataThunk = createThunk(
  `${STAKE_MODULE_PREFIX}/initStakeDataThunk`,
  async (_: void, { dispatch, getState }) => {
    const enabled = selectEnabledNetworks(getState());
    const hasOnlyBitcoin = enabled.length === 1 && enabled[0] === 'btc';
    if (!hasOnlyBitcoin) await dispatch(refreshStakeDataThunk());
  },
);

let timer: ReturnType<typeof setTimeout> | undefined;

export const periodicCheckStakeDataThunk = createThunk(
  `${STAKE_MODULE_PREFIX}/periodicCheckStakeDataThunk`,
  async (_: void, { dispatch }) => {
    clearTimeout(timer);
    timer = setTimeout(() => dispatch(periodicCheckStakeDataThunk()), CHECK_INTERVAL_MS);
    await dispatch(initStakeDataThunk());
  },
);

type Push = {
  accountKey: AccountKey;
  /** The earn flow that the transaction belongs to. */
  stakeType: string;
  isMevProtectionFeatureEnabled: boolean;
};

const PUSH = 'pushStakeTransactionThunk';

export const pushStakeTransactionThunk = createThunk<
  { txid: string },
  Push,
  { rejectValue: SendFormError }
>(
  `${STAKE_MODULE_PREFIX}/${PUSH}`,
  async (
    { accountKey, stakeType, isMevProtectionFeatureEnabled },
    { dispatch, getState, rejectWithValue },
  ) => {
    const account = selectAccountByKey(getState(), accountKey);
    if (!account) {
      const message = 'Account not found.';
      console.error(new Error(`${PUSH}: ${message}`));
      return rejectWithValue({ error: 'sign-transaction-failed', message });
    }
    const isMevProtectionEnabled =
      account.networkType === 'ethereum' &&
      selectIsMevProtectionEnabled(getState()) &&
      isMevProtectionFeatureEnabled;
    const pushed = await dispatch(
      pushSendFormTransactionThunk({ selectedAccount: account, isMevProtectionEnabled }),
    );
    const outcome = { account, flow: stakeType };
    if (pushSendFormTransactionThunk.fulfilled.match(pushed)) {
      const { txid } = pushed.payload.payload;
      dispatch(
        transactionsActions.transactionBroadcastStatus({ ...outcome, status: 'success', txid }),
      );
      return { txid };
    }
    dispatch(transactionsActions.transactionBroadcastStatus({ ...outcome, status: 'error' }));
    const failure: SendFormError = pushed.payload ?? {
      error: 'push-transaction-failed',
      message: pushed.error.message,
    };
    console.error(new Error(`${PUSH}: Push transaction failed with code: ${failure.error}`));
    return rejectWithValue(failure);
  },
);
