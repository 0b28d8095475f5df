// Contract tokens that the user watches: a Stellar backend tells of them only when it is asked.
import type { PayloadAction } from '@reduxjs/toolkit';
import {
  createSliceWithExtraDeps,
  type RootState,
  returnStableArrayIfEmpty,
} from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';

export type StellarContractTokensState = Record<AccountKey, string[]>;

declare module '@velto-common/redux-utils' {
  interface WalletState {
    stellarContractTokens: StellarContractTokensState;
  }
}

type ContractToken = { accountKey: AccountKey; contract: string };

export const stellarContractTokensInitialState: StellarContractTokensState = {};

const slice = createSliceWithExtraDeps({
  name: '@common/wallet-core/stellar-contract-tokens',
  initialState: stellarContractTokensInitialState,
  reducers: {
    addContractToken: (state, { payload }: PayloadAction<ContractToken>) => {
      const { accountKey, contract } = payload;
      state[accountKey] ??= [];
      if (!state[accountKey].includes(contract)) state[accountKey].push(contract);
    },
    removeContractToken: (state, { payload }: PayloadAction<ContractToken>) => {
      const { accountKey, contract } = payload;
      const contracts = state[accountKey];
      if (contracts) state[accountKey] = contracts.filter((other) => other !== contract);
    },
  },
  extraReducers: (builder, { actionTypes, reducers }) => {
    builder.addCase(actionTypes.storageLoad, reducers.storageLoadStellarContractTokens);
  },
});

export const {
  actions: stellarContractTokensActions,
  prepareReducer: prepareStellarContractTokensReducer,
} = slice;

export const selectStellarContractTokens = (
  { wallet }: RootState,
  accountKey: AccountKey,
): string[] => returnStableArrayIfEmpty(wallet.stellarContractTokens[accountKey]);

export const selectIsStellarContractTokenWatched = (
  state: RootState,
  accountKey: AccountKey,
  contract: string,
): boolean => selectStellarContractTokens(state, accountKey).includes(contract);
