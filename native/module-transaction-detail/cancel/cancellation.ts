import { readRefusal } from '@korvel/blockchain-link/utils';
import type { RootState } from '@velto-common/redux-utils';
import { selectHasLostPlace } from '@velto-common/send';
import type { AccountKey, AccountTransaction, SendFormError } from '@velto-common/wallet-types';
import { isPending } from '@velto-common/wallet-utils';
import type { TranslationKey } from '@velto-native/intl';

/** The empty payment to oneself that takes the place of another one. */
const isCancellation = ({ type, amount, tokens }: AccountTransaction) =>
  type === 'self' && Number(amount) === 0 && tokens.length === 0;

export const selectIsCancellable = (
  state: RootState,
  accountKey: AccountKey,
  transaction: AccountTransaction,
): boolean =>
  isPending(transaction) &&
  transaction.rbfParams?.type === 'ethereum' &&
  !isCancellation(transaction) &&
  !selectHasLostPlace(state, accountKey, transaction.txid);

/** How its signing is found again: by the payment that it is to replace. */
export const describeCancellation = (accountKey: AccountKey, txid: string) =>
  ({ flow: 'send', accountKey, purpose: txid }) as const;

/** The network's reason, where it is one that the user can make sense of. */
export const getCancelFailureReason = (failure?: SendFormError): TranslationKey | undefined =>
  readRefusal(failure) === 'used' ? 'transactions.detail.cancelTransaction.tooLate' : undefined;

/** After a lost answer nobody knows which of the two payments will be made. */
export const isCancellationUncertain = (failure?: SendFormError): boolean =>
  failure?.error === 'push-transaction-uncertain';
