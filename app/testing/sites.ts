// A user whom sites ask for payments and signatures. Sites ask twice, leave, and sleep through the answer.
import { BigNumber, resolveAfter } from '@korvel/utils';
import type { UnsettledSigning } from '@velto-common/send';
import type { NetworkSymbol } from '@velto-networks/core';
import { CHAINS } from '@velto-simulators/walletconnect';
import { until } from './clock';
import type { Try, User, Wish } from './user';
import { FAMILIES, type World } from './world';

type Site = Awaited<ReturnType<World['openSite']>>;
type Answer = { result?: unknown; error?: { code?: number; message: string } };
/** What a site has asked, and every answer that the app has given to it. */
export type Demand = {
  name: string;
  site: Site;
  /** What the site has heard. */
  heard?: Answer;
  /** A signature of something else, or of somebody else. */
  isWrong?: boolean;
  /** The site left before it could hear. */
  isLeft?: boolean;
  /** Of a payment: what was handed to a server for it. */
  txids: string[];
};

const NAMES = ['Tideswap', 'Foxbooks'];

/** What a site asks on each network; payments are told apart by their amounts. */
const ASKED: Partial<Record<NetworkSymbol, readonly string[]>> = {
  eth: ['pay', 'pay', 'pay', 'message', 'typedData', 'switchChain'],
  btc: ['pay', 'pay', 'pay', 'bitcoinMessage', 'bitcoinAddresses'],
  sol: ['solanaPayment', 'solanaPayment', 'solanaSignature'],
  xlm: ['stellarPayment', 'stellarPayment', 'stellarSignature'],
  trx: ['tronSignature'],
};

/** What the popup wants an answer to. */
const READ = ['permissions', 'tx-simulation', 'send-transaction', 'error'];

const isPayment = (what: string) => /pay/i.test(what);

