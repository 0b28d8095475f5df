// Past prices that transactions still lack.
import { selectAccounts } from '@velto-common/accounts';
import {
  FIAT_RATES_MODULE_PREFIX,
  fetchAccountTransactionRatesThunk,
  selectHistoricFiatRates,
} from '@velto-common/fiat-rates';
import { createThunk, createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import type {
  Account,
  AccountKey,
  AccountTransaction,
  HistoricFiatRates,
} from '@velto-common/wallet-types';
import {
  getErc4626Contracts,
  getFiatRateKey,
  getHistoricRate,
  isNftTokenTransfer,
  roundTimestampToNearestPastHour,
} from '@velto-common/wallet-utils';
import { getPresent } from './historyLists';
import { DUST_PHISHING_THRESHOLD_CURRENCY } from './phishing/phishingSlice';
import { selectTransactions } from './transactionsSlice';

export type TransactionsWithMissingRates = { account: Account; txs: AccountTransaction[] };

function findWithoutRates(
  { symbol, tokens: held }: Account,
  transactions: readonly AccountTransaction[],
  rates: HistoricFiatRates,
  currency: string,
): AccountTransaction[] {
  const vaults = getErc4626Contracts(held);
  // Looked up once: there may be 50,000 transactions.
  const coinRates = rates[getFiatRateKey(symbol, currency)] ?? {};
  const isTokenMissing = ({ blockTime, tokens }: AccountTransaction) =>
    tokens.some(
      (token) =>
        !isNftTokenTransfer(token) &&
        !vaults.has(token.contract.toLowerCase()) &&
        !getHistoricRate(rates, getFiatRateKey(symbol, currency, token.contract), blockTime),
    );
  return transactions.filter(
    (transaction) =>
      !coinRates[roundTimestampToNearestPastHour(transaction.blockTime)] ||
      (transaction.tokens.length > 0 && isTokenMissing(transaction)),
  );
}

export const selectTransactionsWithMissingRates = createWeakMapSelector.withTypes<RootState>()(
  [
    selectAccounts,
    selectTransactions,
    selectHistoricFiatRates,
    (_state, fiatCurrency: string) => fiatCurrency,
    (_state, _fiatCurrency: string, accountKey?: AccountKey) => accountKey,
  ],
  (accounts, transactions, rates, currency, accountKey): TransactionsWithMissingRates[] =>
    accounts
      .filter(({ key }) => transactions[key] && (!accountKey || key === accountKey))
      .map((account) => {
        const present = getPresent(transactions[account.key] ?? []);
        return { account, txs: findWithoutRates(account, present, rates, currency) };
      })
      .filter(({ txs }) => txs.length > 0),
);

/** Prices in dollars too: by them a payment counts as dust. */
export const updateMissingTxFiatRatesThunk = createThunk(
  `${FIAT_RATES_MODULE_PREFIX}/updateMissingTxFiatRates`,
  async (
    { localCurrency, accountKey }: { localCurrency: string; accountKey: AccountKey },
    { dispatch, getState },
  ) => {
    for (const baseCurrencyCode of new Set([localCurrency, DUST_PHISHING_THRESHOLD_CURRENCY])) {
      const [missing] = selectTransactionsWithMissingRates(
        getState(),
        baseCurrencyCode,
        accountKey,
      );
      if (!missing) continue;
      const { txs } = missing;
      await dispatch(fetchAccountTransactionRatesThunk({ accountKey, txs, baseCurrencyCode }));
    }
  },
);
