// Stakes of ether and SOL, and vaults of dollars: put something in, or take it back.
import type { Stage } from '@velto-simulators/stage';
import { decodeFunctionData, parseAbi, parseUnits } from 'viem';
import type { Random } from '../testing/random';
import { type DeviceScreen, Goal, type Place } from './goal';
import type { Hands } from './hands';
import { countSolanaStakes, growSolanaStake, judgeSolanaStake } from './solanaStakes';

/**
 * The amount of a stake isn't among its arguments: it travels as the value of the payable call.
 * For an unstake it is the first argument. `countCalls` reads each from its own place.
 */
const pool = parseAbi([
  'function stake(uint64 source) payable',
  'function unstake(uint256 value, uint16 allowedInterchangeNum, uint64 source)',
]);
const vault = parseAbi([
  'function deposit(uint256 assets, address receiver)',
  'function withdraw(uint256 assets, address receiver, address owner)',
]);

/**
 * What differs between one coin's forms. `createEarning` puts it together with what they share
 * into a `Goal`.
 */
type Way = {
  /**
   * A decimal string, because the same text is typed into the field, parsed into the chain's
   * smallest units and looked for on the screen.
   */
  amount: (random: Random) => string;
  /** The form's parts have names that begin so. */
  field: string;
  submit: string;
  /** Two forms that are alike are told apart by it. */
  title: string;
  /** Leads from the tab to the form. */
  places: readonly Place[];
  /** The device's question about it. */
  question: string;
};

const press = (id: string): Place => ({ at: id, act: (hands) => hands.press(id) });

/**
 * Deepest screen first, the tab last: the first place that fits counts, so a tab listed earlier
 * would be pressed again wherever it can be reached, and the card or position never opened.
 */
const toVault = [
  press('@earn/yield-position/eth/USDC'),
  press('@earn/yield-card'),
  press('@tabs/EarnStack'),
];

/** So many that two wishes of one life hardly ever have the same: each is known by its amount. */
const chooseDigits = (random: Random) => String(1001 + random.int(8999)).replace(/0$/, '1');

const createStakeWays = (unit: 'ETH' | 'SOL') => {
  // SOL is staked and divided in parts of 1 at least.
  const whole = unit === 'ETH' ? 0 : 1;
  // An earlier wish may have left the other coin's page open.
  const pressOn = (id: string): Place => ({
    at: id,
    // Both coins' pages use the same testIDs, so only the text tells them apart.
    act: (hands) => (hands.seen.text.includes(unit) ? hands.press(id) : hands.leave()),
  });
  const toStake = [
    press(`@earn/staking-position/${unit.toLowerCase()}/0`),
    press('@earn/staking-card'),
    press('@tabs/EarnStack'),
  ];
  return {
    stake: {
      // Digits 2345 give 0.12345 ETH or 1.12345 SOL. Stakes begin with .1 and unstakes with .2
      // after the point, so the two never share an amount.
      amount: (random) => `${whole}.1${chooseDigits(random)}`,
      field: '@staking/amount/crypto',
      submit: '@staking/form/submit',
      places: [
        press('@staking/how-it-works/continue'),
        pressOn('@staking/management/stake'),
        ...toStake,
      ],
      question: 'Stake',
      title: `Stake ${unit}`,
    },
    unstake: {
      amount: (random) => `${whole}.2${chooseDigits(random)}`,
      field: '@staking/amount/crypto',
      submit: '@staking/unstake/submit',
      places: [pressOn('@staking/management/unstake'), ...toStake],
      question: 'Unstake',
      title: `Take back ${unit === 'ETH' ? 'Ethereum' : 'Solana'}`,
    },
  } satisfies Record<string, Way>;
};

