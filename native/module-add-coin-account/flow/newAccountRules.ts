// Which account an added one is. Pure, so that the rules can be read and tried in one place.
import type { Account, AccountBackendType } from '@velto-common/wallet-types';
import { isAccountFailed, isEvmNetwork } from '@velto-common/wallet-utils';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';

/** More accounts of one kind only make a wallet slow to search. */
export const VISIBLE_ACCOUNTS_LIMIT = 10;

type Kind = { symbol: NetworkSymbol; accountType: AccountType };

export const getAccountsOfKind = (
  accounts: readonly Account[],
  { symbol, accountType }: Kind,
): Account[] =>
  accounts.filter((account) => account.symbol === symbol && account.accountType === accountType);

export type Refusal = 'tooManyAccounts' | 'unreadAccount' | 'anotherEmptyAccount';

/** Why no further account of a kind is added, if there is a reason. */
export function getRefusal(
  accounts: readonly Account[],
  symbol: NetworkSymbol,
): Refusal | undefined {
  if (isEvmNetwork(symbol)) return undefined;
  const visible = accounts.filter((account) => account.visible);
  if (visible.length >= VISIBLE_ACCOUNTS_LIMIT) return 'tooManyAccounts';
  // An unread account has no balance here, and may well be in use.
  if (visible.some(isAccountFailed)) return 'unreadAccount';
  // Other wallets stop their search at an account that was never used.
  return visible.some(({ empty }) => empty) ? 'anotherEmptyAccount' : undefined;
}

const byIndex = (a: Account, b: Account) => a.index - b.index;

/** The search keeps the last account of each kind, which is empty, out of sight. */
export const findHiddenEmptyAccount = (accounts: readonly Account[]): Account | undefined =>
  accounts.filter(({ empty, visible }) => empty && !visible).sort(byIndex)[0];

export function getNextEvmAccount(accounts: readonly Account[]): {
  index: number;
  backendType?: AccountBackendType;
} {
  const last = accounts
    .filter(({ visible }) => visible)
    .sort(byIndex)
    .at(-1);
  return {
    index: last ? last.index + 1 : 0,
    backendType: last?.backendType === 'coinjoin' ? undefined : last?.backendType,
  };
}
