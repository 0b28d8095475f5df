import {
  BigNum,
  Bip32PrivateKey,
  DataCost,
  FixedTransaction,
  LinearFee,
  min_ada_for_output,
  min_fee,
  Transaction,
  TransactionBody,
  TransactionOutput,
} from '@emurgo/cardano-serialization-lib-nodejs';
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { describe, expect, it } from 'vitest';
import {
  asCoinSelectionError,
  type CardanoUtxo,
  coinSelection,
  createCose,
  DEFAULT_PROTOCOL_PARAMS,
  korvelUtils,
} from '.';
import { getQuantity, getUtxoQuantity } from './assets';
import { CborMap, encodeCbor } from './cbor';
import { calculateRequiredDeposit } from './certificates';
import { splitChangeOutput } from './change';
import { CertificateType } from './constants';
import { getStakingKeyHash } from './keys';
import { buildTxOutput, encodeOutput, getMinimumAda } from './outputs';
import { getProtocolParams } from './protocolParams';
import { getTxBuilder } from './txBuilder';
import type { CardanoOutput } from './types';
import { getUnsatisfiedAssets, orderInputs } from './utxos';

const root = Bip32PrivateKey.from_bip39_entropy(new Uint8Array(16), new Uint8Array());
const account = [1852, 1815, 0].reduce((key, level) => key.derive(level + 0x80000000), root);
const accountPubKey = bytesToHex(account.to_public().as_bytes());
const HASH = '9493315cd92eb5d8c4304e67b7e16ae36d61d34502694657811a2c8e';
const OWN =
  'addr1qx2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzer3n0d3vllmyqwsx5wktcd8cc3sq835lu7drv2xwl2wywfgse35a3x';
const OTHER =
  'addr1z8phkx6acpnf78fuvxn0mkew3l0fd058hzquvz7w36x4gten0d3vllmyqwsx5wktcd8cc3sq835lu7drv2xwl2wywfgs9yc0hh';
const BYRON = 'Ae2tdPwUPEZFRbyhz3cpfC2CumGzNkFBN2L42rcUc2yjQpEkxDbkPodpMAi';
const STAKE = 'stake1uyehkck0lajq8gr28t9uxnuvgcqrc6070x3k9r8048z8y5gh6ffgw';

let seed = 7;
/** Always the same chance. */
const random = (limit: number) => {
  seed = (seed * 1103515245 + 12345) % 2147483648;
  return Math.floor((seed / 2147483648) * limit);
};
const unitOf = (index: number) =>
  `${HASH}${index
    .toString(16)
    .padStart(2, '0')
    .repeat((index % 3) + 1)}`;

let count = 0;
const utxo = (ada: number | bigint, tokens: Record<string, number | bigint> = {}): CardanoUtxo => ({
  address: OWN,
  txHash: (++count).toString(16).padStart(64, '0'),
  outputIndex: count % 3,
  amount: [
    { unit: 'lovelace', quantity: ada.toString() },
    ...Object.entries(tokens).map(([unit, quantity]) => ({ unit, quantity: `${quantity}` })),
  ],
  path: "m/1852'/1815'/0'/0/0",
});
const pay = (amount: number | string, changes: Partial<CardanoOutput> = {}): CardanoOutput => ({
  address: OTHER,
  amount: `${amount}`,
  assets: [],
  ...changes,
});
type Extra = Partial<Parameters<typeof coinSelection>[0]>;
const select = (utxos: CardanoUtxo[], outputs: CardanoOutput[], extra: Extra = {}) =>
  coinSelection({
    utxos,
    outputs,
    certificates: [],
    withdrawals: [],
    changeAddress: OWN,
    accountPubKey,
    ...extra,
  });

