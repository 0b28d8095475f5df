// What was composed, in the device's own form.
import { buildMultiAsset, multiAssetToArray, splitUnit } from './assets';
import { LOVELACE } from './constants';
import type { CardanoAsset, CardanoOutput, CardanoUtxo } from './types';

export { drepIdToHex } from './addresses';
export { signTransaction } from './signing';

export type DeviceTokenBundle = {
  policyId: string;
  tokenAmounts: { assetNameBytes: string; amount: string }[];
}[];

export type DeviceInput = { path?: string; prev_hash: string; prev_index: number };

export type ChangeParameters = { addressType: number; path: string; stakingPath: string };
export type DeviceOutput = {
  amount: string;
  tokenBundle?: DeviceTokenBundle;
} & ({ address: string } | { addressParameters: ChangeParameters });

export function transformToTokenBundle(assets: readonly CardanoAsset[]): DeviceTokenBundle {
  const groups = new Map<string, DeviceTokenBundle[number]>();
  const tokens = assets.filter(({ unit }) => unit !== LOVELACE);
  // In the order of the transaction: the device hashes them as it gets them.
  for (const { unit, quantity } of multiAssetToArray(buildMultiAsset(tokens))) {
    const { policyId, assetNameBytes } = splitUnit(unit);
    const group = groups.get(policyId) ?? { policyId, tokenAmounts: [] };
    group.tokenAmounts.push({ assetNameBytes, amount: quantity });
    groups.set(policyId, group);
  }
  return [...groups.values()];
}

export const transformToKorvelInputs = (utxos: readonly CardanoUtxo[]): DeviceInput[] =>
  utxos.map(({ path, txHash, outputIndex }) => ({
    path,
    prev_hash: txHash,
    prev_index: outputIndex,
  }));

/** The device makes the address of the change itself, so that nobody can put another there. */
export const transformToKorvelOutputs = (
  outputs: readonly CardanoOutput[],
  addressParameters: ChangeParameters,
): DeviceOutput[] =>
  outputs.map(({ isChange, address = '', amount = '0', assets }) => {
    const tokenBundle = transformToTokenBundle(assets);
    return {
      ...(isChange ? { addressParameters } : { address }),
      amount,
      ...(tokenBundle.length > 0 && { tokenBundle }),
    };
  });
