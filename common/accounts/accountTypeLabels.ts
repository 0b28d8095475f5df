import type { AccountType, NetworkType } from '@velto-networks/core';

const BITCOIN: Partial<Record<AccountType, string>> = {
  taproot: 'Taproot',
  segwit: 'Legacy SegWit',
  legacy: 'Legacy',
};
const OTHERS: Partial<Record<AccountType, string>> = {
  legacy: 'Legacy',
  ledger: 'Ledger',
  root: 'Root',
};

/** Nothing for the normal kind, which needs no word beside the account's name. */
export const getFormattedAccountType = (
  networkType: NetworkType,
  accountType: AccountType,
): string | undefined => (networkType === 'bitcoin' ? BITCOIN : OTHERS)[accountType];

export function getFormattedAccountTypeWithDefault(
  networkType: NetworkType,
  accountType: AccountType,
): string | undefined {
  if (accountType === 'normal') return networkType === 'bitcoin' ? 'SegWit' : 'Default';
  return getFormattedAccountType(networkType, accountType);
}
