import { KorvelError, TypedError } from '@korvel/connect';
import type { AppDispatch } from '@velto-common/redux-utils';
import { checkEarlierPaymentsThunk, pushSendFormTransactionThunk } from '@velto-common/send';
import type { Account, FinalTransaction, SendFormError } from '@velto-common/wallet-types';

/** How the other app hears of a payment that failed, or whose fate nobody knows. */
export function toPaymentError(failure: SendFormError | undefined): Error {
  if (failure?.error === 'push-transaction-uncertain') return TypedError('Backend_PushUncertain');
  const { code, message } = failure?.metadata?.error ?? {};
  return new KorvelError(
    code ?? failure?.errorCode ?? 'Failure_UnknownCode',
    message ?? failure?.message ?? '',
  );
}

/** An earlier payment may still come true: the user decides whether there is to be another. */
export async function assertNothingInTheWay(
  dispatch: AppDispatch,
  account: Account,
  transaction: FinalTransaction,
): Promise<void> {
  const isFree = await dispatch(checkEarlierPaymentsThunk({ account, transaction })).unwrap();
  if (!isFree) throw TypedError('Method_Cancel');
}

/** Sends what was signed last for another app, once, and answers its id. */
export async function sendSigned(dispatch: AppDispatch, account: Account): Promise<string> {
  const sent = await dispatch(
    pushSendFormTransactionThunk({
      selectedAccount: account,
      isMevProtectionEnabled: false,
      place: 'outside',
    }),
  );
  if (pushSendFormTransactionThunk.fulfilled.match(sent)) return sent.payload.payload.txid;
  throw toPaymentError(sent.payload);
}
