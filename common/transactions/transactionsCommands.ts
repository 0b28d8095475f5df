import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { accountsActions, selectAccountByKey } from '@velto-common/accounts';
import { selectBlockchainHeightBySymbol, selectGapLimit } from '@velto-common/backends';
import { createThunk, type RootState } from '@velto-common/redux-utils';
import type { Account, AccountKey, AccountTransaction } from '@velto-common/wallet-types';
import {
  getTxsPerPage,
  isKorvelConnectBackendType,
  tryGetAccountIdentity,
} from '@velto-common/wallet-utils';
import { selectStellarContractTokens } from './stellarContractTokensSlice';
import {
  selectAccountTransactions,
  selectAccountTransactionsFromNowUntilTimestamp,
  selectAreAllAccountTransactionsLoadedFromNowUntilTimestamp,
  selectAreAllTransactionsLoaded,
  selectIsPageAlreadyFetched,
} from './transactionsSelectors';
import {
  fetchCounted,
  isLastPage,
  isPagedByCursor,
  TRANSACTIONS_MODULE_PREFIX,
  transactionsActions,
} from './transactionsSlice';

export const ALREADY_FETCHED = 'ALREADY_FETCHED';

type PageRequest = {
  accountKey: AccountKey;
  /** From 1. */
  page: number;
  perPage: number;
  forceRefetch?: boolean;
  from?: number;
  /** Nobody waits for it. */
  noLoading?: boolean;
};

export function getAccount(state: RootState, accountKey: AccountKey): Account {
  const account = selectAccountByKey(state, accountKey);
  if (!account) throw new Error(`Account not found: ${accountKey}`);
  return account;
}

async function askForPage(
  state: RootState,
  account: Account,
  { page, perPage, from }: PageRequest,
): Promise<LinkAccountInfo> {
  const { networkType, symbol, descriptor, key } = account;
  const answer = await getKorvelConnect().getAccountInfo({
    coin: asCoinSymbol(symbol),
    identity: tryGetAccountIdentity(account),
    descriptor,
    details: 'txs',
    page,
    pageSize: perPage,
    suppressBackupWarning: true,
    ...(from !== undefined && { from }),
    ...(networkType === 'stellar' && {
      pageCursor: account.stellarCursor,
      stellarContractTokens: selectStellarContractTokens(state, key),
    }),
    ...(networkType === 'ripple' && account.marker && page !== 1 && { marker: account.marker }),
    ...(networkType === 'ethereum' && { protocols: ['erc4626'] }),
    ...(networkType === 'bitcoin' && { gap: selectGapLimit(state, symbol) }),
  });
  if (!answer) throw new Error('unknown error');
  if (!answer.success) throw new Error(answer.error.message);
  return answer.payload as LinkAccountInfo;
}

/** Where pages are counted, a payment that came or went since has moved all of them. */
const hasMoved = (account: Account, { history }: LinkAccountInfo): boolean =>
  !isPagedByCursor(account) &&
  (account.history.total !== history.total || account.history.unconfirmed !== history.unconfirmed);

export const fetchTransactionsPageThunk = createThunk(
  `${TRANSACTIONS_MODULE_PREFIX}/fetchTransactionsPage`,
  async (
    request: PageRequest,
    { dispatch, getState },
  ): Promise<LinkAccountInfo | typeof ALREADY_FETCHED> => {
    const { accountKey, page, perPage, forceRefetch = false, noLoading = false } = request;
    const account = getAccount(getState(), accountKey);
    if (!isKorvelConnectBackendType(account.backendType))
      throw new Error(`Unsupported backend type: ${account.backendType}`);
    const isFetched = selectIsPageAlreadyFetched(getState(), accountKey, page, perPage);
    if (isFetched && page !== 1 && !forceRefetch) return ALREADY_FETCHED;

    if (!noLoading) dispatch(fetchCounted({ accountKey, change: 1 }));
    try {
      let info = await askForPage(getState(), account, request);
      if (page > 1 && hasMoved(getAccount(getState(), accountKey), info)) {
        // First the newest page, or this one would stand in the wrong place, and nobody would look for
        // the payment that has moved it.
        const newest = await askForPage(getState(), account, { ...request, page: 1 });
        store({ ...request, page: 1 }, newest);
        info = await askForPage(getState(), account, request);
      }
      store(request, info);
      return info;
    } finally {
      if (!noLoading) dispatch(fetchCounted({ accountKey, change: -1 }));
    }

    function store({ page, perPage }: PageRequest, info: LinkAccountInfo) {
      const update = accountsActions.updateAccount(getAccount(getState(), accountKey), info);
      const merged = update.payload.account;
      dispatch(
        transactionsActions.addTransaction({
          transactions: info.history.transactions ?? [],
          account: merged,
          page,
          perPage,
          blockHeight: selectBlockchainHeightBySymbol(getState(), merged.symbol),
        }),
      );
      dispatch(update);
    }
  },
);

