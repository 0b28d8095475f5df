import type { KestrixTransaction } from '@korvel/blockchain-link/utils';
import { createReducerWithExtraDeps } from '@velto-common/redux-utils';
import type {
  AccountKey,
  FinalTransaction,
  FormState,
  PrecomposedLevels,
  SendFormError,
  SerializedTx,
} from '@velto-common/wallet-types';
import { type SendDraftReference, sendFormActions } from './sendFormActions';

export type SendFormState = {
  /** By account, then by token contract; the network's own coin stands under an empty text. */
  drafts: Record<AccountKey, Record<string, FormState>>;
  /** What the device was asked to sign last, with the form that it came from. */
  precomposedTx?: FinalTransaction;
  precomposedForm?: FormState;
  accountKey?: AccountKey;
  /** Signed, but perhaps not sent: kept, so that another try sends the very same. */
  serializedTx?: SerializedTx;
  signedTx?: KestrixTransaction;
  resolvedEthereumNonce?: string;
};

/** What the front end keeps beside it. */
export type SendState = SendFormState & {
  error: SendFormError | null;
  /** Of the form that is open. */
  feeLevels: PrecomposedLevels;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    send: SendState;
  }
}

export const sendFormInitialState: SendFormState = { drafts: {} };

export const getDraftToken = ({ tokenContract }: SendDraftReference): string => tokenContract ?? '';

function forgetSigned(state: SendFormState) {
  delete state.serializedTx;
  delete state.signedTx;
}

function forgetTransaction(state: SendFormState) {
  forgetSigned(state);
  delete state.precomposedTx;
  delete state.precomposedForm;
  delete state.accountKey;
  delete state.resolvedEthereumNonce;
}

export const prepareSendFormReducer = createReducerWithExtraDeps(
  sendFormInitialState,
  (builder) => {
    builder
      .addCase(sendFormActions.storeDraft, ({ drafts }, { payload }) => {
        const ofAccount = drafts[payload.accountKey] ?? {};
        ofAccount[getDraftToken(payload)] = payload.formState;
        drafts[payload.accountKey] = ofAccount;
      })
      .addCase(sendFormActions.removeDraft, ({ drafts }, { payload }) => {
        const ofAccount = drafts[payload.accountKey];
        if (!ofAccount) return;
        delete ofAccount[getDraftToken(payload)];
        if (Object.keys(ofAccount).length === 0) delete drafts[payload.accountKey];
      })
      .addCase(sendFormActions.storePrecomposedTransaction, (state, { payload }) => {
        // What was signed before is about another payment and must never be sent for this one.
        forgetTransaction(state);
        state.precomposedTx = payload.precomposedTransaction;
        state.precomposedForm = payload.formState;
        state.accountKey = payload.accountKey;
      })
      .addCase(sendFormActions.storeSignedTransaction, (state, { payload }) => {
        state.serializedTx = payload.serializedTx;
        state.signedTx = payload.signedTx;
      })
      .addCase(sendFormActions.storeResolvedEthereumNonce, (state, { payload }) => {
        state.resolvedEthereumNonce = payload;
      })
      .addCase(sendFormActions.clearSignedTransactionData, forgetSigned)
      .addCase(sendFormActions.discardTransaction, forgetTransaction)
      .addCase(sendFormActions.dispose, forgetTransaction);
  },
);
