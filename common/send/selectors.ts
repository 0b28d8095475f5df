import type { RootState } from '@velto-common/redux-utils';
import type { AccountKey, FormOutput, FormState, TokenAddress } from '@velto-common/wallet-types';
import { getDraftToken } from './sendFormReducer';

export const selectSendFormDraftByKey = (
  { send }: RootState,
  accountKey: AccountKey,
  tokenContract?: TokenAddress | string,
): FormState | undefined => send.drafts[accountKey]?.[getDraftToken({ accountKey, tokenContract })];

export const selectSendFormDraftOutputsByAccountKey = (
  state: RootState,
  accountKey: AccountKey,
  tokenContract?: TokenAddress | string,
): FormOutput[] | undefined => selectSendFormDraftByKey(state, accountKey, tokenContract)?.outputs;

export const selectSendPrecomposedTx = ({ send }: RootState) => send.precomposedTx;
export const selectPrecomposedSendForm = ({ send }: RootState) => send.precomposedForm;
export const selectSendFormAccountKey = ({ send }: RootState) => send.accountKey;
export const selectSendSerializedTx = ({ send }: RootState) => send.serializedTx;
/** As an indexer would answer it; only some networks' signers return it. */
export const selectSendSignedTx = ({ send }: RootState) => send.signedTx;
export const selectResolvedEthereumNonce = ({ send }: RootState) => send.resolvedEthereumNonce;
