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
} from '@velto-common/wallet-utils';
import { getDigest } from './historyLists';
import { DUST_PHISHING_THRESHOLD_CURRENCY } from './phishing/phishingSlice';
import { selectTransactions } from './transactionsSlice';

export type TransactionsWithMissingRates = { account: Account; txs: AccountTransaction[] };

const findWithoutRates = (
  { tokens: held }: Account,
  transactions: readonly AccountTransaction[],
  rates: HistoricFiatRates,
  currency: string,
): AccountTransaction[] => {
  const vaults = getErc4626Contracts(held);
  return transactions.filter(({ symbol, blockTime, tokens }) => {
    const isMissing = (contract?: string) =>
      !getHistoricRate(rates, getFiatRateKey(symbol, currency, contract), blockTime);
    return (
      isMissing() ||
      tokens.some(
        (token) =>
          !isNftTokenTransfer(token) &&
          !vaults.has(token.contract.toLowerCase()) &&
          isMissing(token.contract),
      )
    );
  });
};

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
        const { present } = getDigest(transactions[account.key] ?? []);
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
