// Fetches what a list of several accounts needs to show its next page.

import { selectAccountByKey } from '@velto-common/accounts';
import type { AppDispatch, RootState, Services } from '@velto-common/redux-utils';
import type { Account, AccountKey, AccountTransaction } from '@velto-common/wallet-types';
import { findToken, getTxsPerPage, isKorvelConnectBackendType } from '@velto-common/wallet-utils';
import {
  fetchAllTransactionsForAccountThunk,
  fetchTransactionsPageThunk,
} from './transactionsCommands';
import { selectAccountTransactions, selectTransactionsFetchStatus } from './transactionsSelectors';
import type { TransactionsFetchStatus } from './transactionsSlice';

declare module '@velto-common/redux-utils' {
  interface Services {
    transactionRetriever: TransactionRetriever;
  }
}

export const injectTransactionRetriever = ({ transactionRetriever }: Services) => ({
  transactionRetriever,
});

/** The stored transactions of an account, and whether more of them can be had. */
export type LoadedTransactions = {
  transactions: readonly AccountTransaction[];
  /** Everything is stored, or the account can't be asked. */
  isWhole: boolean;
};

type Page = { page: number; perPage: number };
type Dependencies = {
  getAccount: (accountKey: AccountKey) => Account | undefined;
  getTransactionsFetchStatus: (accountKey: AccountKey) => TransactionsFetchStatus | undefined;
  fetchTransactionsPage: (
    request: Page & { accountKey: AccountKey; noLoading: boolean },
  ) => Promise<unknown>;
  fetchAllTransactionsForAccount: (request: {
    accountKey: AccountKey;
    noLoading: boolean;
  }) => Promise<unknown>;
  getAccountsTransactions: (
    accountKeys: readonly AccountKey[],
    contractAddress?: string,
  ) => LoadedTransactions[];
};

/**
 * A merged list, newest first, is right down to the place where the first account ends that has more:
 * its next transaction may be newer than what others have below.
 */
export function isAccountsTransactionsPageReady({
  accountsTransactions,
  page,
  perPage,
}: Page & { accountsTransactions: readonly LoadedTransactions[] }): boolean {
  const open = accountsTransactions.filter(({ isWhole }) => !isWhole);
  if (!open.length) return true;
  const ends = open.map(({ transactions }) => transactions.at(-1)?.blockTime ?? Infinity);
  const certainUntil = Math.max(...ends);
  let count = 0;
  for (const { transactions } of accountsTransactions)
    for (const { blockTime } of transactions) if (blockTime >= certainUntil) count++;
  return count >= page * perPage;
}

export type TransactionRetriever = ReturnType<typeof createTransactionRetriever>;

export function createTransactionRetriever(dependencies: Dependencies) {
  const { getAccount, getTransactionsFetchStatus, getAccountsTransactions } = dependencies;
  const inFlight = new Map<AccountKey, Promise<unknown>>();

  const canHaveMore = (accountKey: AccountKey): boolean => {
    const account = getAccount(accountKey);
    return (
      !!account &&
      isKorvelConnectBackendType(account.backendType) &&
      !getTransactionsFetchStatus(accountKey)?.areAllTransactionsLoaded
    );
  };

  function fetchNextPage(accountKey: AccountKey): Promise<unknown> {
    const running = inFlight.get(accountKey);
    if (running) return running;
    const account = getAccount(accountKey);
    if (!account) return Promise.resolve();
    const perPage = getTxsPerPage(account.networkType);
    const fetched = getTransactionsFetchStatus(accountKey)?.fetchedPages;
    const page = fetched?.perPage === perPage ? fetched.count + 1 : 1;
    const fetching = dependencies
      .fetchTransactionsPage({ accountKey, page, perPage, noLoading: true })
      .finally(() => inFlight.delete(accountKey));
    inFlight.set(accountKey, fetching);
    return fetching;
  }

  return {
    async retrievePage({
      accountKeys,
      contractAddress,
      signal,
      ...page
    }: Page & {
      accountKeys: readonly AccountKey[];
      contractAddress?: string;
      signal?: AbortSignal;
    }): Promise<void> {
      const isReady = () =>
        isAccountsTransactionsPageReady({
          accountsTransactions: getAccountsTransactions(accountKeys, contractAddress),
          ...page,
        });
      // A backend that answers the same for ever must not keep the app's only thread.
      const seen = new Set<string>();
      const getProgress = () =>
        JSON.stringify([
          getAccountsTransactions(accountKeys).map(({ transactions }) => transactions.length),
          accountKeys.map(getTransactionsFetchStatus),
        ]);
      while (!isReady()) {
        signal?.throwIfAborted();
        const open = accountKeys.filter(canHaveMore);
        const progress = getProgress();
        if (!open.length || seen.has(progress)) return;
        seen.add(progress);
        await Promise.all(open.map(fetchNextPage));
      }
    },

    async retrieveAll({ accountKeys }: { accountKeys: readonly AccountKey[] }): Promise<void> {
      await Promise.all(
        accountKeys
          .filter(canHaveMore)
          .map((accountKey) =>
            dependencies.fetchAllTransactionsForAccount({ accountKey, noLoading: true }),
          ),
      );
    },
  };
}

type Store = { dispatch: AppDispatch; getState: () => RootState };

export function createStoreTransactionRetriever({ dispatch, getState }: Store) {
  const getAccount = (accountKey: AccountKey) => selectAccountByKey(getState(), accountKey);
  const getTransactionsFetchStatus = (accountKey: AccountKey) =>
    selectTransactionsFetchStatus(getState(), accountKey);
  return createTransactionRetriever({
    getAccount,
    getTransactionsFetchStatus,
    fetchTransactionsPage: (request) => dispatch(fetchTransactionsPageThunk(request)).unwrap(),
    fetchAllTransactionsForAccount: (request) =>
      dispatch(fetchAllTransactionsForAccountThunk(request)).unwrap(),
    getAccountsTransactions: (accountKeys, contractAddress) =>
      accountKeys.map((accountKey) => {
        const transactions = selectAccountTransactions(getState(), accountKey);
        const account = getAccount(accountKey);
        return {
          transactions: contractAddress
            ? transactions.filter(({ tokens }) => findToken(tokens, contractAddress))
            : transactions,
          isWhole:
            !account ||
            !isKorvelConnectBackendType(account.backendType) ||
            !!getTransactionsFetchStatus(accountKey)?.areAllTransactionsLoaded,
        };
      }),
  });
}
