/** Calls after which others may take tokens: what follows their names is who, and how much. */
const GIVING = ['095ea7b3', '39509351'];
const GIVING_ALL = 'a22cb465';

const NAME = 8;
const WORD = 64;
/** No token has as many: a permission for them is one for everything. */
const UNLIMITED = 2n ** 128n;

export type GivenAllowance = {
  spender: string;
  /** In the smallest unit; missing where there is no limit. */
  limit?: string;
};

/**
 * Tells from the bytes alone that somebody could take the account's tokens: no scan service has to. Contracts ignore
 * what stands behind, so that is no reason to see nothing.
 */
export function readGivenAllowance(data: string): GivenAllowance | undefined {
  const hex = data.replace(/^0x/i, '').toLowerCase();
  const name = hex.slice(0, NAME);
  const isForAll = name === GIVING_ALL;
  if (!(isForAll || GIVING.includes(name)) || hex.length < NAME + 2 * WORD) return undefined;
  const spender = `0x${hex.slice(NAME + 24, NAME + WORD)}`;
  const amount = BigInt(`0x${hex.slice(NAME + WORD, NAME + 2 * WORD)}`);
  if (amount === 0n) return undefined;
  return { spender, limit: isForAll || amount >= UNLIMITED ? undefined : amount.toString() };
}
