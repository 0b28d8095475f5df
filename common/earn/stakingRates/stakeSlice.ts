// This slice keeps what the staking worker tells of each network.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { StakeDataEntry } from '@velto-common/earn-staking-api';
import { createReducerWithExtraDeps, type RootState } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';

export const STAKE_MODULE_PREFIX = '@common/wallet-core/stake';

export type StakeDataState = {
  /** The error is that of the last request: a success or a new request clears it. */
  error: string | null;
  isLoading: boolean;
  /** The time is in milliseconds. */
  lastSuccessAt: number | null;
  data: Partial<Record<NetworkSymbol, StakeDataEntry>>;
};

const stakeDataInitialState: StakeDataState = {
  error: null,
  isLoading: false,
  lastSuccessAt: null,
  data: { ada: undefined, eth: undefined, sol: undefined },
};

const stakeDataSlice = createSlice({
  name: 'stakeData',
  initialState: stakeDataInitialState,
  reducers: {
    fetchStakeDataRequest(state) {
      state.error = null;
      state.isLoading = true;
    },
    fetchStakeDataSuccess: (_, { payload }: PayloadAction<readonly StakeDataEntry[]>) => ({
      error: null,
      isLoading: false,
      lastSuccessAt: Date.now(),
      data: Object.fromEntries(payload.map((entry) => [entry.symbol, entry])),
    }),
    fetchStakeDataFailure(state, { payload }: PayloadAction<string>) {
      state.error = payload;
      state.isLoading = false;
    },
  },
});
export const stakeDataActions = stakeDataSlice.actions;
const stakeDataReducer = stakeDataSlice.reducer;

declare module '@velto-common/redux-utils' {
  interface WalletState {
    stake: { data: StakeDataState };
  }
}

export const prepareStakeReducer = createReducerWithExtraDeps(
  { data: stakeDataInitialState },
  (builder) => {
    builder.addDefaultCase((state, action) => {
      state.data = stakeDataReducer(state.data, action);
    });
  },
);

export const selectStakeData = ({ wallet }: RootState) => wallet.stake.data.data;
