// Another app, or a site over WalletConnect, wants a payment, a signed message or an address.
import { resolveAfter } from '@korvel/utils';
import type { Stage } from '@velto-simulators/stage';
import { CHAINS } from '@velto-simulators/walletconnect';
import { verifyMessage } from 'ethers';
import { parseUnits } from 'viem';
import type { Random } from '../testing/random';
import { type DeviceScreen, Goal, type Place } from './goal';
import type { Hands } from './hands';
import { COINS, type Coin, countPayments, judge } from './sending';

/** Runs in the page. */
declare const veltoServices: {
  /**
   * The part of the app's state that tells whether it still holds a session.
   */
  store: { getState: () => { walletConnect: { sessions: { topic: string }[] } } };
};

/**
 * With an error it was refused. Without one it counts as made, and isWrong tells that its content
 * doesn't fit what was asked.
 */
type Answer = { error?: string; isWrong?: boolean };
type Asker = {
  name: string;
  /** The user presses a button there, perhaps once more if nothing comes of it. */
  press: (hands: Hands) => void;
  /** Whatever has been answered so far. */
  listen: () => readonly Answer[];
  /** No answer can come any more, or has to. */
  isGone: () => boolean;
  /** The app ended before it had answered. */
  isLost?: () => boolean;
};
/**
 * With a coin it is a payment, with a message a signature, and with neither an address. The amount
 * is always there, but matters for payments alone.
 */
type Wanted = { title: string; message?: string; coin?: Coin; amount: string };

/**
 * These are the very objects of the list, as later checks compare by identity.
 */
const [BITCOIN, ETHER] = COINS as [Coin, Coin];
/** Milliseconds until somebody presses a button again that has led to nothing. */
const PATIENCE = 12_000;

/**
 * Four of six wishes are payments.
 */
function choose(random: Random): Wanted {
  const what = random.pick(['pay', 'pay', 'pay', 'pay', 'message', 'address']);
  // Drawn before the kinds part, though just a payment uses it.
  const amount = `0.00${11 + random.int(80)}${1 + random.int(9)}`;
  if (what === 'address') return { title: 'an address', amount };
  if (what === 'message') {
    // The number tells this message from others, on the phone as well as on the device.
    const message = `Sign in with number ${1000 + random.int(9000)}`;
    return { title: message, message, amount };
  }
  const coin = random.pick([BITCOIN, ETHER]);
  return { title: `${amount} ${coin.unit}`, coin, amount };
}

/** The app can end before it has answered: then nobody does. */
function createLinkingApp({ foreignApp, links }: Stage, { coin, amount, message }: Wanted): Asker {
  // Ether is left to sites, so a coin here is bitcoin, with 8 decimals: 0.00345 is asked for as
  // 345000.
  const outputs = [{ address: coin?.friend, amount: String(parseUnits(amount, 8)) }];
  const getUrl = () => {
    if (coin)
      return foreignApp.link({
        method: 'sendTransaction',
        params: { coin: 'btc', push: true, outputs },
      });
    if (!message) return foreignApp.write('address');
    const params = { path: "m/44'/60'/0'/0/0", message };
    return foreignApp.link({ method: 'ethereumSignMessage', params });
  };
  // Written once, so that its id stays the same however often the link is tried. By that id the
  // answer is found among those to other links, such as the ones a mishap opens.
  const url = getUrl();
  const callback = new URL(new URL(url).searchParams.get('callback') ?? '');
  const id = callback.searchParams.get('id');
  let isOpened = false;
  let isLost = false;
  return {
    name: 'another app',
    // If the link can't be opened yet, the next press tries again. Once it is open, a page that
    // loads anew means that the app has lost the request.
    press({ page, say }) {
      if (isOpened) return;
      isOpened = links.open(url);
      if (!isOpened) return;
      say('the link of another app is pressed');
      page.once('domcontentloaded', () => {
        isLost = true;
      });
    },
    // An answer is wrong if isRight is false. If it is undefined, nothing is held against it.
    listen: () =>
      foreignApp.answers
        .filter((one) => one.id === id)
        .map(({ answer, isRight }) => ({ error: answer.error?.code, isWrong: isRight === false })),
    // A link that was never opened needs no answer either.
    isGone: () => !isOpened || isLost,
    isLost: () => isLost,
  };
}

