// Payments to a friend, in coins or in tokens.

import { bytesToHex } from '@korvel/utils';
import { addressToScript } from '@korvel/utxo';
import type { Stage } from '@velto-simulators/stage';
import { encodeFunctionData, erc20Abi, parseUnits } from 'viem';
import type { Random } from '../testing/random';
import { type DeviceScreen, Goal, type Place } from './goal';
import type { Hands } from './hands';

/**
 * What a payment needs on its way: the row to open, the form to fill, the device's questions and
 * the ledger to count in.
 */
export type Coin = {
  /** What is paid, as the device writes it. */
  unit: string;
  /**
   * How far the point moves to get the smallest units: with 8, 0.00345 becomes 345000.
   */
  decimals: number;
  /** The account's or token's row in the list of accounts. */
  row: string;
  /**
   * The chain whose ledger holds the payment. A token has that of its chain, so USDT has eth.
   */
  symbol: 'btc' | 'eth';
  /**
   * Tokens alone have one. It decides how a payment is found on the chain, how the amount is drawn
   * and whether a link can fill the form.
   */
  contract?: string;
  friend: string;
};
const ON_BITCOIN = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
const ON_ETHEREUM = '0x52908400098527886E0F7030069857D2E4169EE7';
const TETHER = '0xdAC17F958D2ee523a2206206994597C13D831ec7';

/**
 * The order counts: sites.ts takes the first two as bitcoin and ether, and compares them as
 * objects, so copies wouldn't do.
 */
export const COINS: readonly Coin[] = [
  {
    unit: 'BTC',
    decimals: 8,
    row: '@accounts-list/btc/normal/0',
    symbol: 'btc',
    friend: ON_BITCOIN,
  },
  {
    unit: 'ETH',
    decimals: 18,
    row: '@accounts-list/eth/normal/0',
    symbol: 'eth',
    friend: ON_ETHEREUM,
  },
  {
    unit: 'USDT',
    decimals: 6,
    row: `@accounts-list/eth/${TETHER}`,
    symbol: 'eth',
    contract: TETHER,
    friend: ON_ETHEREUM,
  },
];

/**
 * Counts on the simulated chain, whatever the app shows. The amount is what tells one payment to
 * the friend from another, so two wishes with the same coin and amount would count each other's.
 */
export function countPayments(
  { chains }: Stage,
  { symbol, contract, decimals, friend }: Coin,
  amount: string,
) {
  const value = parseUnits(amount, decimals);
  if (symbol === 'btc') {
    const { ledger } = chains.bitcoin('btc');
    // Outputs carry scripts rather than addresses. Comparing both script and value leaves out the
    // change, which goes elsewhere.
    const script = bytesToHex(addressToScript(friend, ledger.coin.network));
    return [...ledger.entries.values()].filter(({ transaction }) =>
      transaction.outs.some((out) => out.value === value && bytesToHex(out.script) === script),
    ).length;
  }
  // A token payment is sent to the contract and moves no ether. Friend and amount are in the
  // call's data, which has to be the same to the last byte.
  const transfer = encodeFunctionData({
    abi: erc20Abi,
    functionName: 'transfer',
    args: [friend as `0x${string}`, value],
  });
  // Addresses may have capitals as a checksum, so they are compared in small letters.
  return [...chains.evm('eth').ledger.entries.values()].filter((entry) =>
    contract
      ? entry.to?.toLowerCase() === contract.toLowerCase() && entry.data === transfer
      : entry.to?.toLowerCase() === friend.toLowerCase() && entry.value === value,
  ).length;
}

/** Forms and devices write addresses in groups. */
const join = (address: string) => address.replaceAll(/\s/g, '').toLowerCase();
const isSameAddress = (a: string, b: string) => join(a) === join(b);

/** Compares what the device asks with what the form said. */
export function judge({ unit, contract, friend, decimals }: Coin) {
  // Gives undefined if the question is right, or else the words of the fault. The first line of
  // the screen is what counts.
  return ({ title, lines = [] }: DeviceScreen, form: Record<string, string>) => {
    const [text = ''] = lines.map((line) => line.text);
    const { '@send/address-0': typed = '', '@send/amount-0': amount = '' } = form;
    const isAmount = () => {
      // "0.00345 BTC" falls into the number and the coin. For 4.25 USDT, a device that knows just
      // units has to show 4250000.
      const [number, coin] = text.split(/\s/);
      // A device without the token's definition counts its smallest units.
      const inUnits = coin === 'units' ? 10 ** decimals : 1;
      return (coin === unit || !!contract) && Number(number) === Number(amount) * inUnits;
    };
    // The device's titles, and what has to be true under each. A title that isn't listed counts as
    // wrong, so a new screen of the device needs an entry here.
    const checks: Record<string, () => boolean> = {
      'Send to': () => isSameAddress(text, typed.endsWith('.eth') ? friend : typed),
      'Unknown token': () => isSameAddress(text, contract ?? ''),
      Amount: isAmount,
      // The total of bitcoin has the fee in it, and tokens aren't in that of ether.
      'Send?': () => unit !== 'ETH' || isAmount(),
    };
    return checks[title]?.()
      ? undefined
      : `the form said ${amount} ${unit} to ${typed}, and the device asks "${title} ${text}"`;
  };
}