const VAULT_WAYS = {
  deposit: {
    // With 4 and 2345 this is 4.2345. Four decimals fit within the six that `countCalls` parses
    // dollars with.
    amount: (random) => `${1 + random.int(9)}.${chooseDigits(random)}`,
    field: '@vault/amount/crypto',
    submit: '@vault/submit',
    places: [
      press('@vault/how-it-works/continue'),
      {
        at: '@vault/consents/continue',
        // A press that finds nothing, or a disabled button, gives undefined and doesn't throw, so
        // the later presses are tried all the same.
        async act(hands) {
          await hands.press('@vault/consents/terms');
          await hands.press('@vault/consents/risk');
          await hands.press('@vault/consents/continue');
        },
      },
      press('@earn/vault-detail/deposit'),
      ...toVault,
    ],
    question: 'You deposit',
    title: 'Deposit USDC',
  },
  withdraw: {
    amount: (random) => `${10 + random.int(90)}.${chooseDigits(random)}`,
    field: '@vault/amount/crypto',
    submit: '@vault/submit',
    places: [press('@earn/vault-detail/withdraw'), ...toVault],
    question: 'You withdraw',
    title: 'Withdraw USDC',
  },
} as const satisfies Record<string, Way>;
const WAYS = { ETH: createStakeWays('ETH'), SOL: createStakeWays('SOL'), USDC: VAULT_WAYS };
type Unit = keyof typeof WAYS;
/**
 * These are also the contracts' function names: `countCalls` compares them with the decoded name,
 * so renaming one here alone would make its count zero.
 */
type Kind = 'stake' | 'unstake' | 'deposit' | 'withdraw';

/**
 * Counts the ledger's calls with this function and exactly this amount. Amounts are compared as
 * whole smallest units, so nothing is rounded: 0.12345 ETH is 123450000000000000, and 4.2345 USDC
 * is 4234500. Solana's stakes are counted elsewhere.
 */
function countCalls({ chains }: Stage, kind: Kind, amount: string): number {
  const isStake = kind === 'stake' || kind === 'unstake';
  const value = parseUnits(amount, isStake ? 18 : 6);
  const abi = isStake ? pool : vault;
  return [...chains.evm('eth').ledger.entries.values()].filter((entry) => {
    try {
      const { functionName, args } = decodeFunctionData({ abi, data: entry.data as `0x${string}` });
      if (functionName !== kind) return false;
      return (functionName === 'stake' ? entry.value : args[0]) === value;
    } catch {
      // Decoding throws for a call that the ABI doesn't know, such as a token approval before a
      // deposit. That is simply another transaction.
      return false;
    }
  }).length;
}

/**
 * Takes one step per call: leave a wrong form, correct the amount, open the fees, or submit.
 * Submitting is thus left to a later call, which finds the amount already in the field.
 */
async function fillForm(hands: Hands, goal: Goal, way: Way, amount: string) {
  const { field, submit, title } = way;
  // The form of an earlier wish may still be open.
  if (!hands.seen.text.includes(title)) return hands.leave();
  if (hands.seen.fields.includes(field) && (await hands.read(field)) !== amount)
    return hands.type(field, amount, { isPasted: hands.random.chance(0.3) });
  if (hands.random.chance(0.15) && (await hands.press('@fees/summary'))) return;
  // Gives the fields as they were at the moment of the press, or undefined if the button couldn't
  // be pressed. The device's question is judged by these and not by the wanted amount, as the form
  // may have changed since it was read.
  const form = await hands.press(submit);
  if (form) goal.begin(form);
  else await hands.wait();
}

