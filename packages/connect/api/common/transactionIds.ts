import type { CoinSymbol } from '../../data/coinInfo';
import { getScriptType, validatePath } from '../../utils/paths';

type Input = {
  prev_hash: string;
  address_n?: string | readonly number[];
  script_type?: string;
  orig_hash?: string;
};

const distinct = (ids: (string | undefined)[]): string[] => [
  ...new Set(ids.filter((id) => id !== undefined)),
];

const isTaproot = ({ script_type, address_n }: Input): boolean =>
  (script_type ?? (address_n && getScriptType(validatePath(address_n)))) === 'SPENDTAPROOT';

/**
 * The transactions that the device has to see to know what its inputs are worth. Signatures of newer
 * kinds cover all amounts, so there the device needs none.
 */
export function getPreviousTxids(
  inputs: readonly Input[],
  coin: CoinSymbol | string,
  { version = 5 }: { version?: number } = {},
): string[] {
  const isZcash = coin.toLowerCase() === 'zec' && version >= 5;
  if (isZcash || inputs.every(isTaproot)) return [];
  return distinct(inputs.map(({ prev_hash }) => prev_hash));
}

/** The transactions that a new one replaces. */
export const getOriginalTxids = (
  inputs: readonly { orig_hash?: string }[],
  outputs: readonly { orig_hash?: string }[],
): string[] => distinct([...inputs, ...outputs].map(({ orig_hash }) => orig_hash));
