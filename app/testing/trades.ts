// A user who trades, with providers that err, change their mind, and answer late or never.
import type {
  BuyQuote,
  ExchangeQuote,
  SellQuote,
  TradeType,
  TradingSellTrade,
  TradingTrade,
} from '@velto-common/trading';
import { getCryptoId } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { createTokenSwaps, type Swap } from './tokenSwaps';
import { findDeniedPayments } from './tradeDenials';
import type { Failure, Order, User } from './user';
import type { World } from './world';

/** So much is within the limits of most providers. */
const AMOUNTS: Record<string, number> = {
  btc: 0.001,
  eth: 0.02,
  trx: 200,
  xrp: 40,
  xlm: 400,
  sol: 0.3,
  ada: 70,
};

/** Of the answer to an order, or of what is said about it. */
const TROUBLES = {
  none: 8,
  /** The provider has the order, and the app no answer. */
  unanswered: 1,
  unheard: 1,
  /** The tag comes only when the app asks how the order stands. */
  lateTag: 2,
  /** Good for a moment only. */
  short: 1,
  otherAmount: 1,
  otherCoin: 1,
};
const troubles = Object.entries(TROUBLES).flatMap(([one, count]) => Array<string>(count).fill(one));

export const isKnownToEnd = (status = '') =>
  ['SUCCESS', 'ERROR', 'BLOCKED', 'CANCELLED', 'REFUNDED'].includes(status);

export type TradePayment = {
  orderId: string;
  txid: string;
  /** By then the app knew that the order was over. */
  isLate: boolean;
};

const tellFailure = (payload: unknown): Failure => {
  const { type, message } =
    typeof payload === 'string' ? { type: payload } : ((payload ?? {}) as Record<string, string>);
  return { error: type, message: message ?? type } as Failure;
};

/** Where the provider wants something done: the user does it there. */
const visit = (page: string) =>
  fetch(`${page.replace('localhost', '127.0.0.1')}/done`, { method: 'POST', redirect: 'manual' });

type Confirmed = { payload?: unknown; meta: { requestStatus: string } };
type IsWanted = (offer: ExchangeQuote) => boolean;

const DETAILS = { returnUrl: 'korvelvelto://trading', triggerAnalyticsTradeConfirmation: () => {} };