/** Reads the transaction with the public library, and holds it against all rules of the network. */
function check(utxos: CardanoUtxo[], outputs: CardanoOutput[], extra: Extra = {}) {
  const result = select(utxos, outputs, extra);
  if (result.type !== 'final') throw new Error('not final');
  const { tx, inputs, fee, deposit, withdrawal } = result;
  const body = TransactionBody.from_hex(tx.body);
  const isStaking = !!extra.certificates?.length || !!extra.withdrawals?.length;
  const witness = { type: 1, pubKey: '11'.repeat(32), signature: '22'.repeat(64) };
  const witnesses = isStaking ? [witness, { ...witness, pubKey: '33'.repeat(32) }] : [witness];
  const signed = korvelUtils.signTransaction(tx.body, witnesses);
  expect(FixedTransaction.from_hex(signed).transaction_hash().to_hex()).toBe(tx.hash);
  expect(signed.length / 2).toBe(tx.size);
  const { minFeeA, minFeeB, coinsPerUtxoByte } = DEFAULT_PROTOCOL_PARAMS;
  const rule = LinearFee.new(BigNum.from_str(minFeeA), BigNum.from_str(minFeeB));
  const lowest = BigInt(min_fee(Transaction.from_hex(signed), rule).to_str());
  expect(BigInt(fee)).toBeGreaterThanOrEqual(lowest);
  // Never more than what is too little for an output of its own.
  expect(BigInt(fee) - lowest).toBeLessThan(1_100_000n);

  const left = new Map<string, bigint>();
  const add = (unit: string, quantity: bigint) => left.set(unit, (left.get(unit) ?? 0n) + quantity);
  for (const { amount } of inputs)
    for (const { unit, quantity } of amount) add(unit, BigInt(quantity));
  add('lovelace', BigInt(withdrawal) - BigInt(deposit) - BigInt(fee));
  const cost = DataCost.new_coins_per_byte(BigNum.from_str(coinsPerUtxoByte));
  for (let index = 0; index < body.outputs().len(); index++) {
    const output = body.outputs().get(index);
    const ada = BigInt(output.amount().coin().to_str());
    expect(ada).toBeGreaterThanOrEqual(BigInt(min_ada_for_output(output, cost).to_str()));
    add('lovelace', -ada);
    const shown = result.outputs[index];
    expect(shown?.amount).toBe(ada.toString());
    for (const { unit, quantity } of shown?.assets ?? []) add(unit, -BigInt(quantity));
  }
  expect([...left.values()].filter((quantity) => quantity !== 0n)).toEqual([]);
  expect(new Set(inputs.map(({ txHash }) => txHash)).size).toBe(inputs.length);
  return result;
}
const codeOf = (work: () => unknown) => {
  try {
    work();
    return undefined;
  } catch (error) {
    return asCoinSelectionError(error)?.code ?? (error as Error).message;
  }
};