/** What a site asks for, and whether an answer to it is right. */
function writeRequest({ site, chains }: Stage, { coin, amount, message }: Wanted) {
  // The request is for the first account of each chain that the session has.
  const [from = ''] = site.listAccounts(CHAINS.ethereum);
  const [account = ''] = site.listAccounts(CHAINS.bitcoin);
  if (message) {
    // The message goes as hex, before the address that has to sign it.
    const params = [`0x${Buffer.from(message).toString('hex')}`, from];
    // The address is worked out from the signature and compared letter by letter, capitals
    // included.
    const check = (signature: string) => verifyMessage(message, signature) === from;
    return { chain: CHAINS.ethereum, method: 'personal_sign', params, check };
  }
  if (!coin) {
    const check = ([first]: { address: string }[]) => first?.address === account;
    return { chain: CHAINS.bitcoin, method: 'getAccountAddresses', params: { account }, check };
  }
  const value = parseUnits(amount, coin.decimals);
  if (coin === ETHER) {
    const params = [{ from, to: coin.friend, value: `0x${value.toString(16)}` }];
    // The id has to be on the chain already when the answer comes. Whether amount and friend are
    // right is left to countPayments.
    const check = (txid: string) => chains.evm('eth').ledger.entries.has(txid.toLowerCase());
    return { chain: CHAINS.ethereum, method: 'eth_sendTransaction', params, check };
  }
  // Bitcoin's amount goes as a decimal text of its smallest units, where that of ether is hex.
  const params = { account, recipientAddress: coin.friend, amount: String(value) };
  const check = ({ txid }: { txid: string }) => chains.bitcoin('btc').ledger.entries.has(txid);
  return { chain: CHAINS.bitcoin, method: 'sendTransfer', params, check };
}

/** The site connects, asks once, and may leave before it is answered. */
function createSite(
  stage: Stage,
  wanted: Wanted,
  random: Random,
  { onLeft, onDone }: Record<'onLeft' | 'onDone', () => void>,
): Asker {
  const { site, links } = stage;
  const answers: Answer[] = [];
  // One site in five leaves, between 0.5 and 15.5 seconds after it has asked.
  const leavesAfter = random.chance(0.2) ? 500 + random.int(15_000) : undefined;
  let lastPress = 0;
  let hasAsked = false;
  let hasLeft = false;

  async function leave({ page, say }: Hands) {
    const { topic } = site.getSession() ?? {};
    // A site that has its answer stays, as leaving would prove nothing about the request.
    if (!topic || answers.length) return;
    say('the site leaves');
    // Set before the session ends, so that nothing is asked in between and no answer is expected
    // any more.
    hasLeft = true;
    await site.disconnect();
    // True as long as the app still lists the session. A page that can't be asked, as while it
    // reloads, counts as not knowing yet, and is asked again.
    const isKnown = () =>
      page
        .evaluate(
          (gone) =>
            veltoServices.store.getState().walletConnect.sessions.some((one) => one.topic === gone),
          topic,
        )
        .catch(() => true);
    // The app can't know before the relay has told it.
    while (await isKnown()) await resolveAfter(200);
    say('the app knows that the site has left');
    // Not before this is the wish taken back: until the app knows, the device may rightly ask
    // about it.
    onLeft();
    // Whatever the device still asks would be asked by now.
    await resolveAfter(6000);
    // The goal stays open until here, so that a question that comes too late is still seen and
    // judged.
    onDone();
  }
  function ask(hands: Hands) {
    // One request for each site, whatever is pressed later. The flag is set before sending, so a
    // second press can't slip in.
    if (hasAsked || hasLeft) return;
    hasAsked = true;
    // The check stays here, and the rest is what the site sends.
    const { check, ...request } = writeRequest(stage, wanted);
    hands.say(`the site asks for ${wanted.title}`);
    // A refusal is an answer as well. Both ways end up in the list that the goal listens to.
    site.send(request).then(
      (result) => void answers.push({ isWrong: !check(result as never) }),
      (error: Error) => {
        hands.say(`the site hears: ${error.message}`);
        answers.push({ error: error.message });
      },
    );
    // The clock starts with the question and not with the connection. If the answer comes first,
    // leave does nothing.
    if (leavesAfter) setTimeout(() => void leave(hands).catch(() => {}), leavesAfter);
  }
  async function connect(hands: Hands) {
    const { link, approved } = await site.connect();
    // The link is tried twice a second until it can be opened, as the app may be loading or away.
    while (!links.open(link)) await resolveAfter(500);
    hands.say('the link of a site is pressed');
    // The accounts are known once the user has agreed to the connection, and writeRequest needs
    // them.
    await approved;
    ask(hands);
  }
  return {
    name: 'a site',
    press(hands) {
      // The hands come by at many looks. Within 12 seconds of the last press nothing happens,
      // which gives the connection time. As lastPress starts at 0, the first press goes through.
      if (hasAsked || Date.now() < lastPress + PATIENCE) return;
      lastPress = Date.now();
      // A session from an earlier wish is used again, without another link.
      if (site.getSession()) ask(hands);
      // A refused site may ask again.
      else connect(hands).catch(() => {});
    },
    listen: () => answers,
    isGone: () => !hasAsked || hasLeft,
  };
}

