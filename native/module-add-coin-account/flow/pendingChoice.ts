import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import { atom } from 'jotai';

/** What the user is about to add, while he is still asked for the kind of account. */
export const pendingChoiceAtom = atom<{
  networkSymbol: NetworkSymbol;
  accountType: AccountType;
} | null>(null);