describe('a payment', () => {
  it('conserves every unit and pays the fee by size, whatever the coins are', () => {
    for (let round = 0; round < 150; round++) {
      const utxos = Array.from({ length: 2 + random(12) }, () => {
        const tokens = Array.from({ length: random(5) }, () => [
          unitOf(random(9)),
          1 + random(1000),
        ]);
        return utxo(1_500_000 + random(20_000_000), Object.fromEntries(tokens));
      });
      const unit = unitOf(random(9));
      const held = getUtxoQuantity(utxos, unit);
      const isToken = held > 0n && random(2) === 0;
      const quantity = `${1 + random(Number(held))}`;
      const outputs = [
        isToken ? pay(0, { assets: [{ unit, quantity }] }) : pay(1_000_000 + random(5_000_000)),
        ...(random(3) ? [] : [pay(1_200_000)]),
      ];
      // Some have too little; whatever is called final has to hold.
      if (codeOf(() => select(utxos, outputs)) !== 'UTXO_BALANCE_INSUFFICIENT')
        check(utxos, outputs);
    }
  });

  it('leaves dust to the fee, or takes one coin more for a change of its own', () => {
    const alone = check([utxo(5_000_000)], [pay(4_500_000)]);
    expect(alone.outputs).toHaveLength(1);
    const two = check([utxo(5_000_000), utxo(4_000_000)], [pay(4_500_000)]);
    expect(two.outputs).toHaveLength(2);
    expect(codeOf(() => select([utxo(5_000_000)], [pay(4_900_000)]))).toBe(
      'UTXO_BALANCE_INSUFFICIENT',
    );
  });

  it('goes to old addresses as well, and by a last slot', () => {
    const { tx } = check([utxo(50_000_000)], [pay(2_000_000, { address: BYRON })], { ttl: 99 });
    expect(TransactionBody.from_hex(tx.body).ttl_bignum()?.to_str()).toBe('99');
  });

  it('of everything leaves nothing but tokens', () => {
    const all = check([utxo(5_000_000), utxo(7_000_000)], [pay(0, { setMax: true })]);
    expect(all.outputs).toHaveLength(1);
    expect(BigInt(all.max ?? 0) + BigInt(all.fee)).toBe(12_000_000n);
    const unit = unitOf(1);
    const coins = [utxo(5_000_000, { [unit]: 5 }), utxo(7_000_000)];
    const rest = check(coins, [pay(0, { setMax: true })]);
    expect(rest.outputs).toMatchObject([{}, { isChange: true, assets: [{ unit, quantity: '5' }] }]);
    const token = check(coins, [pay(0, { setMax: true, assets: [{ unit, quantity: '' }] })]);
    expect(token).toMatchObject({ max: '5', outputs: [{ assets: [{ quantity: '5' }] }, {}] });
  });

  it('that is not typed to the end gives no more than its costs', () => {
    const open = [
      pay(2_000_000, { address: undefined }),
      pay('', {}),
      pay(0, { assets: [{ unit: unitOf(1), quantity: '0' }] }),
    ];
    for (const output of open) {
      const result = select([utxo(50_000_000, { [unitOf(1)]: 5 })], [output]);
      expect(Object.keys(result).sort()).toEqual(
        ['type', 'fee', 'totalSpent', 'deposit', 'withdrawal', 'max'].sort(),
      );
      expect(result.type).toBe('nonfinal');
    }
  });

  it('of more than there is gets an error that says so', () => {
    expect(codeOf(() => select([], []))).toBe('UTXO_BALANCE_INSUFFICIENT');
    expect(codeOf(() => select([utxo(2_000_000)], [pay(3_000_000)]))).toBe(
      'UTXO_BALANCE_INSUFFICIENT',
    );
    const assets = [{ unit: unitOf(2), quantity: '60' }];
    const coins = [utxo(50_000_000, { [unitOf(2)]: 100 })];
    // Each for itself could be paid.
    expect(codeOf(() => select(coins, [pay(0, { assets }), pay(0, { assets })]))).toBe(
      'UTXO_BALANCE_INSUFFICIENT',
    );
    const dust = Array.from({ length: 600 }, () => utxo(1_000_000));
    expect(codeOf(() => select(dust, [pay(590_000_000)]))).toMatch('more coins than fit');
  });

  it('splits the change of many tokens', () => {
    const tokens = Object.fromEntries(
      Array.from({ length: 120 }, (_, index) => [`${HASH}${(index + 16).toString(16)}`, 3]),
    );
    const { outputs } = check([utxo(100_000_000, tokens)], [pay(2_000_000)]);
    expect(outputs.slice(1).map(({ assets }) => assets.length)).toEqual([50, 50, 20]);
    const params = getProtocolParams();
    const amount = 10_000_000n;
    const change = { output: { address: OWN, amount }, outputFee: 0n, minOutputAmount: 0n };
    expect(splitChangeOutput(getTxBuilder(params), 4310n, change, OWN)).toEqual([change]);
  });
});

describe('gifts of strangers', () => {
  it('of a worthless token, more than an output can hold, block no payment', () => {
    const unit = unitOf(1);
    const gifts = Array.from({ length: 3 }, () => utxo(2_000_000, { [unit]: 2n ** 64n - 2n }));
    const coins = [...gifts, utxo(3_000_000)];
    for (let round = 0; round < 10; round++) {
      const { outputs } = check(coins, [pay(4_500_000)]);
      expect(outputs.length).toBeGreaterThan(1);
    }
    // Three coins are more than two outputs, and each is as full as it may be.
    const { outputs } = check(coins, [pay(0, { setMax: true })]);
    expect(outputs.slice(1).map(({ assets }) => assets[0]?.quantity)).toEqual([
      (2n ** 64n - 1n).toString(),
      (2n ** 64n - 1n).toString(),
      (2n ** 64n - 4n).toString(),
    ]);
  });

  it('of hundreds of tokens do not hold the form up', () => {
    const coins = Array.from({ length: 300 }, (_, index) =>
      utxo(1_200_000, { [`${index.toString(16).padStart(56, '0')}${HASH.slice(0, 24)}`]: 1 }),
    );
    const start = performance.now();
    expect(codeOf(() => select(coins, [pay(300_000_000)]))).toBe('UTXO_BALANCE_INSUFFICIENT');
    // One after the other took four seconds.
    expect(performance.now() - start).toBeLessThan(1500);
  });
});

