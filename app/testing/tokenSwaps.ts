// Swaps on the chain itself: a contract takes tokens by allowance, or an exchange fills an order that was signed.
import type { ExchangeQuote, TradingApprovalType } from '@velto-common/trading';
import { getCryptoId } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import type { Order, User } from './user';
import type { World } from './world';

export type Swap = {
  from: NetworkSymbol;
  to: NetworkSymbol;
  /** The contract of what is given away; the coin itself without one. */
  token?: string;
  receive: string;
  amount: string;
};

/** What other trades do as well. */
type Tools = {
  getWorld: () => World;
  user: User;
  say: (line: string) => void;
  chooseOffer: (swap: Swap, isWanted: (offer: ExchangeQuote) => boolean) => Promise<void>;
  orderSwap: (swap: Swap) => Promise<void>;
  getOffer: () => ExchangeQuote;
  getReceiver: () => string;
  prepareOrder: (type: 'exchange', symbol: 'eth', id: string, isPaid?: boolean) => Promise<Order>;
};

const TOKENS = {
  USDT: '0xdAC17F958D2ee523a2206206994597C13D831ec7',
  USDC: '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
};
const DETAILS = {
  returnUrl: 'korvelvelto://trading',
  triggerAnalyticsTradeConfirmation: () => {},
  processResponseData: () => {},
};

export function createTokenSwaps(tools: Tools) {
  const { getWorld, user, say, chooseOffer, orderSwap, getOffer, getReceiver } = tools;
  const getApproval = () => getWorld().app.getApprovalStatus(getOffer());

  const prepareAllowance =
    (choose: () => Promise<void>, approvalType: TradingApprovalType) => async () => {
      const { app, account } = getWorld();
      await choose();
      if (!getApproval()?.startsWith('needs')) throw new Error('it is allowed already');
      const trade = { ...getOffer(), approvalType };
      app.dispatch(app.tradingExchangeActions.saveSelectedQuote(trade));
      const call = { ...DETAILS, trade, receiveAddress: getReceiver(), account: account('eth') };
      const quote = await app.dispatch(app.exchangeThunks.confirmApprovalThunk(call)).unwrap();
      if (!quote) throw new Error('the exchange asks for no allowance');
      const { key } = account('eth');
      const history = app.selectAccountTransactions(app.getState(), key);
      if (app.findPendingApprovalTxid(history, quote)) throw new Error('it waits for its block');
      app.dispatch(app.tradingExchangeActions.saveSelectedQuote(quote));
      return tools.prepareOrder('exchange', 'eth', quote.orderId, false);
    };

  /** Once it has left the phone, an order can be filled until it ends, whatever the exchange has said. */
  async function signOrder(): Promise<void> {
    const { app, account, trading, device, selectDevice, isConnected } = getWorld();
    const random = user.getRandom();
    const fate = random.pick(['fine', 'fine', 'vanish', 'err', 'refused']);
    await selectDevice();
    // The screens wait for the device first.
    if (!isConnected(device)) return say('  the device is not there');
    for (let left = 2; left; left--) {
      if (fate === 'vanish' || fate === 'err') trading.will('exchange/signed-data', fate, 1);
      if (fate === 'refused' && left === 2) device.willReject();
      const own = app.selectAccountDevice(app.getState(), account('eth'));
      if (!own) return;
      const call = { ...DETAILS, account: account('eth'), device: own };
      const { payload } = await app.dispatch(app.exchangeThunks.signDataAndConfirmThunk(call));
      const { type = 'handed in' } = (payload ?? {}) as { type?: string };
      say(`  the signed order, ${fate}: ${type}`);
      if (type !== 'push-transaction-uncertain' || random.chance(0.5)) break;
    }
    trading.willBehave();
    app.dispatch(app.dispose());
  }

  return async function swapTokens(): Promise<void> {
    const world = getWorld();
    const random = user.getRandom();
    const exchange = random.pick(['tideswap', 'tideswap', 'quillswap']);
    const name = random.pick(['USDT', 'USDC', 'ETH'] as const);
    const [token, bought] = name === 'ETH' ? [undefined, TOKENS.USDC] : [TOKENS[name], undefined];
    const amount = user.vary(token ? 5 : 0.02);
    const receive = getCryptoId('eth', bought) ?? '';
    const swap = { from: 'eth', to: 'eth', token, receive, amount } as const;
    const choose = () => chooseOffer(swap, (one) => one.exchange === exchange);
    if (random.chance(0.9)) await world.plugIn();

    for (let left = 2; left; left--) {
      const isThere = await choose().then(
        () => true,
        () => false,
      );
      const approval = isThere ? getApproval() : undefined;
      if (!approval?.startsWith('needs')) break;
      const type = approval === 'needs_revoke' ? 'ZERO' : random.pick(['MINIMAL', 'INFINITE']);
      const allow = prepareAllowance(choose, type as TradingApprovalType);
      await user.want('eth', `allow ${exchange} ${type} of ${amount} ${name}`, [], allow);
      if (random.chance(0.8)) world.chains.chain('eth').mine(2);
    }
    const order = async () => {
      await choose();
      if (getApproval()?.startsWith('needs')) throw new Error('it is not allowed yet');
      await orderSwap(swap);
    };
    if (exchange === 'quillswap') {
      say(`sign an order to swap ${amount} ${name}`);
      await order().then(signOrder, (error) => say(`  can't be ordered: ${error.message}`));
      return;
    }
    await user.want('eth', `swap ${amount} ${name} on the chain`, [], async () => {
      await order();
      return tools.prepareOrder('exchange', 'eth', getOffer().orderId);
    });
  };
}
