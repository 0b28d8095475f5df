import { getStakingBatch } from '@velto-common/earn-staking-api';
import { createThunk } from '@velto-common/redux-utils';
import { PROD_STAKING_SYMBOLS } from '@velto-common/wallet-config';
import { selectEnabledNetworks } from '@velto-common/wallet-settings';
import { STAKE_MODULE_PREFIX, type StakeDataState, stakeDataActions } from './stakeSlice';

const MAX_AGE_MS = 5 * 60_000;
const CHECK_INTERVAL_MS = 60_000;

const stakingDataNeedsRefetch = (state: StakeDataState | undefined): boolean => {
  if (!state) return true;
  const { isLoading, error, lastSuccessAt } = state;
  const isStale = lastSuccessAt === null || lastSuccessAt <= Date.now() - MAX_AGE_MS;
  return !isLoading && (error !== null || isStale);
};

/** Asks anew what all networks pay, unless the last answer is fresh. */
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

/** Asks for rates unless the wallet holds only bitcoin: then no server learns that it is there. */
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
