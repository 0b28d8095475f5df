import { seededRandom } from '@korvel/utils/testing';
import { describe, expect, it } from 'vitest';
import { scriptToAddress } from './addresses';
import { composeTx } from './compose';
import type { ComposeCoin, ComposeRequest } from './composeTypes';
import { estimateVirtualSize } from './fees';
import { type Network, networks } from './networks';
import { scriptsOfKey, signTransaction } from './testing';
import { reversedBytes, Transaction } from './transactions';

const key = new Uint8Array(32).fill(1);
const scripts = scriptsOfKey(key);
const recipient = '1FsSia9rv4NeEwvJ2GvXrX7LyxYspbN2mo';

let coinCount = 0;
const coin = (amount: number | string, fields: Partial<ComposeCoin> = {}): ComposeCoin => ({
  txid: (++coinCount).toString(16).padStart(64, '0'),
  vout: 0,
  amount: String(amount),
  ...fields,
});

const compose = (fields: Partial<ComposeRequest>) =>
  composeTx({
    utxos: [],
    outputs: [{ type: 'payment', address: recipient, amount: '100000' }],
    feeRate: '10',
    network: networks.bitcoin,
    changeAddress: { address: scriptToAddress(scripts.p2wpkh, networks.bitcoin)! },
    dustThreshold: 546,
    ...fields,
  });

const sum = (records: { amount?: string }[]) =>
  records.reduce((total, { amount = '0' }) => total + Number(amount), 0);

describe('10,000 random sets of coins', () => {
  const random = seededRandom(11);
  const amount = () => Math.floor(10 ** (2 + random() * 7));
  let withoutChange = 0;
  let unpayable = 0;

  it('keep their value, pay the asked rate, leave no dust and are refused only when too small', () => {
    for (let round = 0; round < 10_000; round++) {
      const utxos = Array.from({ length: 1 + Math.floor(random() * 30) }, () => coin(amount()));
      const feeRate = (random() * 100 + 0.1).toFixed(2);
      const wanted = String(amount() + 546);
      const outputs = [{ type: 'payment' as const, address: recipient, amount: wanted }];
      const result = compose({ utxos, outputs, feeRate, longTermFeeRate: 10 });
      if (result.type !== 'final') {
        // Even all coins that are worth their own fee don't suffice.
        const useful = utxos.filter((item) => Number(item.amount) > 68 * Number(feeRate));
        const fee = (8 + 2.5 + 34 + 68 * useful.length) * Number(feeRate);
        expect(result).toEqual({ type: 'error', error: 'NOT-ENOUGH-FUNDS' });
        expect(sum(useful)).toBeLessThan(Number(wanted) + Math.ceil(fee) + 1);
        unpayable++;
        continue;
      }
      expect(sum(result.inputs)).toBe(
        sum(result.outputs as { amount: string }[]) + Number(result.fee),
      );
      expect(Number(result.fee)).toBeGreaterThanOrEqual(result.bytes * Number(feeRate) - 1e-6);
      const change = result.outputs.filter(({ type }) => type === 'change');
      for (const output of change)
        expect(Number((output as { amount: string }).amount)).toBeGreaterThanOrEqual(546);
      if (!change.length) withoutChange++;
      expect(new Set(result.inputs).size).toBe(result.inputs.length);
    }
    expect(unpayable).toBeGreaterThan(100);
    expect(unpayable).toBeLessThan(9000);
    expect(withoutChange).toBeGreaterThan(100);
  });
});

it.each([
  [545, 1],
  [546, 2],
])('gives change of %i only if nodes relay that', (rest, count) => {
  // So cheap that spending the change later would cost less than it holds.
  const fee = estimateVirtualSize(['p2wpkh'], [25, 22], networks.bitcoin);
  const result = compose({ utxos: [coin(100_000 + fee + rest)], feeRate: 1, longTermFeeRate: 1 });
  if (result.type !== 'final') throw new Error(result.type);
  expect(result.outputs).toHaveLength(count);
});

it('gives no change whenever some coins fit as well', () => {
  const random = seededRandom(5);
  let fits = 0;
  for (let round = 0; round < 500; round++) {
    const utxos = Array.from({ length: 9 }, () => coin(1000 + Math.floor(random() * 60_000)));
    const result = compose({ utxos, feeRate: 20, longTermFeeRate: 20 });
    if (result.type !== 'final' || result.outputs.length === 1) continue;
    // With change the payment costs its fee, and the change's own input later. Try all other sets.
    const cost = Number(result.fee) + 68 * 20;
    for (let set = 1; set < 2 ** utxos.length; set++) {
      const chosen = utxos.filter((_, index) => (set >> index) & 1);
      const rest = sum(chosen) - 100_000;
      const fee = Math.ceil(8 + 2 + 34 + 0.5 + 68 * chosen.length) * 20;
      if (rest >= fee && rest <= cost) fits++;
    }
  }
  expect(fits).toBe(0);
});

