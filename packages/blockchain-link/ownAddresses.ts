import {
  type AccountAddresses,
  CustomError,
  type LinkAddress,
} from '@korvel/blockchain-link-types';

/** The last two levels of a path: 1 for change or 0, and the place on that chain. */
const levelsOf = ({ path }: LinkAddress) => path.split('/').slice(-2).map(Number);
const placeOf = (address: LinkAddress) => levelsOf(address)[1] as number;

/** The address at a place, which follows from the account's key. */
type Derive = (chain: 'receive' | 'change', index: number) => string;

/**
 * Change goes to the first address of its chain that was never used, and so does the next payment. An indexer
 * could name a stranger's, or leave some out. What lies behind is nobody's business: strangers may have paid
 * there, and some servers list more than others.
 */
export function checkOwnAddresses(
  { change, used, unused }: AccountAddresses,
  derive: Derive,
): void {
  const refuse = (address: string) => {
    throw new CustomError('invalid_answer', `The backend names a wrong address: ${address}`);
  };
  for (const [level, chain] of (['receive', 'change'] as const).entries()) {
    const listed = [...change, ...used, ...unused]
      .filter((address) => levelsOf(address)[0] === level)
      .sort((a, b) => placeOf(a) - placeOf(b));
    const next = listed.findIndex(({ transfers }) => !transfers);
    const upToNext = next < 0 ? listed : listed.slice(0, next + 1);
    for (const [index, one] of upToNext.entries()) if (placeOf(one) !== index) refuse(one.address);
    const free = listed[next];
    if (free && derive(chain, next) !== free.address) refuse(free.address);
  }
}
