import { isAddressOfAccount } from '@velto-common/receive';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { atom, useAtomValue } from 'jotai';
import { useMemo } from 'react';

/** What the device has said of an address since the app was started. */
export type AddressCheck = 'confirmed' | 'foreign';

type Checked = { accountKey: AccountKey; address: string };

/** By the address itself: another one in its place has not been checked. */
const checksAtom = atom<ReadonlyMap<string, AddressCheck>>(new Map());
const getId = ({ accountKey, address }: Checked) => `${accountKey}/${address}`;

export const addressCheckedAtom = atom(
  null,
  (get, set, { check, ...checked }: Checked & { check: AddressCheck }) =>
    set(checksAtom, new Map(get(checksAtom)).set(getId(checked), check)),
);

type ShownAddress = { path: string; address: string };

export function useAddressCheck(
  account: Account | undefined,
  shown: ShownAddress | undefined,
): AddressCheck | undefined {
  const checks = useAtomValue(checksAtom);
  const isForeign = useMemo(
    () => account && shown && !isAddressOfAccount(account, shown),
    [account, shown],
  );
  if (!account || !shown) return undefined;
  return isForeign ? 'foreign' : checks.get(getId({ accountKey: account.key, ...shown }));
}
