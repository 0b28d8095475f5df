import type { AccountKey } from '@velto-common/wallet-types';
import { atom, useAtomValue } from 'jotai';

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

export const useAddressCheck = (checked: Checked): AddressCheck | undefined =>
  useAtomValue(checksAtom).get(getId(checked));