describe('staking', () => {
  const pool = '1b'.repeat(28);
  const register = { type: CertificateType.STAKE_REGISTRATION };
  const delegate = { type: CertificateType.STAKE_DELEGATION, pool };

  it('names the key of the account, and pays the deposit or gets it back', () => {
    const key = account.derive(2).derive(0).to_public().to_raw_key().hash().to_hex();
    expect(bytesToHex(getStakingKeyHash(accountPubKey))).toBe(key);
    const start = check([utxo(10_000_000)], [], { certificates: [register, delegate] });
    expect(start.deposit).toBe('2000000');
    const certificates = TransactionBody.from_hex(start.tx.body).certs();
    expect(certificates?.get(1).as_stake_delegation()?.pool_keyhash().to_hex()).toBe(pool);
    expect(
      certificates?.get(0).as_stake_registration()?.stake_credential().to_keyhash()?.to_hex(),
    ).toBe(key);
    const withdrawals = [{ stakeAddress: STAKE, amount: '3000000' }];
    const end = check([utxo(2_000_000)], [], {
      certificates: [{ type: CertificateType.STAKE_DEREGISTRATION }],
      withdrawals,
    });
    expect(end).toMatchObject({ deposit: '-2000000', withdrawal: '3000000' });
    expect(BigInt(end.outputs[0]?.amount ?? 0) + BigInt(end.fee)).toBe(7_000_000n);
    const vote = { type: CertificateType.VOTE_DELEGATION, dRep: { type: 2 } };
    check([utxo(10_000_000)], [], { certificates: [vote] });
  });

  it('knows what it costs, and what it can not do', () => {
    const deposit = (...certificates: (typeof register)[]) =>
      calculateRequiredDeposit(certificates, DEFAULT_PROTOCOL_PARAMS);
    expect(deposit(register, delegate as never)).toBe(2_000_000);
    const certificates = [{ type: CertificateType.STAKE_REGISTRATION_CONWAY }];
    expect(codeOf(() => select([utxo(9e6)], [], { certificates }))).toBe(
      'UNSUPPORTED_CERTIFICATE_TYPE',
    );
  });
});

it('holds outputs to the least that the public library asks for', () => {
  const cost = DataCost.new_coins_per_byte(BigNum.from_str('4310'));
  for (const assets of [[], [{ unit: unitOf(3), quantity: '5' }]]) {
    const output = buildTxOutput({ address: OTHER, amount: '1', assets }, OWN, 4310n);
    const theirs = TransactionOutput.from_bytes(encodeCbor(encodeOutput(output)));
    expect(output.amount.toString()).toBe(min_ada_for_output(theirs, cost).to_str());
    expect(getMinimumAda(output, 4310n)).toBe(output.amount);
  }
});

it('writes signatures as the standards have them', () => {
  const address = '01'.repeat(57);
  const { coseSignature, coseKey } = createCose('', 'ab'.repeat(64), address, 'cd'.repeat(32));
  expect(coseSignature).toBe(
    `845846a2012767${bytesToHex(new TextEncoder().encode('address'))}5839${address}a166686173686564f4405840${'ab'.repeat(64)}`,
  );
  expect(coseKey).toBe(`a4010103272006215820${'cd'.repeat(32)}`);
  const body = check([utxo(9_000_000)], [pay(2_000_000)]).tx.body;
  const byron = { type: 0, pubKey: '11'.repeat(32), signature: '22'.repeat(64) };
  const set = (witnesses: object[], testnet = false) =>
    Transaction.from_hex(
      korvelUtils.signTransaction(body, witnesses as never, { testnet }),
    ).witness_set();
  expect(set([byron]).bootstraps()).toBeUndefined();
  const chained = { ...byron, chainCode: '33'.repeat(32) };
  expect(bytesToHex(set([chained]).bootstraps()?.get(0).attributes() ?? hexToBytes(''))).toBe('a0');
  expect(bytesToHex(set([chained], true).bootstraps()?.get(0).attributes() ?? hexToBytes(''))).toBe(
    'a1024101',
  );
});

it('names representatives, coins and numbers alike in every form', () => {
  const drep = 'drep1ygqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqq7vlc9n';
  expect(korvelUtils.drepIdToHex(drep)).toBe('00'.repeat(28));
  const coins = [utxo(1), utxo(2)];
  expect(orderInputs(coins, { inputs: [...coins].reverse() })).toEqual([...coins].reverse());
  const upper = { ...utxo(1), txHash: 'AB'.repeat(32) };
  expect(() => orderInputs([upper], { inputs: [upper] })).toThrow('THIS SHOULD NOT HAPPEN');
  expect(getUnsatisfiedAssets([utxo(5)], [pay(6)])).toEqual(['lovelace']);
  expect(getQuantity(coins[0]?.amount ?? [], 'lovelace')).toBe(1n);
  const map = new CborMap([
    [24, -25],
    ['a', [2n ** 32n, true]],
  ]);
  expect(bytesToHex(encodeCbor(map))).toBe(
    'a218183818616182 1b0000000100000000f5'.replace(' ', ''),
  );
});