export function createVisitor(getWorld: () => World, user: User, say: (line: string) => void) {
  const sites: Site[] = [];
  /** What other apps have heard by their callbacks. */
  const called: { id: string; answer: { success?: boolean } }[] = [];
  /** Answers to links that never came, or came twice. */
  const lost: string[] = [];
  /** The popup has said so of the last payment. */
  let isUncertain = false;
  const demands: Demand[] = [];
  /** All answers that left the phone, by the number of the request. */
  const given = new Map<number, Set<string>>();

  const getPopup = () => {
    const { app } = getWorld();
    return app.selectConnectPopupCall(app.getState());
  };

  /** Notes what is answered. With `onCut` the phone ends the app before an answer leaves. */
  async function listen(onCut?: () => void) {
    const kit = await getWorld().app.getKit();
    kit.respondSessionRequest = (answer) => {
      if (onCut) {
        onCut();
        return new Promise(() => {});
      }
      const { id, ...response } = answer.response;
      given.set(id, (given.get(id) ?? new Set()).add(JSON.stringify(response)));
      return kit.engine.respondSessionRequest(answer);
    };
  }

  async function openSite(symbol: NetworkSymbol): Promise<Site | undefined> {
    const world = getWorld();
    const known = sites.filter((site) => site.getSession());
    const random = user.getRandom();
    if (known.length === NAMES.length || (known.length && random.chance(0.7)))
      return random.pick(known);
    await world.meetSites();
    const site = await world.openSite(NAMES[sites.length % NAMES.length] ?? '');
    sites.push(site);
    const { app } = world;
    const { uri, approved } = await site.connect();
    const fault = await app.dispatch(app.walletConnectPairThunk({ uri })).unwrap();
    const proposal = app.selectPendingProposal(app.getState());
    if (fault || !proposal) {
      say(`a site can't be connected: ${fault}`);
      return undefined;
    }
    const { eventId } = proposal;
    const selectedDefaultAccount = world.account(symbol);
    const approval = { eventId, selectedDefaultAccount };
    const isDone = await app.dispatch(app.walletConnectApproveProposalThunk(approval)).unwrap();
    app.dispatch(app.walletConnectActions.clearSessionProposal());
    say(`a site is ${isDone ? '' : 'not '}connected`);
    if (!isDone) return undefined;
    await approved;
    return site;
  }

  /** Picks the fee of a payment that a site has filled in, as the popup does it. */
  async function choosePayment(): Promise<void> {
    const { app } = getWorld();
    const call = app.selectConnectPopupCallWithState(app.getState(), 'send-transaction');
    if (!call) return;
    const { form, symbol } = call;
    const own = app.selectAccountByKey(app.getState(), call.accountKey);
    const account = own ?? getWorld().account(symbol);
    const feeInfo = await user.readFees(account.symbol);
    const composeContext = { account, network: app.getNetwork(account.symbol), feeInfo };
    const { normal: transaction } = await app
      .dispatch(app.composeSendFormTransactionFeeLevelsThunk({ formState: form, composeContext }))
      .unwrap();
    if (transaction?.type !== 'final') throw new Error(JSON.stringify(transaction));
    const chosen = { accountKey: account.key, form, transaction };
    app.dispatch(app.connectPopupActions.choosePayment(chosen));
  }

  type Reader = {
    isOver: () => boolean;
    isWilling: boolean;
    /** Once the user sees what is wanted. */
    onReview?: () => unknown;
  };

  /** The user reads whatever the popup shows, until the site has its answer. */
  async function attend({ isOver, isWilling, onReview }: Reader): Promise<void> {
    let hasSeen = false;
    const isShown = () => READ.includes(getPopup()?.state ?? '');
    while (true) {
      await until(() => isOver() || isShown(), 'a site is answered or asks');
      const { app, plugIn } = getWorld();
      const { connectPopupActions: actions } = app;
      const popup = getPopup();
      if (!popup || !isShown()) return;
      if (popup.state === 'error') {
        say(`  the popup says: ${popup.error.code}`);
        isUncertain ||= popup.error.code === 'Backend_PushUncertain';
        if (app.isDeviceReconnectError(popup.error.code) && user.getRandom().chance(0.5))
          await plugIn();
        else app.dispatch(actions.clearCall());
      } else if (!isWilling || popup.isRepeated) {
        if (popup.isRepeated) say('  the popup tells that it is paid already');
        app.dispatch(actions.rejectPermissions({ code: 'Method_Cancel', message: '' }));
      } else {
        if (popup.state !== 'permissions' && !hasSeen) {
          hasSeen = true;
          await onReview?.();
        }
        if (getPopup() !== popup) continue;
        if (popup.state === 'send-transaction') await choosePayment();
        app.dispatch(actions.approvePermissions());
      }
      await until(() => getPopup() !== popup, 'the popup takes an answer');
    }
  }

  function write(site: Site, symbol: NetworkSymbol, what: string, amount: string) {
    const { friend = '' } = FAMILIES[symbol] ?? {};
    if (what !== 'pay') return site.requests[what]?.();
    if (symbol === 'btc') {
      const [account] = site.listAccounts(CHAINS.bitcoin);
      const params = { account, recipientAddress: friend, amount: toUnits(amount, 8).toFixed() };
      return { chain: CHAINS.bitcoin, method: 'sendTransfer', params };
    }
    const [from] = site.listAccounts(CHAINS.ethereum);
    const value = `0x${toUnits(amount, 18).toString(16)}`;
    const params = [{ from, to: friend, value }];
    return { chain: CHAINS.ethereum, method: 'eth_sendTransaction', params };
  }
  const toUnits = (amount: string, decimals: number) => new BigNumber(amount).shiftedBy(decimals);

  const findHandedOver = () =>
    getWorld().app.actions.flatMap((action) =>
      action.type.endsWith('/signing-handed-over')
        ? [(action as unknown as { payload: UnsettledSigning }).payload]
        : [],
    );

  /** What is handed to servers from now on, with what the device has shown. */
  function followSigning(wish: Wish): () => Try[] {
    const { device } = getWorld();
    const before = device.shown.length;
    const known = new Set(findHandedOver().map(({ signed }) => signed.txid));
    const made = new Map<string, Try>();
    return () => {
      const screens = device.shown.slice(before).flatMap(({ lines = [] }) => lines);
      const shown = screens.map(({ text }) => text.replaceAll(/\s/g, '')).join(' ');
      for (const { signed } of findHandedOver()) {
        const { tx, txid } = signed;
        if (!known.has(txid) && !made.has(txid))
          made.set(txid, user.keep({ wish, tx, txid, shown }));
      }
      return [...made.values()];
    };
  }

  type Request = Parameters<Site['send']>[0] & { check?: (result: never) => boolean };
  /** One question of a site, from the press at the site to what it hears. */
  async function ask(site: Site, request: Request, wish: Wish, fate: string): Promise<void> {
    const world = getWorld();
    const random = user.getRandom();
    const { name, symbol } = wish;
    const isWilling = fate !== 'refused' && random.chance(0.9);
    const isCut = random.chance(0.2);
    const habit = random.pick([...Array(7).fill('waits'), 'leaves', 'sleeps', 'meets a new app']);
    const demand: Demand = { name, site, txids: [] };
    demands.push(demand);
    isUncertain = false;
    let hasEnded = false;
    const end = () => {
      hasEnded = true;
    };
    await listen(isCut ? end : undefined);
    const collect = followSigning(wish);
    if (fate === 'unplugged' && world.device.isPluggedIn)
      world.device.willUnplugAfter(random.int(3000));
    void site.send(request).then(
      (result) => {
        demand.heard = { result };
        demand.isWrong = !isPayment(name) && request.check?.(result as never) === false;
      },
      (error) => {
        demand.heard = { error };
      },
    );
    const answers = given.size;
    const isOver = () =>
      !!demand.heard || !!demand.isLeft || (habit === 'sleeps' && given.size > answers);
    const onReview = async () => {
      if (habit === 'sleeps') await site.sleep();
      if (habit === 'leaves') {
        say('  the site leaves');
        demand.isLeft = true;
        await site.disconnect();
        await resolveAfter(500);
      } else if (habit === 'meets a new app') {
        say('  the app ends, and starts anew');
        await world.restart('most');
        await listen(isCut ? end : undefined);
        await until(() => isOver() || getPopup(), 'the site asks again');
      }
      user.befall(symbol, fate);
    };
    await attend({ isOver: () => isOver() || hasEnded, isWilling, onReview });
    world.serverOf(symbol).willBehave();
    if (fate === 'unplugged') await world.unplug();

    if (hasEnded) {
      say('  the app ends before it answers');
      await world.restart(collect().length ? 'handover' : 'most');
      await listen();
      await attend({ isOver, isWilling });
    }
    const made = collect();
    demand.txids.push(...made.map(({ txid }) => txid));
    if (habit === 'sleeps') {
      say('  the site wakes up');
      await site.wakeUp();
      await until(() => demand.heard, 'a site that slept has its answer');
    }
    const { result, error } = demand.heard ?? {};
    for (const one of made)
      if (demand.heard) one.told = error ? 'failed' : isUncertain ? 'uncertain' : 'made';
    const text = error ? `${error.code} ${error.message}` : JSON.stringify(result)?.slice(0, 80);
    say(`  the site hears: ${text}`);
  }

  /** The site was given the account of a network that the user has switched off since. */
  async function askForGone(site: Site, request: Request, wish: Wish): Promise<void> {
    const { symbol } = wish;
    const show = (shouldBeVisible: boolean) => {
      const { app } = getWorld();
      return app.dispatch(app.changeCoinVisibilityThunk({ symbol, shouldBeVisible })).unwrap();
    };
    const isBack = () => getWorld().findAccount(symbol);
    const hasFailed = () => {
      const { app } = getWorld();
      return app.selectDiscoveryForSelectedDevice(app.getState())?.status === 'failed';
    };
    say(`  ${symbol} is switched off`);
    await show(false);
    await ask(site, request, wish, 'fine');
    await getWorld().plugIn();
    await getWorld().selectDevice();
    await show(true);
    // The search asks for the PIN, and may get a no that the user had in store: then it begins anew.
    await until(() => isBack() || hasFailed(), 'a network is searched');
    const { app } = getWorld();
    const device = app.selectSelectedDevice(app.getState());
    if (!isBack() && device)
      await app.dispatch(app.startDiscoveryThunk({ device, trigger: 'coin-toggle' }));
    await until(isBack, 'the account of a network is back');
    // A phone that ends the app within the next second would switch it off again.
    await getWorld().app.persistor.flush();
  }

  /** The app hands its answer to the link's callback, as soon as it is in front. */
  async function handBack(): Promise<void> {
    const { app } = getWorld();
    for (;;) {
      const callback = app.selectPendingCallback(app.getState());
      if (!callback) return;
      const { searchParams } = new URL(callback.callbackUrl);
      const answer = JSON.parse(searchParams.get('response') ?? '{}');
      called.push({ id: searchParams.get('id') ?? '', answer });
      app.dispatch(app.connectPopupActions.callbackOpened(callback));
    }
  }

  /** Presses a link of another app, and reads what comes of it. */
  async function press(url: string, wish: Wish, fate: string, isStarting = false): Promise<void> {
    const world = getWorld();
    const { app } = world;
    const { befall, getRandom } = user;
    const isWilling = fate !== 'refused' && getRandom().chance(0.9);
    const isTwice = getRandom().chance(0.2);
    const isCut = getRandom().chance(0.2);
    const before = called.length;
    let isDone = false;
    isUncertain = false;
    const collect = followSigning(wish);
    const answering = app.dispatch(app.connectPopupDeeplinkThunk({ url, isStarting }));
    if (isTwice) void app.dispatch(app.connectPopupDeeplinkThunk({ url }));
    void answering.then(() => {
      isDone = true;
    });
    await attend({ isOver: () => isDone, isWilling, onReview: () => befall(wish.symbol, fate) });
    world.serverOf(wish.symbol).willBehave();
    const made = collect();
    if (isCut && made.length && !isStarting) {
      say('  the app ends before it answers, and the phone starts it with the link');
      await world.restart('handover');
      return press(url, wish, 'fine', true);
    }
    await handBack();
    const answers = called.slice(before);
    if (answers.length !== 1) lost.push(`${wish.name} was called back ${answers.length} times`);
    const isAnswered = answers[0]?.answer.success;
    for (const one of made) one.told = isAnswered ? 'made' : isUncertain ? 'uncertain' : 'failed';
    say(`  the other app hears: ${JSON.stringify(answers[0]?.answer).slice(0, 100)}`);
  }

  return {
    demands,
    given,
    lost,
    /** Another app asks by a link for a payment, or for a signature. */
    async followLink(symbol: NetworkSymbol) {
      if (symbol !== 'btc' && symbol !== 'eth') return;
      const { foreignApp, plugIn, selectDevice } = getWorld();
      const { friend = '', amount = 0 } = FAMILIES[symbol] ?? {};
      const value = user.vary(amount);
      const isPaid = symbol === 'btc';
      const outputs = [{ address: friend, amount: toUnits(value, 8).toFixed() }];
      const params = { coin: 'btc', push: true, outputs };
      const url = isPaid
        ? foreignApp.link({ method: 'sendTransaction', params })
        : foreignApp.write('message');
      const name = `${isPaid ? `pay ${value}` : 'sign a message'} by a link (${symbol})`;
      const wish = user.agree({ symbol, name, facts: isPaid ? [friend, value] : [] });
      const fate = isPaid ? user.pickFate() : 'fine';
      say(`${name}: ${fate}`);
      if (user.getRandom().chance(0.9)) await plugIn();
      await selectDevice();
      await press(url, wish, fate);
      if (!user.getRandom().chance(0.2)) return;
      say('  the user presses the same link again');
      await press(url, wish, 'fine');
    },
    async serve(symbol: NetworkSymbol) {
      const asked = ASKED[symbol];
      const site = asked && (await openSite(symbol));
      if (!site) return;
      const random = user.getRandom();
      const what = random.pick(asked);
      const { friend = '', amount = 0 } = FAMILIES[symbol] ?? {};
      const value = user.vary(amount);
      const request = write(site, symbol, what, value);
      if (!request) return;
      const world = getWorld();
      await world.selectDevice();
      const facts = what === 'pay' ? [friend, value] : [];
      const name = `${what}${what === 'pay' ? ` ${value}` : ''} for a site (${symbol})`;
      const wish = user.agree({ symbol, name, facts });
      const fate = isPayment(what) ? user.pickFate() : 'fine';
      say(`${name}: ${fate}`);
      if (random.chance(0.9)) await world.plugIn();
      if (random.chance(0.1)) return askForGone(site, request, wish);
      await ask(site, request, wish, fate);
      if (!site.getSession() || !random.chance(0.2)) return;
      say('  the site asks for the same again');
      await ask(site, request, wish, 'fine');
    },
  };
}
export type Visitor = ReturnType<typeof createVisitor>;
