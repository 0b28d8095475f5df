import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { selectAccountTransactions } from '@velto-common/transactions';
import type { AccountKey } from '@velto-common/wallet-types';
import { findToken } from '@velto-common/wallet-utils';

/** Without a token any payment counts. */
export const selectHasAccountAnyTransactionsForToken = createWeakMapSelector.withTypes<RootState>()(
  [
    selectAccountTransactions,
    (_state, _accountKey: AccountKey | null | undefined, tokenContract?: string) => tokenContract,
  ],
  (transactions, tokenContract) =>
    tokenContract
      ? transactions.some(({ tokens }) => findToken(tokens, tokenContract))
      : transactions.length > 0,
);
