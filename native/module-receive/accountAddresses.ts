import { selectAccountByKey } from '@velto-common/accounts';
import { selectCurrentFreshAddress, selectTouchedAddresses } from '@velto-common/receive';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import type { Account, AccountKey } from '@velto-common/wallet-types';

export type ReceiveAddress = {
  path: string;
  address: string;
  transfers: number;
  received?: string;
};

/** The one address of an account that has no others. */
const getOwnAddress = ({ path, descriptor, history }: Account): ReceiveAddress => ({
  path,
  address: descriptor,
  transfers: history.total,
});

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** What the user has given out or can give out: the fresh one, those revealed and those paid to. */
export const selectReceiveAddresses = createSelector(
  [selectAccountByKey, selectCurrentFreshAddress, selectTouchedAddresses],
  (account, fresh, touched): ReceiveAddress[] => {
    if (!account) return [];
    const { unused, used } = account.addresses ?? { unused: [getOwnAddress(account)], used: [] };
    const revealed = new Set([fresh, ...touched].map((one) => one?.path));
    // Both lists run from the first address to the last: the newest are wanted on top.
    return [...used, ...unused.filter(({ path }) => revealed.has(path))].reverse();
  },
);

export const selectReceiveAddress = (
  state: RootState,
  accountKey: AccountKey,
  path: string,
): ReceiveAddress | undefined => {
  const account = selectAccountByKey(state, accountKey);
  if (!account) return undefined;
  const { unused, used } = account.addresses ?? { unused: [getOwnAddress(account)], used: [] };
  return [...unused, ...used].find((one) => one.path === path);
};
