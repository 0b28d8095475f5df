// What the staking worker tells of each network, and the vote chosen for an account. What is under review
// or signed is one record with all other payments: the selectors here read it there.
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { StakeDataEntry } from '@velto-common/earn-staking-api';
import {
  createReducerWithExtraDeps,
  createWeakMapSelector,
  type RootState,
} from '@velto-common/redux-utils';
import { selectSigning, sendFormActions } from '@velto-common/send';
import type {
  AccountKey,
  FinalTransaction,
  FormState,
  SerializedTx,
} from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';

export const STAKE_MODULE_PREFIX = '@common/wallet-core/stake';

export type StakeDataState = {
  /** Of the last request; a success or a new request clears it. */
  error: string | null;
  isLoading: boolean;
  /** Milliseconds since the epoch. */
  lastSuccessAt: number | null;
  data: Partial<Record<NetworkSymbol, StakeDataEntry>>;
};

export const stakeDataInitialState: StakeDataState = {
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
export const stakeDataReducer = stakeDataSlice.reducer;

/** As its caller gives it. */
export type VotingDelegation = Record<string, unknown>;

type StoredStakeState = { votingDelegation?: VotingDelegation; data: StakeDataState };

declare module '@velto-common/redux-utils' {
  interface WalletState {
    stake: StoredStakeState;
  }
}

export const stakeInitialState: StoredStakeState = {
  votingDelegation: undefined,
  data: stakeDataInitialState,
};

const type = (name: string) => `${STAKE_MODULE_PREFIX}/${name}`;

type SignRequest = {
  transactionInfo: FinalTransaction;
  formValues: FormState;
  accountKey: AccountKey;
};

export const stakeActions = {
  /** Puts a transaction under review; without one the review is over. */
  requestSignTransaction: (request?: SignRequest) =>
    request
      ? sendFormActions.storePrecomposedTransaction({
          flow: 'stake',
          accountKey: request.accountKey,
          formState: request.formValues,
          precomposedTransaction: { ...request.transactionInfo, createdTimestamp: Date.now() },
        })
      : sendFormActions.discardTransaction(),
  /** Keeps what the device has signed until it is sent. */
  requestPushTransaction: (serializedTx?: SerializedTx) =>
    serializedTx
      ? sendFormActions.storeSignedTransaction({ serializedTx })
      : sendFormActions.clearSignedTransactionData(),
  setResolvedEthereumNonce: (nonce: string) => sendFormActions.storeResolvedEthereumNonce(nonce),
  dispose: () => sendFormActions.discardTransaction(),
  setAccountVotingDelegation: createAction<VotingDelegation>(type('setAccountVotingDelegation')),
  clearAccountVotingDelegation: createAction(type('clearAccountVotingDelegation')),
};

export const prepareStakeReducer = createReducerWithExtraDeps(stakeInitialState, (builder) => {
  builder
    .addCase(stakeActions.setAccountVotingDelegation, (state, { payload }) => {
      state.votingDelegation = payload;
    })
    .addCase(stakeActions.clearAccountVotingDelegation, (state) => {
      delete state.votingDelegation;
    })
    .addDefaultCase((state, action) => {
      state.data = stakeDataReducer(state.data, action);
    });
});

/** What is under review, if it came from the staking screens. */
const selectStakeSigning = (state: RootState) => {
  const signing = selectSigning(state);
  return signing?.flow === 'stake' ? signing : undefined;
};

export const selectStake = createWeakMapSelector.withTypes<RootState>()(
  [({ wallet }) => wallet.stake, selectStakeSigning],
  (stored, signing) => {
    if (signing?.what.kind !== 'transaction') return stored;
    const { accountKey, signed, what } = signing;
    return {
      ...stored,
      precomposedTx: what.transaction,
      precomposedForm: what.form,
      accountKey,
      serializedTx: signed,
      resolvedEthereumNonce: what.nonce,
    };
  },
);
export const selectStakeData = ({ wallet }: RootState) => wallet.stake.data.data;
export const selectStakeAccountKey = (state: RootState): AccountKey | undefined =>
  selectStakeSigning(state)?.accountKey;