describe.each([
  ['p2pkh', networks.bitcoin],
  ['p2wpkh', networks.bitcoin],
  ['p2tr', networks.bitcoin],
  ['p2pkh', networks.dogecoin],
  ['p2pkh', networks.zcash],
] as const)('%s coins', (type, network: Network) => {
  it('make a transaction of the size that was promised', () => {
    const own = scripts[type];
    const address = scriptToAddress(own, network)!;
    const utxos = Array.from({ length: 30 }, () => coin(100_000));
    const result = compose({
      utxos,
      network,
      changeAddress: { address },
      outputs: [{ type: 'payment', address, amount: '2500000' }],
      feePolicy: network === networks.zcash ? 'zcash' : undefined,
    });
    if (result.type !== 'final') throw new Error(JSON.stringify(result));
    const isZcash = network === networks.zcash;
    const unsigned = new Transaction(
      {
        version: isZcash ? 5 : 2,
        locktime: 0,
        ...(isZcash && {
          versionGroupId: 0x26a7270a,
          consensusBranchId: 1,
          expiry: 0,
          extraData: new Uint8Array(3),
        }),
        ins: result.inputs.map(({ txid, vout }) => ({
          hash: reversedBytes(txid),
          index: vout,
          script: new Uint8Array(),
          sequence: 0,
          witness: [],
        })),
        outs: result.outputs.map((output) => ({
          value: BigInt((output as { amount: string }).amount),
          script: own,
        })),
      },
      network,
    );
    const spent = result.inputs.map(() => ({ value: 100_000n, script: own }));
    const size = signTransaction(
      unsigned,
      spent,
      spent.map(() => key),
    ).virtualSize();
    // Signatures may be shorter than the longest there can be.
    expect(result.bytes).toBeGreaterThanOrEqual(size);
    expect(result.bytes - size).toBeLessThanOrEqual(result.inputs.length * 2);
  });
});

it('tells the size of a transaction whose coins are of all kinds', () => {
  const types = ['p2pkh', 'p2sh', 'p2wpkh', 'p2tr', 'p2pkh'] as const;
  const spent = types.map((type) => ({ value: 1000n, script: scripts[type] }));
  const unsigned = new Transaction(
    {
      version: 2,
      locktime: 0,
      ins: types.map((_, index) => ({
        hash: new Uint8Array(32),
        index,
        script: new Uint8Array(),
        sequence: 0,
        witness: [],
      })),
      outs: [{ value: 900n, script: scripts.p2tr }],
    },
    networks.bitcoin,
  );
  const size = signTransaction(
    unsigned,
    spent,
    types.map(() => key),
  ).virtualSize();
  const estimate = estimateVirtualSize(types, [34], networks.bitcoin);
  expect(estimate).toBeGreaterThanOrEqual(size);
  expect(estimate - size).toBeLessThan(6);
});

describe('sending everything', () => {
  it('takes all coins that are worth it', () => {
    const result = compose({
      utxos: [coin(50_000), coin(600), coin(20_000)],
      outputs: [{ type: 'send-max', address: recipient }],
    });
    expect(result).toMatchObject({
      type: 'final',
      bytes: 181,
      fee: '1810',
      max: '68190',
      totalSpent: '70000',
    });
    expect(result).toHaveProperty('outputs', [
      { type: 'payment', address: recipient, amount: '68190' },
    ]);
  });

  it('leaves what others get', () => {
    const result = compose({
      utxos: [coin(50_000)],
      outputs: [{ type: 'payment-noaddress', amount: '10000' }, { type: 'send-max-noaddress' }],
    });
    expect(result).toMatchObject({
      type: 'nonfinal',
      totalSpent: '50000',
      inputs: [{ amount: '50000' }],
    });
    expect(result).not.toHaveProperty('outputs');
  });
});

describe('which coins', () => {
  const chosen = (fields: Partial<ComposeRequest>) => {
    const result = compose(fields);
    return result.type === 'final'
      ? result.inputs.map(({ amount }) => Number(amount)).sort()
      : result;
  };
  it.each([
    ['the smallest that suffices', [coin(900_000), coin(150_000), coin(400_000)], [150_000]],
    [
      'a required one, though another would do',
      [coin(700, { required: true }), coin(300_000)],
      [300_000, 700],
    ],
    [
      'confirmed before unconfirmed',
      [coin(150_000, { confirmations: 0, own: true }), coin(400_000)],
      [400_000],
    ],
    [
      'own unconfirmed before a stranger’s',
      [
        coin(150_000, { confirmations: 0, own: false }),
        coin(400_000, { confirmations: 0, own: true }),
      ],
      [400_000],
    ],
    [
      'a stranger’s if nothing else is there',
      [coin(150_000, { confirmations: 0, own: false })],
      [150_000],
    ],
    [
      'never fresh from the miner',
      [coin(150_000, { confirmations: 99, coinbase: true })],
      { type: 'error', error: 'NOT-ENOUGH-FUNDS' },
    ],
  ])('%s', (_, utxos, expected) => {
    expect(chosen({ utxos })).toEqual(expected);
  });
});

