import { useSelector } from '@velto-common/redux-utils';
import { selectMayBePaid, type TradingTrade } from '@velto-common/trading';
import { useIsPastDeadline } from '@velto-native/hooks';

/**
 * An order that has ended is "perhapsPaid" where its payment may still arrive. Nobody may read of that one that nothing
 * was sent: they would pay for another order.
 */
export function useOfferEnd(trade: TradingTrade | undefined): 'unpaid' | 'perhapsPaid' | undefined {
  const mayBePaid = useSelector((state) => !!trade && selectMayBePaid(state, trade));
  const isPastDeadline = useIsPastDeadline(trade?.data.validUntil);
  if (!isPastDeadline) return undefined;
  return mayBePaid ? 'perhapsPaid' : 'unpaid';
}
