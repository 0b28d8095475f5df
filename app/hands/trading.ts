// Sales and swaps of bitcoin, which a provider waits for. Purchases are in `buying.ts`.
import type { Stage } from '@velto-simulators/stage';
import { parseUnits } from 'viem';
import type { Random } from '../testing/random';
import { buyCoins } from './buying';
import type { Look } from './eyes';
import { type DeviceScreen, Goal, type Place } from './goal';
import type { Hands } from './hands';

type Trade = { tab: 'Sell' | 'Swap'; form: 'sell' | 'exchange'; provider: string; company: string };

const TRADES: readonly Trade[] = [
  { tab: 'Sell', form: 'sell', provider: 'kassa', company: 'Kassa' },
  { tab: 'Swap', form: 'exchange', provider: 'swiftgate', company: 'Swiftgate' },
];

const AMOUNT = '@trading/send-amount';

const countPayments = ({ chains }: Stage, amount: string) => {
  const value = parseUnits(amount, 8);
  return [...chains.bitcoin('btc').ledger.entries.values()].filter(({ transaction }) =>
    transaction.outs.some((out) => out.value === value),
  ).length;
};

/** Amounts and their units are held together by spaces of another kind. */
const plain = (text = '') => text.replaceAll('\u00a0', ' ');

/** The device has nothing to ask on the screens before the review. */
const BEFORE = [
  '@trading/tabs',
  '@trading/exchange-preview',
  '@trading/sell-completion',
  '@trading/sell-preview/continue-button',
  '@home/total',
];

async function fillForm(hands: Hands, goal: Goal, { form, company }: Trade, amount: string) {
  if ((await hands.read(AMOUNT)) !== amount)
    return hands.type(AMOUNT, amount, { isPasted: hands.random.chance(0.5) });
  if (hands.sees('@trading/exchange/done')) return hands.press('@trading/exchange/done');
  if (!hands.sees('@trading/chosen-offer')) return hands.wait();
  if (!hands.seen.text.includes(company)) return hands.press('@trading/chosen-offer');
  goal.begin({ [AMOUNT]: amount });
  if (!(await hands.press(`@trading/${form}/continue`))) await hands.wait();
}

/** A review or preview may still be about what was wanted before. */
const createOwn =
  (amount: string) =>
  (at: string, act: Place['act']): Place => ({
    at,
    act: (hands, goal) => (hands.seen.text.includes(amount) ? act(hands, goal) : hands.leave()),
  });

const createPlaces = (trade: Trade, amount: string, own = createOwn(amount)): readonly Place[] => [
  {
    at: /It was not sent|The network refused it/,
    async act(hands, goal) {
      goal.deny('it was not sent');
      const isAgain = hands.random.chance(0.6);
      // Another try is agreed to.
      if (isAgain && (await hands.press('Try again'))) goal.agree();
      else (await hands.press('Cancel')) ?? (await hands.press('Go back'));
    },
  },
  {
    at: /Your earlier payment has arrived/,
    async act(hands, goal) {
      const text = plain(hands.seen.dialog?.text);
      if (!(await hands.press('Got it'))) return;
      if (text.includes(`${amount} BTC`)) goal.end('made');
      // After a restart the phone doesn't know the amounts of a wallet that isn't remembered: people look before they pay.
      else if (!/\d BTC/.test(text)) goal.end();
    },
  },
  {
    at: /^(Fixed|Floating) rate|^Offers/,
    act: (hands) => hands.press(`@trading/offer/${trade.provider}`),
  },
  own('@review/send', async (hands, goal) => {
    goal.agree();
    if (!(await hands.press('@review/send'))) await hands.wait();
  }),
  {
    at: '@trading/transaction-review/start',
    async act(hands, goal) {
      if (!goal.form) return hands.leave();
      if (await hands.press('@trading/transaction-review/start')) goal.begin(goal.form);
    },
  },
  { at: '@trading/transaction-review', act: (hands) => hands.wait() },
  { at: '@trading/transaction-review/skeleton', act: (hands) => hands.wait() },
  {
    at: '@trading-history/detail/nothing-sent',
    async act(hands, goal) {
      goal.deny('nothing was sent for this order');
      if (!hands.sees('@trading-history/detail/send-coins')) return hands.leave();
      await hands.press('@trading-history/detail/send-coins');
    },
  },
  { at: '@trading-history/detail/other-trades', act: (_, goal) => goal.end() },
  { at: '@trading-history/detail/status-stepper', act: (hands) => hands.leave() },
  own('@trading/exchange-preview/continue-button', async (hands, goal) => {
    if (await hands.press('@trading/exchange-preview/continue-button')) goal.begin(goal.form ?? {});
    else await hands.wait();
  }),
  {
    at: '@trading/trade-failure',
    act: async (hands) =>
      (await hands.press('Get a new offer')) ?? (await hands.press('Try again')) ?? hands.leave(),
  },
  own('@trading/exchange-preview', (hands) => hands.wait()),
  own('@trading/sell-completion/confirm', (hands) =>
    hands.press('@trading/sell-completion/confirm'),
  ),
  own('@trading/sell-completion/continue', async (hands, goal) => {
    if (await hands.press('@trading/sell-completion/continue')) goal.begin(goal.form ?? {});
  }),
  own('@trading/sell-completion', (hands) => hands.wait()),
  own('@trading/sell-preview/continue-button', (hands) =>
    hands.press('@trading/sell-preview/continue-button'),
  ),
  {
    at: '@trading/tabs',
    act: (hands, goal) =>
      hands.sees(`@trading/${trade.form}/continue`) ||
      (trade.form === 'exchange' && hands.sees('@trading/exchange/done'))
        ? fillForm(hands, goal, trade, amount)
        : hands.press(trade.tab),
  },
  { at: '@tabs/Trading', act: (hands) => hands.press('@tabs/Trading') },
];

function giveCoins(stage: Stage, random: Random): Goal {
  const kind = random.pick(TRADES);
  const amount = `0.00${51 + random.int(40)}${10 + random.int(89)}${1 + random.int(9)}`;
  const title = `${amount} BTC`;
  let seen: Look | undefined;
  return new Goal({
    title,
    places: createPlaces(kind, amount),
    countMade: () => countPayments(stage, amount),
    readFate: (look) => {
      seen = look;
      const isTold =
        look.ids.includes('@trading-history/detail/status-stepper') &&
        !look.ids.includes('@trading-history/detail/nothing-sent');
      return isTold && plain(look.text).includes(title) ? 'waits' : undefined;
    },
    judge: ({ title: asked, lines = [] }: DeviceScreen, form) => {
      const place = seen?.ids.find((id) => BEFORE.includes(id));
      const [text = ''] = lines.map((line) => line.text);
      if (place) return `the device asks "${asked} ${text}" at ${place}`;
      if (asked !== 'Amount') return undefined;
      return Number(text.split(/\s/)[0]) === Number(form[AMOUNT])
        ? undefined
        : `the form said ${form[AMOUNT]}, and the device asks "${asked} ${text}"`;
    },
  });
}

export const tradeCoins = (stage: Stage, random: Random): Goal =>
  (random.chance(0.4) ? buyCoins : giveCoins)(stage, random);
