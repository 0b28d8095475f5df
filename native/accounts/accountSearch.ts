import { BigNumber } from '@korvel/utils';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account, AccountToken } from '@velto-common/wallet-types';
import { getAccountAddresses } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

type SearchOptions = {
  coinsFilter?: NetworkSymbol | NetworkSymbol[];
  accountLabel: string;
  tokensMatch?: boolean;
  searchableTokens?: AccountToken[];
  /** As the user reads it. */
  accountTypeName?: string;
};

export function accountSearchFn(
  account: Account,
  text: string,
  {
    coinsFilter = [],
    accountLabel,
    tokensMatch = true,
    searchableTokens = account.tokens ?? [],
    accountTypeName = '',
  }: SearchOptions,
): boolean {
  const { symbol, accountType, index, descriptor, networkType } = account;
  const coins = [coinsFilter].flat();
  if (coins.length && !coins.includes(symbol)) return false;

  const query = text.trim().toLowerCase();
  if (!query) return true;

  const { name, displaySymbol } = getNetwork(symbol);
  const contains = (searched?: string) => searched?.toLowerCase().includes(query) === true;
  const startsWith = (searched: string) => searched.toLowerCase().startsWith(query);
  return (
    contains(`#${index + 1} ${accountType}`) ||
    startsWith(symbol) ||
    startsWith(displaySymbol) ||
    contains(name) ||
    startsWith(accountType) ||
    contains(accountTypeName) ||
    descriptor.toLowerCase() === query ||
    getAccountAddresses(account).some(({ address }) => address.toLowerCase() === query) ||
    (networkType === 'ripple' && contains('ripple')) ||
    contains(accountLabel) ||
    (tokensMatch &&
      searchableTokens.some(
        (token) =>
          new BigNumber(token.balance || 0).gt(0) &&
          [token.name, token.symbol, token.contract].some(contains),
      ))
  );
}
