import type { LinkAddress } from '@korvel/blockchain-link-types';
import { comparePath, validatePath } from '@korvel/connect';
import type { Account } from '@velto-common/wallet-types';

type RevealedAddress = { path: string };

type AddressRecord = Required<LinkAddress>;

const withAmounts = (address: LinkAddress): AddressRecord => ({
  balance: '0',
  sent: '0',
  received: '0',
  ...address,
});

const getOwnAddress = ({ path, descriptor, history }: Account): AddressRecord =>
  withAmounts({ path, address: descriptor, transfers: history.total });

/** Unused addresses that may be given out, none of them before one that was given out already. */
function getFreshAddresses(
  account: Account,
  revealed: readonly RevealedAddress[],
  skipped: readonly string[],
  isAccountUtxoBased: boolean,
): AddressRecord[] {
  if (!isAccountUtxoBased) return [getOwnAddress(account)];
  const unused = account.addresses?.unused.map(withAmounts) ?? [getOwnAddress(account)];
  const revealedPaths = revealed.map(({ path }) => validatePath(path));
  return unused.filter(({ path, address }) => {
    const own = validatePath(path);
    return (
      !skipped.includes(address) && revealedPaths.every((other) => comparePath(own, other) > 0)
    );
  });
}

export const getFirstFreshAddress = (
  ...args: Parameters<typeof getFreshAddresses>
): AddressRecord | undefined => getFreshAddresses(...args)[0];

type ReceiveState = {
  account: Account;
  /** The addresses that the user has revealed. */
  touchedAddresses: readonly RevealedAddress[];
  /** Unused, but the user's label says that somebody knows them. */
  labeledUnusedAddresses: readonly string[];
  /** Unused, but a pending transaction pays to them. */
  pendingAddresses: readonly string[];
  isAccountUtxoBased: boolean;
};

export function getReceiveAddressForFlowEntry({
  account,
  touchedAddresses,
  labeledUnusedAddresses,
  pendingAddresses,
  isAccountUtxoBased,
}: ReceiveState): AddressRecord | undefined {
  const skipped = [...labeledUnusedAddresses, ...pendingAddresses];
  return (
    getFirstFreshAddress(account, touchedAddresses, skipped, isAccountUtxoBased) ??
    // All that the wallet would find again are given out: better one of them than none.
    getFirstFreshAddress(account, [], pendingAddresses, isAccountUtxoBased) ??
    getFirstFreshAddress(account, [], [], isAccountUtxoBased)
  );
}

export function getReceiveAddressToAdd({
  account,
  touchedAddresses,
  labeledUnusedAddresses,
  pendingAddresses,
  currentFreshAddress,
  isAccountUtxoBased,
}: ReceiveState & { currentFreshAddress?: RevealedAddress }):
  | { path: string; address: string }
  | undefined {
  if (!isAccountUtxoBased) return undefined;
  const revealed = currentFreshAddress
    ? [...touchedAddresses, currentFreshAddress]
    : touchedAddresses;
  const skipped = [...labeledUnusedAddresses, ...pendingAddresses];
  const next = getFirstFreshAddress(account, revealed, skipped, isAccountUtxoBased);
  return next && { path: next.path, address: next.address };
}
