import {
  type AccountAddresses,
  CustomError,
  type LinkAddress,
  type LinkTransaction,
} from '@korvel/blockchain-link-types';

/** The last two levels of a path: 1 for change or 0, and the place on that chain. */
const levelsOf = ({ path }: LinkAddress) => path.split('/').slice(-2).map(Number);
const placeOf = (address: LinkAddress) => levelsOf(address)[1] as number;

/** Wallets stop to look behind so many unused addresses. */
const GAP_LIMIT = 20;

/** The address at a place, which follows from the account's key. */
type Derive = (chain: 'receive' | 'change', index: number) => string;

const refuse = (address: string) => {
  throw new CustomError('invalid_answer', `The backend names a wrong address: ${address}`);
};

/**
 * Change goes to the first address of its chain that was never used, and so does the next payment. An indexer
 * could name a stranger's, or leave some out. What lies behind is nobody's business: strangers may have paid
 * there, and some servers list more than others.
 */
export function checkOwnAddresses(
  { change, used, unused }: AccountAddresses,
  derive: Derive,
): void {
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

export const isNamedBy = (address: string, { details }: LinkTransaction): boolean =>
  [...details.vin, ...details.vout].some(({ addresses }) => addresses?.includes(address));

/** Once paid, an address stays so. */
const paid = new Set<string>();

/**
 * A server that calls thousands of addresses used would have the next payment go to where no other wallet finds
 * it. So it has to show a payment to one of those before: any, as a single one may be paid for the purpose.
 */
export async function checkLastUsed(
  { used, unused }: AccountAddresses,
  derive: Derive,
  hasPayment: (address: string) => Promise<boolean>,
): Promise<void> {
  const next = Math.min(used.length, ...unused.map(placeOf));
  if (next < GAP_LIMIT) return;
  const isLast = (one: LinkAddress) => placeOf(one) < next && placeOf(one) >= next - GAP_LIMIT;
  if (used.some((one) => isLast(one) && paid.has(one.address))) return;
  const address = derive('receive', next - 1 - Math.floor(Math.random() * GAP_LIMIT));
  if (!(await hasPayment(address))) refuse(address);
  paid.add(address);
}
