import type { AppDispatch } from '@velto-common/redux-utils';
import type { SignArguments } from '@velto-common/send';
import { getPaymentRequestThunk } from '@velto-common/trading';
import type { Account, FormState } from '@velto-common/wallet-types';
import type { TradeSignFailure } from './signTrade';
import type { PaidTradeType } from './tradeForm';

type Requests =
  | { paymentRequests: SignArguments['paymentRequests']; summary: FormState['paymentRequest'] }
  | { failure: TradeSignFailure };

/** The user may want the provider's signed request checked. */
export async function getPaymentRequests(
  dispatch: AppDispatch,
  tradeType: PaidTradeType,
  account: Account,
): Promise<Requests> {
  const asked = await dispatch(getPaymentRequestThunk({ tradeType, account }));
  if (!getPaymentRequestThunk.fulfilled.match(asked)) {
    console.error('Failed to get the payment request', asked.error);
    return { failure: { type: 'payment-request' } };
  }
  const { request, summary } = asked.payload ?? {};
  return { paymentRequests: request && [request], summary };
}
