// What an account's coins and tokens were worth when its transactions were mined.
import { selectAccountByKey } from '@velto-common/accounts';
import { selectIsElectrumBackendSelected } from '@velto-common/backends';
import { fetchTransactionsRates, type HistoricRate } from '@velto-common/fiat-services';
import { createThunk } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import type { Account, AccountKey, AccountTransaction } from '@velto-common/wallet-types';
import { getErc4626Contracts, toTokenAddress } from '@velto-common/wallet-utils';
import { FIAT_RATES_MODULE_PREFIX } from './fetchRates';
import { selectIsTokenFiatRateAllowed } from './tickers';

/** For each token the transactions that moved it. */
function groupTokensTransactionsByContractAddress<
  Transaction extends Pick<AccountTransaction, 'tokens'>,
>(transactions: readonly Transaction[]): Record<string, Transaction[]> {
  const groups: Record<string, Transaction[]> = {};
  for (const transaction of transactions)
    for (const contract of new Set(transaction.tokens.map((token) => token.contract))) {
      groups[contract] ??= [];
      groups[contract].push(transaction);
    }
  return groups;
}

type Mined = Pick<AccountTransaction, 'blockTime' | 'tokens'>;
type Question = { accountKey: AccountKey; txs: readonly Mined[]; baseCurrencyCode: string };
type Answer = { account?: Account; rates: HistoricRate[] };

const timesOf = (transactions: readonly Mined[]) =>
  transactions.flatMap(({ blockTime }) => blockTime || []);

export const fetchAccountTransactionRatesThunk = createThunk<Answer, Question>(
  `${FIAT_RATES_MODULE_PREFIX}/fetchAccountTransactionRates`,
  async ({ accountKey, txs, baseCurrencyCode }, { getState }) => {
    const account = selectAccountByKey(getState(), accountKey);
    const rates: HistoricRate[] = [];
    if (!account || !txs.length || isTestnet(account.symbol)) return { account, rates };

    const { symbol, tokens } = account;
    const isElectrum = selectIsElectrumBackendSelected(getState(), symbol);
    await fetchTransactionsRates({ symbol }, timesOf(txs), baseCurrencyCode, isElectrum, rates);

    // The worth of a vault's share follows from what the vault holds now: nobody knows a past price.
    const vaults = getErc4626Contracts(tokens);
    const groups = Object.entries(groupTokensTransactionsByContractAddress([...txs]));
    for (const [contract, moved] of groups) {
      if (vaults.has(contract.toLowerCase())) continue;
      if (!selectIsTokenFiatRateAllowed(getState(), symbol, contract)) continue;
      const ticker = { symbol, tokenAddress: toTokenAddress(contract) };
      await fetchTransactionsRates(ticker, timesOf(moved), baseCurrencyCode, isElectrum, rates);
    }
    return { account, rates };
  },
);
