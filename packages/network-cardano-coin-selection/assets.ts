import { hexToBytes } from '@korvel/utils';
import { CborMap } from './cbor';
import { LOVELACE } from './constants';
import type { CardanoAsset, CardanoOutput, CardanoUtxo } from './types';

const POLICY_DIGITS = 56;

/** By policy and name. */
export type MultiAsset = Map<string, Map<string, bigint>>;

export const bigNumFromStr = (text: string): bigint => BigInt(text);

export const splitUnit = (unit: string) => ({
  policyId: unit.slice(0, POLICY_DIGITS),
  assetNameBytes: unit.slice(POLICY_DIGITS),
});

/** Shorter names come first: the order in which the network's own tools and devices write them. */
const byLengthAndText = ([a]: readonly [string, unknown], [b]: readonly [string, unknown]) =>
  a.length - b.length || (a < b ? -1 : 1);

export function buildMultiAsset(assets: readonly CardanoAsset[]): MultiAsset {
  const value: MultiAsset = new Map();
  for (const { unit, quantity } of assets) {
    const { policyId, assetNameBytes } = splitUnit(unit);
    const policy = value.get(policyId) ?? new Map<string, bigint>();
    value.set(policyId, policy.set(assetNameBytes, BigInt(quantity || '0')));
  }
  return value;
}

const sortEntries = <T>(map: ReadonlyMap<string, T>) => [...map].sort(byLengthAndText);

export const multiAssetToArray = (value?: MultiAsset): CardanoAsset[] =>
  value
    ? sortEntries(value).flatMap(([policy, names]) =>
        sortEntries(names).map(([name, quantity]) => ({
          quantity: quantity.toString(),
          unit: `${policy}${name}`,
        })),
      )
    : [];

export const encodeMultiAsset = (value: MultiAsset): CborMap =>
  new CborMap(
    sortEntries(value).map(([policy, names]) => [
      hexToBytes(policy),
      new CborMap(sortEntries(names).map(([name, quantity]) => [hexToBytes(name), quantity])),
    ]),
  );

export const getQuantity = (assets: readonly CardanoAsset[], unit: string): bigint =>
  BigInt(assets.find((asset) => asset.unit === unit)?.quantity || '0');

export const getUtxoQuantity = (utxos: readonly CardanoUtxo[], unit: string): bigint =>
  utxos.reduce((sum, { amount }) => sum + getQuantity(amount, unit), 0n);

export const getOutputQuantity = (
  outputs: readonly CardanoOutput[],
  unit: string = LOVELACE,
): bigint =>
  outputs.reduce(
    (sum, { amount, assets }) =>
      sum + (unit === LOVELACE ? BigInt(amount || '0') : getQuantity(assets, unit)),
    0n,
  );

/** A deposit leaves the account like a payment; a refund is no payment. */
export const getUserOutputQuantityWithDeposit = (
  outputs: readonly CardanoOutput[],
  deposit: number,
  unit: string = LOVELACE,
): bigint => getOutputQuantity(outputs, unit) + BigInt(Math.max(0, deposit));

/** How much coins hold of each token, in the order in which they appear. */
export function sumTokens(utxos: readonly CardanoUtxo[]): Map<string, bigint> {
  const sums = new Map<string, bigint>();
  for (const { amount } of utxos)
    for (const { unit, quantity } of amount)
      if (unit !== LOVELACE) sums.set(unit, (sums.get(unit) ?? 0n) + BigInt(quantity || '0'));
  return sums;
}
