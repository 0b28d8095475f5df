// What the kit reads of the wallet's state. The names are those of the wallet core's own selectors.
import { MessagesSchema } from '@korvel/messages';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { getNetworkFeatures, isTestnet } from '@velto-common/wallet-config';
import { AddressDisplayOptions } from '@velto-common/wallet-constants';
import type {
  Account,
  AccountTransaction,
  FiatRate,
  FiatRateKey,
} from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';

const { AmountUnit } = MessagesSchema;

type WalletView = {
  wallet?: {
    accounts?: Account[];
    settings?: {
      localCurrency?: string;
      bitcoinAmountUnit?: MessagesSchema.AmountUnit;
      addressDisplayType?: AddressDisplayOptions;
    };
    transactions?: { transactions?: Record<string, AccountTransaction[]> };
    fiat?: { current?: Partial<Record<FiatRateKey, FiatRate>> };
  };
  tokenDefinitions?: Record<string, { coin?: { data?: string[] | Record<string, unknown> } }>;
};

const walletOf = (state: RootState) => (state as WalletView).wallet;
const settingsOf = (state: RootState) => walletOf(state)?.settings;

export const selectBaseCurrency = (state: RootState): string =>
  settingsOf(state)?.localCurrency ?? 'usd';

export const selectBitcoinAmountUnit = (state: RootState): MessagesSchema.AmountUnit =>
  settingsOf(state)?.bitcoinAmountUnit ?? AmountUnit.BITCOIN;

export const selectAddressDisplayType = (state: RootState): AddressDisplayOptions =>
  settingsOf(state)?.addressDisplayType ?? AddressDisplayOptions.CHUNKED;

const areSatsChosen = (state: RootState) => selectBitcoinAmountUnit(state) === AmountUnit.SATOSHI;

export const selectIsAmountInSats = (state: RootState, symbol: NetworkSymbol): boolean =>
  areSatsChosen(state) && getNetworkFeatures(symbol).includes('amount-unit');

export const selectIsBaseCurrencyInSats = (state: RootState): boolean =>
  areSatsChosen(state) && selectBaseCurrency(state) === 'btc';

const NO_ACCOUNTS: Account[] = [];

export const selectAccounts = (state: RootState): Account[] =>
  walletOf(state)?.accounts ?? NO_ACCOUNTS;

export const selectAccountByKey = (state: RootState, key: string | null | undefined) =>
  selectAccounts(state).find((account) => account.key === key);

const NO_TRANSACTIONS: AccountTransaction[] = [];

export const selectAccountTransactions = (state: RootState, key: string): AccountTransaction[] =>
  walletOf(state)?.transactions?.transactions?.[key] ?? NO_TRANSACTIONS;

export const selectFiatRatesByFiatRateKey = (state: RootState, key: FiatRateKey) =>
  walletOf(state)?.fiat?.current?.[key];

export function selectIsSpecificCoinDefinitionKnown(
  state: RootState,
  symbol: NetworkSymbol,
  contract: string,
): boolean {
  const data = (state as WalletView).tokenDefinitions?.[symbol]?.coin?.data;
  if (!data) return false;
  return Array.isArray(data) ? data.includes(contract) : Object.hasOwn(data, contract);
}

/** A value beside the amount makes sense unless both are the same coin, or the coin has no worth. */
export function useDisplayBaseCurrency(symbol: NetworkSymbol | null | undefined) {
  const baseCurrency = useSelector(selectBaseCurrency);
  const shallDisplayBaseCurrency =
    Boolean(symbol) && !isTestnet(symbol as NetworkSymbol) && baseCurrency !== symbol;
  return { shallDisplayBaseCurrency };
}