/** Fills in what isn't as wished yet, and then presses on. */
async function fillForm(hands: Hands, goal: Goal, coin: Coin, amount: string) {
  // One thing is done at a time, and the next look calls this again with the form as it is then.
  // So whatever a mishap changes is found and mended before the review.
  const { friend, unit, contract } = coin;
  const address = await hands.read('@send/address-0');
  // The name stands for the friend's address, so it isn't typed over.
  const isNamed = address === 'friend.eth';
  if (!isSameAddress(address, friend) && !isNamed) {
    const { random } = hands;
    // Tokens have no link here. That of bitcoin brings the amount along, while after that of ether
    // the amount is typed at a later look.
    const link = { BTC: `bitcoin:${friend}?amount=${amount}`, ETH: `ethereum:${friend}` }[unit];
    if (link && random.chance(0.3)) return hands.type('@send/address-0', link, { isPasted: true });
    const name = !contract && unit === 'ETH' && random.chance(0.3) ? 'friend.eth' : friend;
    return hands.type('@send/address-0', name, { isPasted: random.chance(0.8) });
  }
  // Compared as text: after another digit, 0.003451 isn't 0.00345, and it is typed anew.
  if ((await hands.read('@send/amount-0')) !== amount)
    return hands.type('@send/amount-0', amount, { isPasted: hands.random.chance(0.3) });
  // If there is no fee to press yet, it goes on to the review at once.
  if (hands.random.chance(0.15) && (await hands.press('@fees/summary'))) return;
  // The press gives back the form as it was, and the goal begins with that. Without a press
  // nothing has begun, and the device has nothing to ask.
  const form = await hands.press('@send/review');
  if (form) goal.begin(form);
  else await hands.wait();
}

/**
 * The first place that is on the screen wins, so sheets and late pages stand before what may still
 * lie behind them.
 */
const createPlaces = (coin: Coin, amount: string): readonly Place[] => [
  {
    at: '@fees/confirm',
    // Levels may be chosen several times in a row, as each look has a chance of 0.7 to pick one,
    // until the sheet is confirmed.
    async act(hands) {
      const levels = hands.seen.ids.filter((id) => id.startsWith('@fees/option/'));
      if (levels.length && hands.random.chance(0.7)) await hands.press(hands.random.pick(levels));
      else await hands.press('@fees/confirm');
    },
  },
  {
    at: '@review/send',
    async act(hands, goal) {
      // What was wanted before may still wait to be sent.
      if (!hands.seen.text.includes(amount)) return hands.leave();
      // Agreed before it is pressed: the payment may be there at once.
      goal.agree();
      if (!(await hands.press('@review/send'))) await hands.wait();
    },
  },
  // The device has the word.
  { at: '@send/address-review', act: (hands) => hands.wait() },
  { at: '@send/outputs-review', act: (hands) => hands.wait() },
  {
    at: '@send/outputs',
    // The form may be that of another coin, left open by an earlier wish. Filling it in would pay
    // with the wrong one.
    act: (hands, goal) =>
      hands.seen.text.includes(`Send ${coin.unit} `)
        ? fillForm(hands, goal, coin, amount)
        : hands.goBack(),
  },
  {
    at: '@account-detail/send',
    // Both the account's number and the coin have to fit before anything is sent from here.
    act: (hands) =>
      // Such as "Ethereum #1 $386.78 150 USDT".
      new RegExp(`#1 \\S+\\W+[\\d.,]+ ${coin.unit} `).test(hands.seen.text)
        ? hands.press('@account-detail/send')
        : hands.goBack(),
  },
  { at: coin.row, act: (hands) => hands.press(coin.row) },
  { at: '@tabs/AccountsStack', act: (hands) => hands.press('@tabs/AccountsStack') },
];

/**
 * The same random numbers give the same wish. For a coin, 34 and 5 make 0.00345; for a token, 4, 2
 * and 5 make 4.25. The last digit isn't zero, so nothing is lost where zeros at the end are
 * dropped.
 */
export function sendCoins(stage: Stage, random: Random): Goal {
  const coin = random.pick(COINS);
  // Lists round tokens: there a longer amount would not be found again.
  const amount = coin.contract
    ? `${1 + random.int(9)}.${1 + random.int(9)}${1 + random.int(9)}`
    : `0.00${11 + random.int(80)}${1 + random.int(9)}`;
  const title = `${amount} ${coin.unit}`;
  return new Goal({
    title,
    places: createPlaces(coin, amount),
    // Counted anew at every call, as the payment can arrive at any moment.
    countMade: () => countPayments(stage, coin, amount),
    // Undefined means that this screen says nothing about the payment. The list's minus sign in
    // front of the title tells it from a form with the same amount.
    readFate: ({ ids, text }) => {
      if (!text.includes(`− ${title}`)) return undefined;
      // A row in a list isn't enough: the payment counts as made on its own page, once the mark of
      // the unsettled is gone.
      const isSure =
        ids.includes('@transaction-detail/amount') &&
        !ids.includes('@transaction-detail/unsettled');
      return isSure ? 'made' : 'waits';
    },
    judge: judge(coin),
  });
}
