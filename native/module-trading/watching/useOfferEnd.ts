import { useSelector } from '@velto-common/redux-utils';
import { selectMayBePaid, type TradingTrade } from '@velto-common/trading';
import { useIsPastDeadline } from '@velto-native/hooks';

/**
 * How an order stands whose provider doesn't stand by it any more; nothing as long as it does. Where its payment may
 * still arrive, nobody may read that nothing was sent: they would pay for another order.
 */
export function useOfferEnd(trade: TradingTrade | undefined): 'unpaid' | 'perhapsPaid' | undefined {
  const mayBePaid = useSelector((state) => !!trade && selectMayBePaid(state, trade));
  const isPastDeadline = useIsPastDeadline(trade?.data.validUntil);
  if (!isPastDeadline) return undefined;
  return mayBePaid ? 'perhapsPaid' : 'unpaid';
}
