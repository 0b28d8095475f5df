import type { RootState } from '@velto-common/redux-utils';
import { selectHasLostPlace, type UnsettledSigning } from '@velto-common/send';
import { isOrderOver } from '@velto-common/trading';

/**
 * Whether the same bytes may be sent once more. Of a wallet that isn't remembered they are gone with the app. Coins that
 * reach a provider after the order is over would lie there.
 */
export function selectMaySendAgain(state: RootState, signing: UnsettledSigning): boolean {
  const { flow, purpose, accountKey, signed } = signing;
  const order =
    flow === 'trade' &&
    state.trading.trades.trades.find(
      (trade) => trade.accountKey === accountKey && trade.data.orderId === purpose,
    );
  return (
    !!signed.tx &&
    !selectHasLostPlace(state, accountKey, signed.txid) &&
    !(order && isOrderOver(order))
  );
}
