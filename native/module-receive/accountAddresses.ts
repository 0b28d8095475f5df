import { selectAccountByKey } from '@velto-common/accounts';
import { selectCurrentFreshAddress, selectTouchedAddresses } from '@velto-common/receive';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { type AddressLabelRow, selectVeltoSyncAddressLabels } from '@velto-common/velto-sync';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { isAccountFailed } from '@velto-common/wallet-utils';
import { selectIsLabellingAllowed } from '@velto-native/accounts';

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

const NO_LABELS: readonly AddressLabelRow[] = [];
const selectAddressLabels = (state: RootState, accountKey: AccountKey) => {
  const account = selectAccountByKey(state, accountKey);
  return account && selectIsLabellingAllowed(state)
    ? selectVeltoSyncAddressLabels(state, account.deviceState)
    : NO_LABELS;
};

/** An address with a name was given to somebody, perhaps from another phone. */
export const selectLabelledAddresses = createSelector(
  [selectAddressLabels],
  (labels): readonly string[] => labels.flatMap(({ address, label }) => (label ? address : [])),
);

/** What the user has given out or can give out: the fresh one, those revealed and those paid to. */
export const selectReceiveAddresses = createSelector(
  [selectAccountByKey, selectCurrentFreshAddress, selectTouchedAddresses, selectLabelledAddresses],
  (account, fresh, touched, labelled): ReceiveAddress[] => {
    if (!account || isAccountFailed(account)) return [];
    const { unused, used } = account.addresses ?? { unused: [getOwnAddress(account)], used: [] };
    const revealed = new Set([fresh, ...touched].map((one) => one?.path));
    // Both lists run from the first address to the last: the newest are wanted on top.
    const isKnown = ({ path, address }: ReceiveAddress) =>
      revealed.has(path) || labelled.includes(address);
    return [...used, ...unused.filter(isKnown)].reverse();
  },
);

export const selectReceiveAddress = (
  state: RootState,
  accountKey: AccountKey,
  path: string,
): ReceiveAddress | undefined => {
  const account = selectAccountByKey(state, accountKey);
  if (!account || isAccountFailed(account)) return undefined;
  const { unused, used } = account.addresses ?? { unused: [getOwnAddress(account)], used: [] };
  return [...unused, ...used].find((one) => one.path === path);
};
