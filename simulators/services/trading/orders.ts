// Each time somebody asks about an order, the chains are looked at, and it moves on by itself.
import type { TradeType } from '@velto-common/trading';
import type { Chains } from '@velto-simulators/chains';
import { parseUnits } from 'viem';
import { findAsset, payOut } from './assets';
import { findOutcome } from './dex';
import type { Quote } from './offers';
import type { Provider } from './providers';
import { openPurse, type Purse } from './purses';

export type Order = {
  type: TradeType;
  provider: Provider;
  apiKey: string;
  returnUrl: string;
  quote: Quote;
  status: string;
  /** The provider has paid the user by this transaction. */
  payoutTxid?: string;
  purse?: Purse;
  /** The order's time counts from here: anew once the coins are asked for. */
  startedAt: number;
  /** An order whose status was set by hand moves no more by itself. */
  isHeld?: boolean;
};

const toUnits = (amount: unknown, decimals: number) => parseUnits(String(amount), decimals);

export function payUser(chains: Chains, order: Order): void {
  if (order.payoutTxid) return;
  const { quote, type } = order;
  const asset = findAsset(type === 'buy' ? quote.receiveCurrency : quote.receive);
  const amount = toUnits(quote.receiveStringAmount, asset.decimals);
  order.payoutTxid = payOut(chains, asset, String(quote.receiveAddress), amount);
  order.status = 'SUCCESS';
}

/** The provider wants the coins from now on, and says where. */
export function awaitCoins(chains: Chains, order: Order): void {
  const asset = findAsset(order.type === 'sell' ? order.quote.cryptoCurrency : order.quote.send);
  order.purse ??= openPurse(chains, asset, order.quote.orderId);
  const { address, tag } = order.purse;
  Object.assign(order.quote, { destinationAddress: address, ...(tag && { destinationTag: tag }) });
  order.status = order.type === 'sell' ? 'SEND_CRYPTO' : 'CONFIRM';
  order.startedAt = Date.now();
}

function countCoins(chains: Chains, order: Order, confirmations: number): void {
  const { quote, purse, type } = order;
  const asset = findAsset(type === 'sell' ? quote.cryptoCurrency : quote.send);
  const wanted = toUnits(
    type === 'sell' ? quote.cryptoStringAmount : quote.sendStringAmount,
    asset.decimals,
  );
  const received = purse?.read(confirmations) ?? 0n;
  if (!received) return;
  if (received !== wanted) {
    order.payoutTxid = payOut(chains, asset, String(quote.refundAddress), received);
    order.status = type === 'sell' ? 'REFUNDED' : 'ERROR';
  } else if (type === 'sell') order.status = 'PENDING';
  else order.status = 'CONVERTING';
}

/** A signed order pays the user as soon as a block has taken it in, if the chain allows it. */
function checkSettlement(chains: Chains, order: Order): void {
  const outcome = chains.evm('eth').ledger.entries.get(order.payoutTxid ?? '')?.outcome;
  if (outcome) order.status = outcome.status === 1 ? 'SUCCESS' : 'ERROR';
}

/** The order takes one step, if it is time for one. A provider believes in payments that lie so deep. */
export function moveOn(chains: Chains, order: Order, confirmations: number): void {
  if (order.isHeld) return;
  const { type, status, quote } = order;
  if (type === 'buy' && status === 'APPROVAL_PENDING') payUser(chains, order);
  else if (type === 'sell' && status === 'PENDING') order.status = 'SUCCESS';
  else if (type === 'exchange' && status === 'CONVERTING') {
    if (quote.isDex) checkSettlement(chains, order);
    else payUser(chains, order);
  } else if (order.purse && ['SEND_CRYPTO', 'CONFIRM', 'CONFIRMING'].includes(status))
    countCoins(chains, order, confirmations);
  // An order to be signed came with the call of its allowance.
  else if (
    status === 'CONFIRM' &&
    quote.isDex &&
    typeof (quote.dexTx as { data?: string })?.data === 'string'
  ) {
    const outcome = findOutcome(chains, (quote.dexTx as { data: string }).data, confirmations);
    // A call that failed never reaches the provider.
    if (outcome) order.status = 'SUCCESS';
  }
}