/** Where it is asked for, and who has heard what. */
class Request extends Goal {
  constructor(
    wish: ConstructorParameters<typeof Goal>[0],
    private readonly asker: Asker,
  ) {
    super(wish);
  }

  /** What was refused, or isn't wanted any more, has nothing to ask on the device. */
  takeBack(words: string): void {
    // Without a form, a further question of the device counts as a fault, unless it fits an
    // earlier wish or a slip.
    this.deny(words);
    this.form = undefined;
  }

  /**
   * Brings the goal up to date with its asker. The first answer decides: an error takes the wish
   * back, anything else makes it. If the app was lost before it answered, the goal ends without
   * either.
   */
  hear(): void {
    if (this.isOver) return;
    const [answer] = this.asker.listen();
    if (!answer) {
      if (this.asker.isLost?.()) this.end();
      return;
    }
    if (answer.error) this.takeBack(`${this.asker.name} heard: ${answer.error}`);
    this.end(answer.error ? undefined : 'made');
  }

  override findFault(): string | undefined {
    // Heard first, so that the goal's own check already knows of the answer.
    this.hear();
    const answers = this.asker.listen();
    if (answers.some(({ isWrong }) => isWrong)) return `${this.title} got a wrong answer`;
    // Goals that are over are still asked for faults while later ones go on, so a second answer is
    // noticed even then.
    if (answers.length > 1) return `${this.title} was answered ${answers.length} times`;
    return super.findFault();
  }

  /**
   * A fault of the goal itself goes first. Silence is a fault just where an answer was still due.
   */
  override findLastFault(): string | undefined {
    const isAnswered = this.asker.listen().length > 0 || this.asker.isGone();
    return super.findLastFault() ?? (isAnswered ? undefined : `${this.title} was never answered`);
  }
}

const press = (id: string): Place => ({ at: id, act: (hands) => hands.press(id) });

/**
 * The asker and the request need each other: the callbacks name the request before it is made,
 * which works because they run later.
 */
