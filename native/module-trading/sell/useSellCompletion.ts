import { useSelector } from '@velto-common/redux-utils';
import {
  selectSellSelectedSendAccount,
  selectTradeInHand,
  selectTradingSellIsLoading,
  selectTradingSellSelectedQuote,
} from '@velto-common/trading';
import { useSaleOrder } from './useSaleOrder';
import { useSalePayment } from './useSalePayment';

/** A sale goes on here from its preview to the payment that the provider waits for. */
export function useSellCompletion() {
  const quote = useSelector(selectTradingSellSelectedQuote);
  const account = useSelector(selectSellSelectedSendAccount);
  const isLoading = useSelector(selectTradingSellIsLoading);
  const saved = useSelector((state) => selectTradeInHand(state, quote?.orderId));
  const trade = saved?.tradeType === 'sell' ? saved : undefined;
  const { failure, openWaitingPage, ...order } = useSaleOrder();
  const payment = useSalePayment({ orderId: quote?.orderId, accountKey: account?.key, trade });
  return {
    quote,
    account,
    trade,
    isLoading,
    ...order,
    ...payment,
    failure: payment.isOver ? ({ type: 'expired' } as const) : failure,
    // Once the coins are asked for there is nothing left to do on the provider's page.
    openWaitingPage: !trade || trade.data.status === 'SUBMITTED' ? openWaitingPage : undefined,
  };
}
