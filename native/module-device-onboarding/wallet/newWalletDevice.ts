import { atom } from 'jotai';

/** The id of the device that was last asked for a new wallet. A wiped one has another id. */
export const newWalletDeviceAtom = atom<string | null>();
