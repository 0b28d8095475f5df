import { getOutputQuantity, getQuantity, getUtxoQuantity } from './assets';
import { LOVELACE } from './constants';
import type { TransactionBody } from './txBuilder';
import type { CardanoOutput, CardanoUtxo } from './types';

/** What the outputs want and the coins don't have. */
export function getUnsatisfiedAssets(
  utxos: readonly CardanoUtxo[],
  outputs: readonly CardanoOutput[],
): string[] {
  const missing = outputs.flatMap(({ assets: [asset] }) =>
    asset && getUtxoQuantity(utxos, asset.unit) < BigInt(asset.quantity || '0') ? [asset.unit] : [],
  );
  if (getUtxoQuantity(utxos, LOVELACE) < getOutputQuantity(outputs)) missing.push(LOVELACE);
  return missing;
}

/** An output that takes all of an asset needs all coins that hold some of it. */
export function getInitialUtxoSet(
  utxos: readonly CardanoUtxo[],
  maxOutput?: CardanoOutput,
): { used: CardanoUtxo[]; remaining: CardanoUtxo[] } {
  if (!maxOutput) return { used: [], remaining: [...utxos] };
  const unit = maxOutput.assets[0]?.unit ?? LOVELACE;
  const isHolding = ({ amount }: CardanoUtxo) => amount.some((asset) => asset.unit === unit);
  return {
    used: utxos.filter(isHolding),
    remaining: utxos.filter((utxo) => !isHolding(utxo)),
  };
}

export function orderInputs(
  utxos: readonly CardanoUtxo[],
  { inputs }: Pick<TransactionBody, 'inputs'>,
): CardanoUtxo[] {
  return inputs.map((input) => {
    const found = utxos.find(
      ({ txHash, outputIndex }) =>
        txHash === input.txHash.toLowerCase() && outputIndex === input.outputIndex,
    );
    if (!found)
      throw new Error(
        'Failed to order the utxos to match the order of inputs in constructed tx. THIS SHOULD NOT HAPPEN',
      );
    return found;
  });
}

export const byQuantity = (unit: string) => (a: CardanoUtxo, b: CardanoUtxo) => {
  const difference = getQuantity(b.amount, unit) - getQuantity(a.amount, unit);
  return difference > 0n ? 1 : difference < 0n ? -1 : 0;
};