const createEarning =
  (kind: Kind, units: readonly Unit[]) =>
  (stage: Stage, random: Random): Goal => {
    const unit = random.pick(units);
    // Not every unit has every kind, and the cast hides that from the compiler. The lists in
    // `earning` must name only pairs that exist in `WAYS`.
    const way = (WAYS[unit] as Record<string, Way>)[kind]!;
    const { field, question } = way;
    const amount = way.amount(random);
    const title = `${amount} ${unit}`;
    const isVault = unit === 'USDC';
    const isSolana = unit === 'SOL';
    if (isSolana && kind === 'unstake') growSolanaStake(stage);
    const judge = ({ title: asked, lines = [] }: DeviceScreen, form: Record<string, string>) => {
      // Behind a sheet the form's field may not be seen.
      const typed = form[field] ?? amount;
      const text = lines.map((line) => line.text).join(' ');
      if (isSolana) return judgeSolanaStake(stage, { kind, typed, asked, text });
      const isAboutAmount = asked === question || asked === 'Amount';
      // Such as "Everstake 0.1 ETH". A device without the token's definition counts its smallest units.
      const [, number, coin] = /([\d.]+)\s(ETH|USDC|units)/.exec(text) ?? [];
      // 4.2345 USDC may be shown as 4234500 units. Without a number in the text this compares with
      // NaN, which is never equal, so the question counts as wrong.
      const isAmount = Number(number) === Number(typed) * (coin === 'units' ? 1e6 : 1);
      // A question with an unexpected title is wrong too, and the vault's extra titles are
      // accepted for dollars only.
      const isRight =
        asked === 'Send?' ||
        (isAboutAmount
          ? isAmount
          : isVault && /^(Token|Allow spending by|Deposit to|Withdraw from)$/.test(asked));
      return isRight
        ? undefined
        : `the form said ${typed} ${unit}, and the device asks "${asked} ${text}"`;
    };
    const places: Place[] = [
      {
        at: '@fees/confirm',
        async act(hands) {
          const levels = hands.seen.ids.filter((id) => id.startsWith('@fees/option/'));
          // Choosing a level leaves the sheet to be confirmed on another visit, so several levels
          // may be tried before that.
          if (levels.length && hands.random.chance(0.7))
            await hands.press(hands.random.pick(levels));
          else await hands.press('@fees/confirm');
        },
      },
      {
        at: '@review/send',
        async act(hands, goal) {
          // What was wanted before may still wait to be sent.
          if (!hands.seen.text.includes(amount)) return hands.leave();
          // Has to come before the press: the transaction may reach the chain at once, and
          // `findFault` reports whatever is made more often than agreed.
          goal.agree();
          if (!(await hands.press('@review/send'))) await hands.wait();
        },
      },
      { at: '@staking/review', act: (hands) => hands.wait() },
      { at: '@vault/review', act: (hands) => hands.wait() },
      press('@vault/simulation/continue'),
      press('@vault/complete/done'),
      {
        at: '@vault/see-transaction',
        // A permission waits for a block, and its user for that.
        act: () => stage.chains.evm('eth').mine(),
      },
      { at: field, act: (hands, goal) => fillForm(hands, goal, way, amount) },
      ...way.places,
    ];
    // The type is written out because `readFate` refers to `goal` within its own initializer. That
    // works since it is called only after the goal exists.
    const goal: Goal = new Goal({
      title: `${kind} ${title}`,
      places,
      countMade: () => (isSolana ? countSolanaStakes : countCalls)(stage, kind, amount),
      readFate: ({ ids, text }) => {
        const shown = text.replaceAll('\u00a0', ' ');
        if (ids.includes('@vault/complete/rows') && shown.includes(title)) return 'made';
        if (isVault) {
          const isWaiting =
            ids.includes('@vault/see-transaction') &&
            new RegExp(`(Deposit|Withdraw) ${title} Waiting`).test(shown);
          return isWaiting ? 'waits' : undefined;
        }
        const isSent = ids.includes('@staking/pending/explore') && shown.includes(title);
        // Solana confirms it before the form is back.
        if (isSent && /\bConfirmed\b/.test(shown)) return 'made';
        // The page also tells of what was wanted before.
        const isTold = goal.decisions > 0 && ids.includes(`@staking/management/on-its-way/${kind}`);
        // Either fate ends the goal, but only 'made' obliges the chain to have it in the end. One
        // that waits may still fail to arrive.
        return isSent || isTold ? 'waits' : undefined;
      },
      judge,
    });
    return goal;
  };

/**
 * The keys become names of flows, as `index.ts` spreads them into its own list.
 */
export const earning = {
  stake: createEarning('stake', ['ETH', 'SOL']),
  unstake: createEarning('unstake', ['ETH', 'SOL']),
  deposit: createEarning('deposit', ['USDC']),
  withdraw: createEarning('withdraw', ['USDC']),
};
