import { selectAccountByKey } from '@velto-common/accounts';
import { createThunk, type RootState } from '@velto-common/redux-utils';
import type { EarlierPayment, SignedAsset } from '@velto-common/send';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { findToken } from '@velto-common/wallet-utils';
import { NATIVE_CURRENCY, readSignedOrder } from '@velto-networks/ethereum';
import type { CryptoId } from '../records/quotes';
import type { TradingExchangeTrade } from '../records/trades';
import { isFinalStatus, UNPAID_ORDER_STATUSES } from '../trades/status';
import { selectTradingTrades, tradingTradesActions } from '../trades/tradesSlice';
import { watchTradeThunk } from '../trades/watchTrade';

/** After so many milliseconds nobody takes the next swap for a second try. */
const NOTEWORTHY = 24 * 3_600_000;

/** The signed bytes tell what the order gives away: the exchange's word for it counts for nothing. */
function describe(
  { accountKey, data: { orderId, signData } }: TradingExchangeTrade,
  account: Account | undefined,
): EarlierPayment['signing'] {
  const order = signData && readSignedOrder(signData.data);
  const gives: SignedAsset[] = [];
  if (order && account) {
    const { token: contract, amount } = order.send;
    const token = findToken(account.tokens, contract);
    if (token || contract === NATIVE_CURRENCY)
      gives.push({ symbol: account.symbol, token, amount });
  }
  return {
    flow: 'trade',
    accountKey,
    purpose: orderId,
    validUntil: order?.validUntil === undefined ? undefined : { time: order.validUntil * 1000 },
    what: { kind: 'typedData', gives, gets: [], text: '' },
  };
}

const isOver = ({ validUntil }: EarlierPayment['signing']) =>
  validUntil !== undefined && 'time' in validUntil && validUntil.time <= Date.now();

type NextPayment = {
  accountKey: AccountKey;
  /** This coin leaves the account. One that isn't traded has no id. */
  coin: CryptoId | undefined;
  /** A payment for a trade names its order. */
  orderId?: string;
  /** A signed order, like the earlier one, may be filled whenever the exchange wants. */
  isOrder?: boolean;
  /** The user may leave while an exchange is asked: then a question would lie over whatever comes next. */
  isWanted?: () => boolean;
};

const isSame = (one: CryptoId, other = '') => one.toLowerCase() === other.toLowerCase();

const selectUnsettledOrders = (state: RootState, next: NextPayment) =>
  selectTradingTrades(state).filter(
    (trade): trade is TradingExchangeTrade =>
      trade.tradeType === 'exchange' &&
      trade.isUnsettled === true &&
      trade.accountKey === next.accountKey &&
      trade.data.orderId !== next.orderId &&
      // A payment that leaves at once only collides with an order for the same coins.
      (next.isOrder === true || isSame(trade.data.send, next.coin)),
  );

/**
 * A signed order whose answer got lost can be filled until it ends, beside whatever gives the same coins away. So
 * before the device is asked again, the service tells what became of it, or else the user decides. The command answers
 * whether nothing is in the way.
 */
export const checkEarlierOrdersThunk = createThunk(
  '@trading/exchange/checkEarlierOrders',
  async (next: NextPayment, { dispatch, getState, extra }): Promise<boolean> => {
    // Where nobody can be asked, nothing is given away that might be given away twice.
    const ask = async (earlier: EarlierPayment) =>
      (await extra.services.askAboutEarlierPayment?.(earlier)) ?? false;
    const account = selectAccountByKey(getState(), next.accountKey) ?? undefined;
    for (const known of selectUnsettledOrders(getState(), next)) {
      const { orderId, send } = known.data;
      const asked = await dispatch(watchTradeThunk({ account, trade: known, refreshCount: 0 }));
      if (next.isWanted?.() === false) return false;
      const trade = selectUnsettledOrders(getState(), next).find(({ key }) => key === known.key);
      if (!trade) continue;
      const signing = describe(trade, account);
      const { status } = trade.data;
      const isRecent = Date.now() - new Date(known.date).getTime() < NOTEWORTHY;
      // An order may have been filled before its end, and the service alone can tell: it may still be at it.
      const isUnfilled =
        watchTradeThunk.fulfilled.match(asked) &&
        (!status || UNPAID_ORDER_STATUSES.exchange.includes(status));
      const isToldOver = isOver(signing) && (isUnfilled || !isRecent);
      if (isFinalStatus('exchange', status) || isToldOver) {
        const isNews = status === 'SUCCESS' && isRecent && isSame(send, next.coin);
        // The phone may end the app while the user still reads: until then the order counts as untold.
        if (isNews) await ask({ signing, outcome: 'arrived' });
        dispatch(tradingTradesActions.orderHandedIn({ orderId, isUnsettled: false }));
        if (isNews) return false;
        continue;
      }
      if (!(await ask({ signing, outcome: 'both' }))) return false;
    }
    return true;
  },
);