/** An answer that names no further page may be all that there is, or all that a node has searched. */
const doesPageFollow = (
  state: RootState,
  accountKey: AccountKey,
  page: number,
  perPage: number,
  info: LinkAccountInfo,
): boolean => {
  const size = info.history.transactions?.length ?? 0;
  return size > 0 && !isLastPage(getAccount(state, accountKey), page, size, perPage);
};

/** With everything stored it reads the newest few alone. */
const REFRESH_PAGE_SIZE = 5;

export const fetchAllTransactionsForAccountThunk = createThunk(
  `${TRANSACTIONS_MODULE_PREFIX}/fetchAllTransactionsForAccount`,
  async (
    { accountKey }: { accountKey: AccountKey; noLoading?: boolean },
    { dispatch, getState, signal },
  ): Promise<AccountTransaction[]> => {
    const account = getAccount(getState(), accountKey);
    const wasWhole = selectAreAllTransactionsLoaded(getState(), accountKey);
    const perPage = wasWhole ? REFRESH_PAGE_SIZE : getTxsPerPage(account.networkType);
    let forceRefetch = false;
    for (let page = 1; ; ) {
      const request = { accountKey, page, perPage, noLoading: true, forceRefetch };
      const answer = await dispatch(fetchTransactionsPageThunk(request)).unwrap();
      if (signal.aborted) throw new Error('Aborted');
      if (answer === ALREADY_FETCHED) {
        if (wasWhole || selectAreAllTransactionsLoaded(getState(), accountKey)) break;
        // Its next page can only be asked for behind the last one.
        if (account.networkType === 'ripple') forceRefetch = true;
        else page++;
      } else if (doesPageFollow(getState(), accountKey, page, perPage, answer)) page++;
      else break;
    }
    return selectAccountTransactions(getState(), accountKey);
  },
);

const UNTIL_TIMESTAMP_PAGE_SIZE = 7;

/** `timestamp` in unix seconds. */
export const fetchTransactionsUntilTimestampThunk = createThunk(
  `${TRANSACTIONS_MODULE_PREFIX}/fetchTransactionsUntilTimestamp`,
  async (
    { accountKey, timestamp }: { accountKey: AccountKey; timestamp?: number },
    { dispatch, getState, signal },
  ): Promise<AccountTransaction[]> => {
    if (!timestamp) return dispatch(fetchAllTransactionsForAccountThunk({ accountKey })).unwrap();
    getAccount(getState(), accountKey);
    const isThere = () =>
      selectAreAllAccountTransactionsLoadedFromNowUntilTimestamp(getState(), accountKey, timestamp);
    const perPage = UNTIL_TIMESTAMP_PAGE_SIZE;
    for (let page = 1; !isThere() && !signal.aborted; page++) {
      const request = { accountKey, page, perPage, noLoading: true };
      const answer = await dispatch(fetchTransactionsPageThunk(request)).unwrap();
      if (answer === ALREADY_FETCHED) continue;
      if (!doesPageFollow(getState(), accountKey, page, perPage, answer)) break;
    }
    return selectAccountTransactionsFromNowUntilTimestamp(getState(), accountKey, timestamp);
  },
);
