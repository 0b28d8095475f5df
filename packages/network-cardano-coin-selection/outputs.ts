import { decodeAddress } from './addresses';
import { buildMultiAsset, encodeMultiAsset, type MultiAsset } from './assets';
import { type CborValue, encodeCbor } from './cbor';
import type { CardanoOutput, CardanoProtocolParams } from './types';

/** An output as it stands in a transaction. */
export type BuiltOutput = { address: string; amount: bigint; assets?: MultiAsset };

/** Lovelace for each byte that the network has to keep. */
export type DataCost = bigint;
export const getDataCost = ({ coinsPerUtxoByte }: CardanoProtocolParams): DataCost =>
  BigInt(coinsPerUtxoByte);

/** Bytes that every output costs besides its own. */
const OVERHEAD = 160;

export const encodeOutput = ({ address, amount, assets }: BuiltOutput): CborValue => [
  decodeAddress(address),
  assets?.size ? [amount, encodeMultiAsset(assets)] : amount,
];

const getSize = (output: BuiltOutput) => encodeCbor(encodeOutput(output)).length;

/** The least that an output has to hold. A larger amount may itself need more room. */
export function getMinimumAda(output: BuiltOutput, dataCost: DataCost): bigint {
  let { amount } = output;
  for (;;) {
    const minimum = BigInt(OVERHEAD + getSize({ ...output, amount })) * dataCost;
    if (amount >= minimum) return minimum;
    amount = minimum;
  }
}

export function buildTxOutput(
  { address, amount, assets }: CardanoOutput,
  fallbackAddress: string,
  dataCost: DataCost,
): BuiltOutput {
  const output: BuiltOutput = {
    address: address || fallbackAddress,
    amount: BigInt(amount || '0'),
    ...(assets.length > 0 && { assets: buildMultiAsset(assets) }),
  };
  const minimum = getMinimumAda(output, dataCost);
  return output.amount < minimum ? { ...output, amount: minimum } : output;
}
