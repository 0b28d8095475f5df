import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { selectTokenDefinitions } from '@velto-common/token-definitions';
import type { NetworkSymbol } from '@velto-networks/core';
import { keepingSameList, selectVisibleDeviceAccounts } from './accountsSelectors';
import { getAccountHiddenReasons, type TokenHiddenReason } from './accountTokens';

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** What is learned of one network's tokens must not look like news of the others. */
const selectReasonsByAccount = createSelector(
  [selectVisibleDeviceAccounts, selectTokenDefinitions],
  (accounts, definitions) =>
    accounts.map((account) => getAccountHiddenReasons(account, definitions[account.symbol]?.coin)),
  keepingSameList,
);

/** Why tokens of the selected wallet are hidden: by network, then by contract as accounts spell it. */
export const selectHiddenTokenReasons = createSelector([selectReasonsByAccount], (accounts) => {
  const hidden = new Map<NetworkSymbol, Map<string, TokenHiddenReason>>();
  for (const { symbol, reasons } of accounts) {
    if (reasons.size) hidden.set(symbol, new Map([...(hidden.get(symbol) ?? []), ...reasons]));
  }
  return hidden;
});
