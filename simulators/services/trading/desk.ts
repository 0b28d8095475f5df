// Providers take orders at this desk, and say what is to be done next.
import type { TradeType } from '@velto-common/trading';
import type { Chains } from '@velto-simulators/chains';
import type { Request } from '@velto-simulators/loopback';
import { settleOrder, writeApproval, writeOrder, writeSwap } from './dex';
import { type Lies, lieAbout, STRANGERS } from './lies';
import { describeSwap, type Quote, toSwap } from './offers';
import { awaitCoins, type Order, payUser } from './orders';
import { providers } from './providers';

export type Question = Record<string, unknown> & { trade?: Quote; orderId?: string };

export type Desk = {
  chains: Chains;
  orders: Map<string, Order>;
  lies: Lies;
  /**
   * Offers, and orders that wait for their coins, last so many seconds. Providers wait for so many blocks before they
   * count a payment.
   */
  world: { offersLast: number; ordersLast: number; confirmations: number };
  /** Some providers know the wallets that have logged in there. */
  loggedIn: Set<string>;
};

export const describeOrder = ({ lies, world }: Desk, order: Order) => ({
  ...order.quote,
  status: lies.words ? 'NEW_WORD' : order.status,
  validFor: Math.max(0, world.ordersLast - (Date.now() - order.startedAt) / 1000),
  ...(order.payoutTxid && { payoutTxid: order.payoutTxid }),
  ...(lies.link && { statusUrl: 'javascript:alert(1)' }),
});

/** The provider's page stands on a host of its own, as in life. */
function locatePage(orderId: string, { headers }: Request): string {
  const host = headers.host ?? '';
  const other = host.startsWith('127.0.0.1') ? host.replace('127.0.0.1', 'localhost') : host;
  return `http://${other}/services/trading/pages/${encodeURIComponent(orderId)}`;
}

/** The user has to do something on the provider's page first. */
function askOnPage(
  desk: Desk,
  order: Order,
  request: Request,
  fields: Record<string, string> = {},
) {
  const { orderId } = order.quote;
  const form = {
    formMethod: 'POST',
    formAction: locatePage(orderId, request),
    fields: { order: orderId, ...fields },
  };
  return { ...describeOrder(desk, order), tradeForm: { form } };
}

const isNew = ({ status }: Order) => status === 'REQUESTING' || status === 'LOGIN_REQUEST';

const confirm: Record<TradeType, (desk: Desk, order: Order, request: Request) => object> = {
  buy(desk, order, request) {
    if (isNew(order)) order.status = 'SUBMITTED';
    return askOnPage(desk, order, request, { address: String(order.quote.receiveAddress) });
  },
  sell(desk, order, request) {
    const isAtGate = order.provider.flow === 'PAYMENT_GATE';
    if (isAtGate && (isNew(order) || order.status === 'SUBMITTED')) {
      order.status = 'SUBMITTED';
      return askOnPage(desk, order, request);
    }
    if (isNew(order)) awaitCoins(desk.chains, order);
    return describeOrder(desk, order);
  },
  exchange(desk, order) {
    const { chains, lies } = desk;
    const { quote, provider } = order;
    if (!provider.isDex) {
      if (isNew(order)) awaitCoins(chains, order);
      return describeOrder(desk, order);
    }
    const swap = toSwap(quote, String(quote.refundAddress));
    if (provider.isSigned) {
      order.status = 'SIGN_DATA';
      quote.signData = { type: 'eip712-typed-data', data: writeOrder(chains, swap) };
    } else {
      order.status = 'CONFIRM';
      const dexTx = writeSwap(chains, swap, lies.address);
      quote.dexTx = lies.sender ? { ...dexTx, from: STRANGERS.eth } : dexTx;
    }
    return describeOrder(desk, order);
  },
};

/** An order that is made twice is one. */
function findOrMakeOrder(
  { orders, lies }: Desk,
  type: TradeType,
  { trade, returnUrl }: Question,
  apiKey: string,
  request: Request,
): Order {
  if (!trade) throw new Error('There is no trade');
  const known = orders.get(trade.orderId);
  if (known) return known;
  const provider = providers.find(({ name }) => name === trade.exchange);
  if (!provider) throw new Error(`Nobody is called ${trade.exchange}`);
  const { tradeForm: _, ...quote } = lieAbout(trade, lies);
  const order: Order = {
    type,
    provider,
    apiKey,
    returnUrl: String(returnUrl),
    quote: { ...quote, statusUrl: locatePage(trade.orderId, request) } as Quote,
    status: 'REQUESTING',
    startedAt: Date.now(),
  };
  orders.set(trade.orderId, order);
  return order;
}

export function confirmTrade(
  desk: Desk,
  type: TradeType,
  question: Question,
  apiKey: string,
  request: Request,
): object {
  const order = findOrMakeOrder(desk, type, question, apiKey, request);
  const { provider, quote } = order;
  if (type === 'buy') quote.paymentId ??= `payment-${quote.orderId}`;
  if (!provider.needsLogin || desk.loggedIn.has(`${order.apiKey} ${provider.name}`))
    return confirm[type](desk, order, request);
  order.status = 'LOGIN_REQUEST';
  return askOnPage(desk, order, request);
}

export function confirmApproval({ chains, lies }: Desk, { trade }: Question) {
  if (!trade) throw new Error('There is no trade');
  const swap = toSwap(trade, String(trade.refundAddress ?? trade.fromAddress));
  const { isAllowed, preapprovedStringAmount } = describeSwap(chains, swap);
  const isSigned = providers.find(({ name }) => name === trade.exchange)?.isSigned;
  const quote = { ...trade, preapprovedStringAmount };
  const hash = trade.approvalSendTxHash;
  if (!hash)
    return {
      ...quote,
      status: 'APPROVAL_REQ',
      dexTx: writeApproval(swap, String(trade.approvalType), lies.allowance),
    };
  const entry = chains.evm('eth').ledger.entries.get(String(hash));
  if (!entry?.outcome) return { ...quote, status: 'APPROVAL_PENDING' };
  return { ...quote, status: !isAllowed ? 'APPROVAL_REQ' : isSigned ? 'SIGN_DATA' : 'CONFIRM' };
}

export function takeSignature(desk: Desk, order: Order, { signature }: Question) {
  const { data } = order.quote.signData as { data: ReturnType<typeof writeOrder> };
  order.payoutTxid ??= settleOrder(desk.chains, data, String(signature));
  order.status = 'CONVERTING';
  return describeOrder(desk, order);
}

/** The user has done what the provider's page was opened for, and goes back to the app by this link. */
export function finishAtProvider({ chains, loggedIn }: Desk, order: Order): string {
  const { status, type, apiKey, provider, returnUrl } = order;
  if (status === 'LOGIN_REQUEST') loggedIn.add(`${apiKey} ${provider.name}`);
  else if (type === 'sell') awaitCoins(chains, order);
  else if (type === 'buy') {
    order.status = 'APPROVAL_PENDING';
    if (!order.isHeld) payUser(chains, order);
  }
  return returnUrl;
}
