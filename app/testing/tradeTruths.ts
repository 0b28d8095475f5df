// What has to hold of trades after any life.
import type { TradingTrade } from '@velto-common/trading';
import type { NetworkSymbol } from '@velto-networks/core';
import { isKnownToEnd, type Trader } from './trades';
import type { World } from './world';

type Order = World['trading']['orders'] extends Map<string, infer One> ? One : never;

const ask = ({ type, apiKey, quote: { orderId } }: Order) =>
  fetch(`${process.env.EXPO_PUBLIC_STAGE_URL}/services/trading/${type}/watch`, {
    method: 'POST',
    headers: { 'X-VeltoN-Api': apiKey },
    body: JSON.stringify({ orderId }),
  });

/** Providers do what they still have to do for the coins that have reached them. */
export async function finishOrders(
  { trading, chains }: World,
  symbols: readonly NetworkSymbol[],
): Promise<void> {
  trading.willBehave();
  for (const order of trading.orders.values()) {
    if (order.status === 'KYC') Object.assign(order, { status: 'CONFIRM', isHeld: false });
    for (let steps = 3; steps; steps--) await ask(order);
  }
  for (const symbol of symbols) chains.chain(symbol).mine(3);
}

/** What the provider wanted, and what has come: in the smallest unit. */
const readPurse = ({ purse }: Order) => purse?.read() ?? 0n;

function* judgeStatus(trade: TradingTrade, order: Order) {
  const { orderId, status } = trade.data;
  const isFailure = isKnownToEnd(status) && status !== 'SUCCESS';
  if (status === 'SUCCESS' && order.status !== 'SUCCESS')
    yield `${orderId} is told as done, and is ${order.status}`;
  if (isFailure && order.status === 'SUCCESS') yield `${orderId} is told as ${status}, and is done`;
  if (isKnownToEnd(order.status) && !isKnownToEnd(status))
    yield `${orderId} is ${order.status}, and still told as ${status}`;
}

export async function findTradeFaults({ app, trading }: World, trader: Trader): Promise<string[]> {
  const faults: string[] = [];
  const getTrades = () => app.selectDeviceTradingTrades(app.getState());
  for (const trade of getTrades())
    await app.dispatch(
      app.tradingThunks.watchTradeThunk({ account: undefined, trade, refreshCount: 1 }),
    );
  const state = app.getState();
  for (const [orderId, order] of trading.orders) {
    const received = readPurse(order);
    const trade = getTrades().find(({ data }) => data.orderId === orderId);
    const paid = trader.payments.filter(
      (one) =>
        one.orderId === orderId &&
        app.selectAccounts(state).some(({ key }) => {
          const found = app.selectTransactionByAccountKeyAndTxid(state, key, one.txid);
          return found && found.type !== 'failed';
        }),
    );
    if (paid.length > 1) faults.push(`${orderId} was paid ${paid.length} times`);
    if (paid.some(({ isLate }) => isLate)) faults.push(`${orderId} was paid after its end`);
    if (!!received !== !!paid.length)
      faults.push(`${paid.length} payments for ${orderId}, whose provider has ${received}`);
    if (received && !trade) faults.push(`${orderId} is paid, and the app has forgotten it`);
    if (!trade) continue;
    if (app.selectIsNothingSent(state, trade) !== !received)
      faults.push(`${orderId} got ${received}, and the app tells something else`);
    faults.push(...judgeStatus(trade, order));
  }
  return faults;
}