export function createTrader(getWorld: () => World, user: User, say: (line: string) => void) {
  const payments: TradePayment[] = [];

  const findOrder = (orderId: string): TradingTrade | undefined => {
    const { app } = getWorld();
    return app.selectTradingTradeByOrderId(app.getState(), orderId);
  };

  function befall(type: TradeType, trouble: string): void {
    const { trading } = getWorld();
    const path = `${type}/trade`;
    if (trouble === 'unanswered') trading.will(path, 'vanish', 1);
    if (trouble === 'unheard') trading.will(path, 'err', 1);
    if (trouble === 'lateTag')
      trading.will(path, ({ destinationTag: _, ...answer }: Record<string, unknown>) => answer, 1);
    if (trouble === 'short') trading.world.ordersLast = 2;
    if (trouble === 'otherAmount') trading.lies.amount = true;
    if (trouble === 'otherCoin') trading.lies.coin = true;
  }

  async function watch(orderId: string): Promise<void> {
    const { app } = getWorld();
    const trade = findOrder(orderId);
    if (!trade) return;
    const account = app.selectAccounts(app.getState()).find(({ key }) => key === trade.accountKey);
    await app.dispatch(app.tradingThunks.watchTradeThunk({ account, trade, refreshCount: 1 }));
  }

  /** The order in front, composed: it is signed and sent as the review does it. */
  async function prepareOrder(
    tradeType: 'sell' | 'exchange',
    symbol: NetworkSymbol,
    id: string,
    /** An allowance pays nothing. */
    isPaid = true,
  ) {
    const { app, account: find } = getWorld();
    const feeInfo = await user.readFees(symbol);
    const selectedAccount = find(symbol);
    const isSlip24Active = false;
    await app
      .dispatch(
        app.composeTradingTransactionThunk({
          tradeType,
          account: selectedAccount,
          network: app.getNetwork(symbol),
          feeInfo,
          isSlip24Active,
        }),
      )
      .unwrap();

    let agree = (_: boolean) => {};
    let outcome: Promise<Failure | undefined> | undefined;
    const sign = () =>
      new Promise<Failure | undefined>((resolve) => {
        const what = app.selectSigning(app.getState())?.what;
        if (what?.kind !== 'transaction') return resolve({ message: 'Nothing was composed' });
        const signed = app.dispatch(
          app.signAndPushTradingTransactionThunk({
            formState: what.form,
            precomposedTransaction: what.transaction,
            selectedAccount,
            waitForPushApprovalPromise: () =>
              new Promise((consent) => {
                agree = consent;
                resolve(undefined);
              }),
          }),
        );
        outcome = signed.then((done) =>
          done.meta.requestStatus === 'rejected' ? tellFailure(done.payload) : undefined,
        );
        outcome.then((failure) => {
          const isRefused = failure?.error === ('sign-cancelled' as never);
          resolve(isRefused ? { ...failure, errorCode: 'Method_Cancel' } : failure);
        });
      });

    /** Some think for a while, and a few leave it then. */
    const send = async () => {
      const random = user.getRandom();
      if (random.chance(0.1)) {
        end(id);
        if (random.chance(0.5)) await watch(id);
      }
      const order = findOrder(id);
      const isLate = !!order && app.isOrderOver(order);
      const { tx = '' } = app.selectSigning(app.getState())?.signed ?? {};
      const { txid } = (await app.readSignedTransaction(app.asCoinSymbol(symbol), tx)) ?? {};
      if (txid && isPaid) payments.push({ orderId: id, txid, isLate });
      agree(!random.chance(0.05));
      const failure = await outcome;
      const isKept = !app.selectIsSigningHandedOver(app.getState());
      return failure && { ...failure, isKept };
    };
    return { sign, send } satisfies Order;
  }

  /** Nothing moves such an order on any more. */
  function end(orderId: string): void {
    const order = getWorld().trading.orders.get(orderId);
    // What a contract swaps, nobody else can end.
    if (!order || order.provider.isDex || isKnownToEnd(order.status)) return;
    say(`  the provider ends ${orderId}`);
    Object.assign(order, { status: order.type === 'sell' ? 'CANCELLED' : 'ERROR', isHeld: true });
  }

  /** Has an order made, with whatever goes wrong at the provider's, and composes what it is paid with. */
  const withTrouble =
    (type: TradeType, prepare: () => Promise<Order>, trouble?: string) => async () => {
      const { trading } = getWorld();
      const chosen = trouble ?? user.getRandom().pick(troubles);
      if (chosen !== 'none') say(`  at the provider's: ${chosen}`);
      befall(type, chosen);
      try {
        return await prepare();
      } finally {
        trading.willBehave();
        trading.world.ordersLast = 900;
      }
    };

  /** Presses again where the service was silent, and does at the provider's what is to be done there. */
  async function insist(confirm: (open: (page: string) => void) => Promise<Confirmed>) {
    for (let left = 3; left; left--) {
      let page = '';
      const { payload, meta } = await confirm((opened) => {
        page = opened;
      });
      if (page) await visit(page);
      else if (payload && meta.requestStatus === 'fulfilled') return;
      else if (!JSON.stringify(payload ?? '').includes('service'))
        throw new Error(JSON.stringify(payload ?? 'nothing came of it'));
    }
    throw new Error('the provider takes no order');
  }

  async function chooseOffer({ from, to, receive, amount, token }: Swap, isWanted: IsWanted) {
    const { app, account: find } = getWorld();
    const { dispatch } = app;
    const [account, receiver] = [find(from), find(to)];
    await dispatch(app.loadTradingCatalogueThunk());
    dispatch(app.tradingExchangeActions.selectSendAccount(account.key));
    dispatch(app.chooseReceiveAccountThunk({ accountKey: receiver.key, type: 'exchange' }));
    const send = getCryptoId(from, token);
    const fromAddress = account.descriptor;
    const request = { send, receive, sendStringAmount: amount, fromAddress };
    const quotes = await dispatch(app.exchangeThunks.requestQuotesThunk(request as never)).unwrap();
    const offers = (quotes as ExchangeQuote[]).filter((one) => !one.error && isWanted(one));
    if (!offers.length) throw new Error('nobody offers it');
    dispatch(app.tradingExchangeActions.openPreview(user.getRandom().pick(offers)));
  }

  const getReceiver = () => {
    const { app } = getWorld();
    const chosen = app.selectExchangeSelectedReceiveAccount(app.getState());
    return chosen?.address?.address ?? chosen?.account.descriptor ?? '';
  };
  const getOffer = (): ExchangeQuote => {
    const { app } = getWorld();
    const quote = app.selectTradingExchangeSelectedQuote(app.getState());
    if (!quote) throw new Error('nothing is chosen');
    return quote;
  };

  /** The offer in front becomes an order. */
  const orderSwap = ({ from }: Swap) =>
    insist((open) => {
      const { app, account } = getWorld();
      return app.dispatch(
        app.exchangeThunks.confirmTradeThunk({
          ...DETAILS,
          account: account(from),
          trade: getOffer(),
          receiveAddress: getReceiver(),
          approvalFlow: false,
          processResponseData: ({ tradeForm }) => open(tradeForm?.form.formAction ?? ''),
        }),
      );
    });

  const prepareSwap = (swap: Swap) =>
    withTrouble('exchange', async () => {
      await chooseOffer(swap, ({ isDex }) => !isDex);
      await orderSwap(swap);
      const { orderId, destinationTag } = getOffer();
      if (!destinationTag) await watch(orderId);
      return prepareOrder('exchange', swap.from, orderId);
    });

  const prepareSale = (symbol: NetworkSymbol, amount: string) =>
    withTrouble('sell', async () => {
      const { app, account: find } = getWorld();
      const { dispatch } = app;
      await dispatch(app.loadTradingCatalogueThunk());
      dispatch(app.tradingSellActions.selectSendAccount(find(symbol).key));
      const quotes = await dispatch(
        app.sellThunks.requestQuotesThunk({
          cryptoCurrency: getCryptoId(symbol) ?? '',
          fiatCurrency: 'eur',
          amountInCrypto: true,
          cryptoStringAmount: amount,
        }),
      ).unwrap();
      const offers = (quotes as SellQuote[]).filter(({ error }) => !error);
      if (!offers.length) throw new Error('nobody buys it');
      const offer = user.getRandom().pick(offers);
      dispatch(app.tradingSellActions.openPreview(offer));
      const { orderId } = offer;
      const bankAccount = offer.bankAccounts?.find(({ verified }) => verified);
      await insist(async (open) => {
        const confirmed = await dispatch(
          app.sellThunks.confirmTradeThunk({
            ...DETAILS,
            account: find(symbol),
            bankAccount,
            processResponseData: ({ tradeForm }) => open(tradeForm?.form.formAction ?? ''),
          }),
        );
        // Saved before the provider's page, an order isn't made again after it.
        return findOrder(orderId) ? { ...confirmed, payload: 'made' } : confirmed;
      });
      return payForSale(symbol, orderId);
    });

  /** Providers tell where the coins go once they want them. */
  async function payForSale(symbol: NetworkSymbol, orderId: string): Promise<Order> {
    for (let left = 2; left; left--) {
      await watch(orderId);
      const order = findOrder(orderId);
      if (order?.data.status === 'SUBMITTED' && order.data.tradeForm)
        await visit(order.data.tradeForm.form.formAction);
    }
    return prepareOrder('sell', symbol, orderId);
  }

  const common = { chooseOffer, orderSwap, getOffer, getReceiver, prepareOrder };
  const swapTokens = createTokenSwaps({ getWorld, user, say, ...common });

  return {
    payments,
    swapTokens,
    async swap(symbol: NetworkSymbol) {
      const { app, account } = getWorld();
      const others = app
        .selectAccounts(app.getState())
        .filter((one) => one.symbol !== symbol && one.accountType === 'normal' && one.index === 0);
      const amount = user.vary(AMOUNTS[symbol] ?? 0);
      const to = others.length ? user.getRandom().pick(others).symbol : symbol;
      const token = account(to).tokens?.find(({ symbol: one = '' }) => /^usd/i.test(one));
      if (!others.length && !token) return;
      const receive = getCryptoId(to, others.length ? undefined : token?.contract);
      if (!receive) return;
      const name = `swap ${amount} for ${others.length ? to : token?.symbol}`;
      await user.want(symbol, name, [], prepareSwap({ from: symbol, to, receive, amount }));
    },
    async sell(symbol: NetworkSymbol) {
      const amount = user.vary(AMOUNTS[symbol] ?? 0);
      await user.want(symbol, `sell ${amount}`, [], prepareSale(symbol, amount));
    },
    /** Back from a provider's page, or after the app has ended: the trade's own screen leads on. */
    async goOnSelling() {
      const { app } = getWorld();
      const open = app.selectDeviceTradingTrades(app.getState()).flatMap((trade) => {
        const isPayable =
          trade.tradeType === 'sell' &&
          trade.data.status === 'SEND_CRYPTO' &&
          !app.isOrderOver(trade) &&
          app.selectIsNothingSent(app.getState(), trade);
        return isPayable ? [trade as TradingSellTrade] : [];
      });
      if (!open.length) return;
      const { data, accountKey } = user.getRandom().pick(open);
      const account = app.selectAccountByKey(app.getState(), accountKey);
      if (!account) return;
      const { orderId } = data;
      await user.want(account.symbol, `pay for the sale ${orderId}`, [], async () => {
        const { dispatch, selectAccountDevice, getState } = getWorld().app;
        const device = selectAccountDevice(getState(), account);
        if (device) await dispatch(getWorld().app.selectDeviceThunk({ device }));
        dispatch(app.tradingSellActions.selectSendAccount(accountKey));
        dispatch(app.tradingSellActions.openPreview(data));
        return prepareOrder('sell', account.symbol, orderId);
      });
    },
    /** With money that no chain knows. Some leave the provider's page without paying. */
    async buy(symbol: NetworkSymbol) {
      const { app, trading, account: find, plugIn } = getWorld();
      const { dispatch, getState } = app;
      const random = user.getRandom();
      if (random.chance(0.9)) await plugIn();
      await dispatch(app.loadTradingCatalogueThunk());
      const { key: accountKey } = find(symbol);
      await dispatch(app.chooseReceiveAccountThunk({ accountKey, type: 'buy' }));
      const quotes = await dispatch(
        app.buyThunks.requestQuotesThunk({
          receiveCurrency: getCryptoId(symbol) ?? '',
          fiatCurrency: 'eur',
          wantCrypto: false,
          fiatStringAmount: String(60 + random.int(100)),
        } as never),
      ).unwrap();
      const offers = (quotes as BuyQuote[]).filter(({ error }) => !error);
      if (!offers.length) return;
      const offer = random.pick(offers);
      dispatch(app.tradingBuyActions.openPreview(offer));
      const trouble = random.pick(troubles);
      say(`buy ${offer.receiveStringAmount} (${symbol}) from ${offer.exchange}: ${trouble}`);
      befall('buy', trouble);
      for (let left = 3; left; left--) {
        const receiver = app.selectBuySelectedReceiveAccount(getState());
        const own = receiver && (await dispatch(app.getOwnAddressThunk(receiver)));
        if (!receiver || !own || own.meta.requestStatus === 'rejected') break;
        let page = '';
        const { payload: order } = await dispatch(
          app.buyThunks.confirmTradeThunk({
            ...DETAILS,
            address: own.payload as string,
            account: receiver.account,
            processResponseData: ({ tradeForm }) => {
              page = tradeForm?.form.formAction ?? '';
            },
          }),
        );
        if (page && random.chance(0.8)) await visit(page);
        if (order && !app.isLoginAsked(order as BuyQuote)) break;
      }
      trading.willBehave();
      trading.world.ordersLast = 900;
    },
    /** The app asks how all trades stand. */
    async look() {
      user.surprises.push(...(await findDeniedPayments(getWorld(), payments)));
      const { app, trading } = getWorld();
      const random = user.getRandom();
      const { tradesToWatch } = app.selectTradesToWatchByAccount(app.getState());
      if (!tradesToWatch.length) return;
      const news = random.pick(['fine', 'fine', 'err', 'NEW_WORD', 'CONVERTING', 'otherAddress']);
      say(`look at ${tradesToWatch.length} trades: ${news}`);
      for (const { tradeType, data } of tradesToWatch) {
        const path = `${tradeType}/watch`;
        if (news === 'err') trading.will(path, 'err', 1);
        else if (news === 'otherAddress')
          trading.will(
            path,
            (answer: object) => ({
              ...answer,
              destinationAddress: '0x52908400098527886E0F7030069857D2E4169EE7',
              destinationTag: '666',
            }),
            1,
          );
        else if (news !== 'fine')
          trading.will(path, (answer: object) => ({ ...answer, status: news }), 1);
        await watch(data.orderId);
      }
      trading.willBehave();
    },
    /** A provider does something with an order of its own accord. */
    meddle() {
      const random = user.getRandom();
      const open = [...getWorld().trading.orders.values()].filter(
        ({ status, provider }) => !provider.isDex && !isKnownToEnd(status),
      );
      if (!open.length) return;
      const order = random.pick(open);
      const { orderId } = order.quote;
      const deed = random.pick(['end', 'wait', 'payLess']);
      if (deed === 'end') return end(orderId);
      say(`the provider of ${orderId}: ${deed}`);
      if (deed === 'wait') Object.assign(order, { status: 'KYC', isHeld: true });
      else
        order.quote.receiveStringAmount = (Number(order.quote.receiveStringAmount) * 0.9).toFixed(
          6,
        );
    },
  };
}
export type Trader = ReturnType<typeof createTrader>;