export function answerOthers(stage: Stage, random: Random): Goal {
  const wanted = choose(random);
  const { coin, message, amount } = wanted;
  /** The device has asked the last of its questions. */
  let isAskedLast = false;
  const onLeft = () => {
    // After the last question the user may have said yes already, and a payment may be on its way.
    // So the goal ends without being denied.
    if (isAskedLast) request.end();
    else request.takeBack('the site had left');
  };
  // Sites alone ask for ether. Everything else comes by a link half of the time.
  const isLink = coin !== ETHER && random.chance(0.5);
  const asker = isLink
    ? createLinkingApp(stage, wanted)
    : createSite(stage, wanted, random, { onLeft, onDone: () => request.end() });

  // Tells this request from an older one by its message or amount. An address has neither, so a
  // link goes by the list of addresses, and for a site's address nothing on the phone counts as
  // its own.
  const isShown = ({ seen, sees }: Hands) =>
    coin || message
      ? seen.text.includes(message ?? amount)
      : isLink && sees('@connect-popup/addresses');
  const places: Place[] = [
    press('@fees/confirm'),
    press('@connect-popup/back'),
    press('@connect-popup/try-again'),
    press('@connect-popup/close'),
    {
      at: '@connect-popup/yes',
      async act(hands) {
        // Read before anything is pressed, as the popup may be gone afterwards.
        const isThis = isShown(hands);
        // An earlier request may still be open, which isn't wanted any more.
        const isOther =
          !isThis &&
          ['details', 'payers', 'addresses'].some((part) => hands.sees(`@connect-popup/${part}`));
        if (isOther || hands.random.chance(0.1)) {
          // Refusing an older request leaves this one as it was, and so does a press that failed.
          if ((await hands.press('@connect-popup/no')) && isThis)
            request.takeBack('it was refused');
          return;
        }
        // If the fees can't be pressed, it goes on to agree at once.
        if (coin && isThis && hands.random.chance(0.1) && (await hands.press('@fees/summary')))
          return;
        // Agreed before it is pressed: the answer may be there at once.
        if (isThis) {
          // There is no form to read, but the goal has to have one before the device's questions
          // are judged by it. What was asked for is known from the wish.
          request.begin({});
          request.agree();
        }
        if (hands.sees('@connect-popup/check') && hands.random.chance(0.5))
          await hands.press('@connect-popup/check');
        else if (!(await hands.press('@connect-popup/yes'))) await hands.wait();
      },
    },
    { at: '@connect-popup', act: (hands) => hands.wait() },
    { at: '@tabs/HomeStack', act: (hands) => asker.press(hands) },
  ];
  // It also keeps track of how far the device has come, so it has to be called for each question
  // that is judged.
  const isRight = (screen: DeviceScreen) => {
    const { title, lines = [] } = screen;
    const text = lines.map((line) => line.text).join(' ');
    if (coin) {
      // A payment has several questions, and this is the last. Messages and addresses count as
      // asked with the first.
      isAskedLast ||= title === 'Send?';
      // The wish takes the place of the form, so that payments for others are judged by the same
      // rules as one's own.
      return !judge(coin)(screen, { '@send/address-0': coin.friend, '@send/amount-0': amount });
    }
    isAskedLast = true;
    return message ? text.includes(message) : title === 'Receive address';
  };
  const request = new Request(
    {
      title: wanted.title,
      places,
      // Payments are counted on the chain, even if the answer got lost. For the rest, answers
      // without an error are all there is to count.
      countMade: () =>
        coin
          ? countPayments(stage, coin, amount)
          : asker.listen().filter(({ error }) => !error).length,
      // No screen is read for the outcome, as the asker hears it.
      readFate: () => undefined,
      judge: (screen) =>
        isRight(screen)
          ? undefined
          : `${asker.name} wants ${wanted.title}, and the device asks "${screen.title} ${screen.lines?.map(({ text }) => text).join(' ')}"`,
      isSettled: () => asker.listen().length > 0 || asker.isGone(),
    },
    asker,
  );
  // Connected sites know the addresses.
  if (!coin && !message && !isLink) request.agree();
  return request;
}
