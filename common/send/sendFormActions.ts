import type { KestrixTransaction } from '@korvel/blockchain-link/utils';
import { createAction } from '@reduxjs/toolkit';
import type {
  AccountKey,
  FinalTransaction,
  FormState,
  SerializedTx,
  TokenAddress,
} from '@velto-common/wallet-types';
import { SEND_MODULE_PREFIX } from './constants';

const type = (name: string) => `${SEND_MODULE_PREFIX}/${name}`;

/** Whose draft: without a contract it is about the network's own coin. */
export type SendDraftReference = { accountKey: AccountKey; tokenContract?: TokenAddress | string };

export const sendFormActions = {
  storeDraft: createAction<SendDraftReference & { formState: FormState }>(type('store-draft')),
  removeDraft: createAction<SendDraftReference>(type('remove-draft')),
  storePrecomposedTransaction: createAction<{
    formState: FormState;
    precomposedTransaction: FinalTransaction;
    accountKey: AccountKey;
  }>(type('store-precomposed-transaction')),
  storeSignedTransaction: createAction<{
    serializedTx: SerializedTx;
    signedTx?: KestrixTransaction;
  }>(type('store-signed-transaction')),
  storeResolvedEthereumNonce: createAction<string>(type('store-resolved-ethereum-nonce')),
  discardTransaction: createAction(type('discard-transaction')),
  clearSignedTransactionData: createAction(type('clear-signed-transaction')),
  sendRaw: createAction<string>(type('sendRaw')),
  dispose: createAction(type('dispose')),
};

export const { dispose } = sendFormActions;
