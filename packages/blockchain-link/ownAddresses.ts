import {
  type AccountAddresses,
  CustomError,
  type LinkAddress,
} from '@korvel/blockchain-link-types';

/** Wallets stop to look behind so many unused addresses. */
const GAP_LIMIT = 20;

/** The last two levels of a path: 1 for change or 0, and the place on that chain. */
const levelsOf = ({ path }: LinkAddress) => path.split('/').slice(-2).map(Number);
const placeOf = (address: LinkAddress) => levelsOf(address)[1] as number;

type Options = {
  gap?: number;
  /** The address at a place, which follows from the account's key. */
  derive: (chain: 'receive' | 'change', index: number) => string;
};

/**
 * Change goes to the first address of its chain that was never used, and so does the next payment. An indexer
 * could name a stranger's, or one so far out that no other wallet would ever look for money there.
 */
export function checkOwnAddresses(
  { change, used, unused }: AccountAddresses,
  { gap = GAP_LIMIT, derive }: Options,
): void {
  const refuse = (address: string) => {
    throw new CustomError('invalid_answer', `The backend names a wrong address: ${address}`);
  };
  for (const [level, chain] of (['receive', 'change'] as const).entries()) {
    const listed = [...change, ...used, ...unused]
      .filter((address) => levelsOf(address)[0] === level)
      .sort((a, b) => placeOf(a) - placeOf(b));
    let unusedInARow = 0;
    for (const [index, one] of listed.entries()) {
      unusedInARow = one.transfers ? 0 : unusedInARow + 1;
      if (placeOf(one) !== index || unusedInARow > Math.max(gap, GAP_LIMIT)) refuse(one.address);
    }
    const next = listed.find(({ transfers }) => !transfers);
    if (next && derive(chain, placeOf(next)) !== next.address) refuse(next.address);
  }
}