it('pays on top what a replaced transaction paid', () => {
  const utxos = [coin(500_000)];
  const [plain, bumped] = [0, 3000].map((baseFee) => compose({ utxos, baseFee }));
  expect(Number((bumped as { fee: string }).fee) - Number((plain as { fee: string }).fee)).toBe(
    3000,
  );
});

it('pays Dogecoin’s price for small amounts and Zcash’s for each part', () => {
  const dogecoin = compose({
    network: networks.dogecoin,
    feePolicy: 'doge',
    dustThreshold: 1_000_000,
    feeRate: 1000,
    utxos: [coin(500_000_000)],
    changeAddress: { address: 'DFpN6QqFfUm3gKNaxN6tNcab1FArL9cZLE' },
    outputs: [{ type: 'payment', address: 'DFpN6QqFfUm3gKNaxN6tNcab1FArL9cZLE', amount: '500000' }],
  });
  expect(dogecoin).toMatchObject({ type: 'final', fee: '1226000' });
  const address = 't1UYsZVJkLPeMjxEtACvSxfWuNmddpWfxzs';
  const zcash = compose({
    network: networks.zcash,
    feePolicy: 'zcash',
    feeRate: 1,
    utxos: [coin(60_000), coin(60_000), coin(60_000)],
    changeAddress: { address },
    outputs: [{ type: 'payment', address, amount: '130000' }],
  });
  expect(zcash).toMatchObject({ type: 'final', fee: '15000' });
});

it('replaces a payment by one that offers more for each byte, also where it grows', () => {
  // 110 bytes at 50 have paid 5500. With two coins in it the new one has some 180.
  const replacement = { feeRate: 1, baseFee: 5500, leastFeeRate: 50.11 };
  const result = compose({ utxos: [coin(60_000), coin(60_000)], ...replacement });
  if (result.type !== 'final') throw new Error(result.type);
  expect(result.inputs).toHaveLength(2);
  expect(Number(result.feePerByte)).toBeGreaterThanOrEqual(50.11);
  expect(Number(result.fee)).toBeGreaterThan(5500 + result.bytes);
});

it('counts whole fortunes to the last unit', () => {
  const result = compose({
    network: networks.dogecoin,
    utxos: [coin('9007199254740993'), coin('9007199254740995')],
    changeAddress: { address: 'DFpN6QqFfUm3gKNaxN6tNcab1FArL9cZLE' },
    outputs: [{ type: 'send-max', address: 'DFpN6QqFfUm3gKNaxN6tNcab1FArL9cZLE' }],
  });
  expect(result).toMatchObject({ type: 'final', totalSpent: '18014398509481988' });
});

describe('answers', () => {
  const utxos = [coin(500_000)];
  it.each([
    ['NOT-ENOUGH-FUNDS', { utxos: [coin(100_000)] }],
    [
      'NOT-ENOUGH-FUNDS',
      { utxos: [coin(1000)], outputs: [{ type: 'send-max', address: recipient }] },
    ],
    ['AMOUNT-BELOW-DUST', { outputs: [{ type: 'payment', address: recipient, amount: '545' }] }],
    [
      'INCORRECT-OUTPUT',
      {
        outputs: [
          { type: 'payment', address: 'DFpN6QqFfUm3gKNaxN6tNcab1FArL9cZLE', amount: '5000' },
        ],
      },
    ],
    ['INCORRECT-OUTPUT', { outputs: [{ type: 'payment', address: recipient, amount: '0.5' }] }],
    ['INCORRECT-OUTPUT', { outputs: [{ type: 'opreturn', dataHex: 'abc' }] }],
    ['INCORRECT-OUTPUT', { outputs: [] }],
    ['INCORRECT-FEE-RATE', { feeRate: '0' }],
    ['INCORRECT-FEE-RATE', { feeRate: 'fast' }],
    [
      'TRANSACTION-TOO-LARGE',
      {
        utxos: Array.from({ length: 2000 }, () => coin(5000)),
        outputs: [{ type: 'send-max', address: recipient }],
      },
    ],
  ] as [string, Partial<ComposeRequest>][])('%s', (error, fields) => {
    expect(compose({ utxos, ...fields })).toEqual({ type: 'error', error });
  });
});
