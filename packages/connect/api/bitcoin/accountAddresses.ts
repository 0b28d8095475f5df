import type { AccountAddresses, LinkAddress } from '@korvel/blockchain-link-types';

export type FindAddress = (addressOrPath: string) => LinkAddress | undefined;

/** Finds the account's addresses, by themselves or by their paths. There may be thousands, and as many inputs. */
export function indexAddresses(addresses?: AccountAddresses): FindAddress {
  const { change = [], used = [], unused = [] } = addresses ?? {};
  const index = new Map<string, LinkAddress>();
  for (const one of [...change, ...used, ...unused]) index.set(one.address, one).set(one.path, one);
  return (addressOrPath) => index.get(addressOrPath);
}
