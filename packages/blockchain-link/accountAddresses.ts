import type {
  AccountAddresses,
  LinkAddress,
  LinkTransaction,
  LinkVinVout,
} from '@korvel/blockchain-link-types';
import { BigNumber, type BigNumberValue } from '@korvel/utils';

export const toAddressSet = (addresses: readonly LinkAddress[]): Set<string> =>
  new Set(addresses.map(({ address }) => address));

type Addressed = { addresses?: readonly string[] | null };

export const isAt = (owned: ReadonlySet<string>, { addresses }: Addressed): boolean =>
  !!addresses?.some((address) => owned.has(address));

/** The inputs or outputs that belong to the account. */
export function filterTargets<T extends Addressed>(
  addresses: readonly LinkAddress[],
  targets: readonly T[],
): T[] {
  const owned = toAddressSet(addresses);
  return targets.filter((target) => isAt(owned, target));
}

/** For `reduce`, started at 0. */
export const sumVinVout = (sum: BigNumberValue, { value }: Pick<LinkVinVout, 'value'>): BigNumber =>
  new BigNumber(sum).plus(value || 0);

/** An account's addresses, prepared once for all transactions of an answer. */
export type IndexedAddresses = {
  descriptor: string | undefined;
  all: string[];
  allSet: Set<string>;
  changeSet: Set<string>;
};

export function indexAccountAddresses(
  addresses: AccountAddresses | string | undefined,
): IndexedAddresses {
  const isRecord = typeof addresses === 'object';
  const all = isRecord
    ? [...addresses.change, ...addresses.used, ...addresses.unused].map(({ address }) => address)
    : addresses
      ? [addresses]
      : [];
  return {
    descriptor: isRecord ? undefined : addresses,
    all,
    allSet: new Set(all),
    changeSet: toAddressSet(isRecord ? addresses.change : []),
  };
}

const isPending = ({ blockHeight = 0 }: LinkTransaction) => blockHeight <= 0;

/** A nonce is used once: a pending transaction that lost it to a mined one will never be mined. */
export function filterShadowedPendingTxsByNonce(
  transactions: readonly LinkTransaction[],
  address: string,
): LinkTransaction[] {
  const own = address.toLowerCase();
  const nonceOf = ({ details, ethereumSpecific }: LinkTransaction) =>
    details.vin.some(({ addresses }) => addresses.some((one) => one.toLowerCase() === own))
      ? ethereumSpecific?.nonce
      : undefined;
  const mined = new Set(transactions.filter((one) => !isPending(one)).map(nonceOf));
  mined.delete(undefined);
  return transactions.filter((one) => !isPending(one) || !mined.has(nonceOf(one)));
}
