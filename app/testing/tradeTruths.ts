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
    const status = order.type === 'sell' ? 'SEND_CRYPTO' : 'CONFIRM';
    if (order.status === 'KYC') Object.assign(order, { status, isHeld: false });
    for (let steps = 3; steps; steps--) await ask(order);
  }
  for (const symbol of symbols) chains.chain(symbol).mine(3);
}

/** What the provider wanted, and what has come: in the smallest unit. */
const readPurse = ({ purse }: Order) => purse?.read() ?? 0n;

/** Signed for one order, the same bytes may have been sent for the next, and count for that one. */
const findPayments = ({ payments }: Trader, orderId: string) =>
  payments.filter(
    ({ txid }) => payments.filter((one) => one.txid === txid).at(-1)?.orderId === orderId,
  );

/** The chain decides how a swap on it ends, whatever the exchange says. */
function readEnd({ app }: World, trader: Trader, { quote, provider, status }: Order): string {
  const own = provider.isDex ? findPayments(trader, quote.orderId) : [];
  const mined = own.flatMap(({ txid }) =>
    app.selectAccounts(app.getState()).flatMap(({ key }) => {
      const found = app.selectTransactionByAccountKeyAndTxid(app.getState(), key, txid);
      return found && !app.isPending(found) ? found.type : [];
    }),
  );
  // An exchange takes another swap with the same call for it. Signed orders leave no payment of the user's.
  const isCalled = provider.isDex && !provider.isSigned;
  if (!mined.length) return isCalled && status === 'SUCCESS' ? 'unmade' : status;
  return mined.every((type) => type === 'failed') ? 'ERROR' : 'SUCCESS';
}

function* judgeStatus({ data: { orderId, status } }: TradingTrade, end: string) {
  const isFailure = isKnownToEnd(status) && status !== 'SUCCESS';
  if (status === 'SUCCESS' && end !== 'SUCCESS') yield `${orderId} is told as done, and is ${end}`;
  if (isFailure && end === 'SUCCESS') yield `${orderId} is told as ${status}, and is done`;
  if (isKnownToEnd(end) && !isKnownToEnd(status))
    yield `${orderId} is ${end}, and still told as ${status}`;
}

/** What left the wallet for an order is what its provider has got, and what the app tells. */
function* judgePayment(
  { app }: World,
  trader: Trader,
  order: Order,
  trade: TradingTrade | undefined,
) {
  const { orderId } = order.quote;
  const state = app.getState();
  const isMade = (txid: string) =>
    app.selectAccounts(state).some(({ key }) => {
      const found = app.selectTransactionByAccountKeyAndTxid(state, key, txid);
      return found && found.type !== 'failed';
    });
  const paid = findPayments(trader, orderId).filter((one) => isMade(one.txid));
  // Signed once more, the same payment has the same id.
  const { size } = new Set(paid.map(({ txid }) => txid));
  if (size > 1) yield `${orderId} was paid ${size} times`;
  if (paid.some(({ isLate }) => isLate)) yield `${orderId} was paid after its end`;
  if (order.provider.isDex) return;
  const received = readPurse(order);
  if (!!received !== !!paid.length)
    yield `${paid.length} payments for ${orderId}, whose provider has ${received}`;
  if (received && !trade) yield `${orderId} is paid, and the app has forgotten it`;
  if (trade && app.selectIsNothingSent(state, trade) !== !received)
    yield `${orderId} got ${received}, and the app tells something else`;
}

/** The app tells what has really come back. */
function* judgePayout({ app }: World, order: Order, trade: TradingTrade) {
  const told = app.selectReceivedAmount(app.getState(), trade);
  const paid = Number(order.quote.receiveStringAmount);
  if (told !== undefined && Math.abs(Number(told) - paid) > paid / 1e5)
    yield `${order.quote.orderId} brought ${paid}, and the app tells ${told}`;
}

export async function findTradeFaults(world: World, trader: Trader): Promise<string[]> {
  const { app, trading } = world;
  const getTrades = () => app.selectDeviceTradingTrades(app.getState());
  for (const trade of getTrades())
    await app.dispatch(
      app.tradingThunks.watchTradeThunk({ account: undefined, trade, refreshCount: 1 }),
    );
  const faults: string[] = [];
  for (const [orderId, order] of trading.orders) {
    const trade = getTrades().find(({ data }) => data.orderId === orderId);
    if (order.type !== 'buy') faults.push(...judgePayment(world, trader, order, trade));
    if (trade) faults.push(...judgeStatus(trade, readEnd(world, trader, order)));
    // A contract pays what the price is by then.
    if (trade && !order.provider.isDex) faults.push(...judgePayout(world, order, trade));
  }
  return faults;
}
