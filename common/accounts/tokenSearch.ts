import type { AccountToken } from '@velto-common/wallet-types';

type SearchedToken = Pick<AccountToken, 'contract' | 'name' | 'symbol'>;

export function isTokenMatchesSearch(token: SearchedToken, search: string): boolean {
  const query = search.trim().toLowerCase();
  return [token.name, token.symbol, token.contract].some((text) =>
    text?.toLowerCase().includes(query),
  );
}

/** Also by the id of one piece of a collection. */
export const isNftMatchesSearch = (
  token: SearchedToken & Pick<AccountToken, 'ids' | 'multiTokenValues'>,
  search: string,
): boolean =>
  isTokenMatchesSearch(token, search) ||
  [...(token.ids ?? []), ...(token.multiTokenValues ?? []).map(({ id }) => id)].includes(
    search.trim(),
  );
