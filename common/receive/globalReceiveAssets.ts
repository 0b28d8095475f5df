// What can be received, for a flow that begins without an account.
import { getTokens, selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { createWeakMapSelector, type RootState, useSelector } from '@velto-common/redux-utils';
import {
  selectTokenDefinitions,
  type TokenDefinitionsState,
} from '@velto-common/token-definitions';
import { getNetwork, getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import type { Account, AccountToken, TransactionsByAccountKey } from '@velto-common/wallet-types';
import { getCryptoId } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { useMemo } from 'react';
import { getGlobalReceiveAssetIdsWithHistory } from './receivedAssets';

export type GlobalReceiveAssetOption = {
  /** The network's symbol, for a token with its contract. */
  id: string;
  symbol: NetworkSymbol;
  contract?: string;
  name: string;
  ticker: string;
};

export function buildGlobalReceiveAssetOption(
  symbol: NetworkSymbol,
  token?: Pick<AccountToken, 'contract' | 'name' | 'symbol'>,
): GlobalReceiveAssetOption {
  if (!token)
    return {
      id: symbol,
      symbol,
      name: getNetworkDisplaySymbolName(symbol),
      ticker: getNetwork(symbol).displaySymbol,
    };
  const { contract, name, symbol: ticker } = token;
  return {
    id: `${symbol}/${contract}`,
    symbol,
    contract,
    name: name || ticker || contract,
    ticker: ticker ?? '',
  };
}

type OptionsSource = {
  symbols: readonly NetworkSymbol[];
  accounts: readonly Account[];
  tokenDefinitions: TokenDefinitionsState;
};

/** The coins, each followed by the tokens that its accounts know: never one that only claims a name. */
export function buildGlobalReceiveAssetOptions({
  symbols,
  accounts,
  tokenDefinitions,
}: OptionsSource): GlobalReceiveAssetOption[] {
  return symbols.flatMap((symbol) => {
    const tokens = accounts.flatMap((account) => {
      if (account.symbol !== symbol) return [];
      const groups = getTokens({
        tokens: account.tokens,
        symbol,
        tokenDefinitions: tokenDefinitions[symbol]?.coin,
      });
      return [...groups.shownWithBalance, ...groups.shownWithoutBalance];
    });
    const byContract = new Map(tokens.map((token) => [token.contract, token]));
    return [
      buildGlobalReceiveAssetOption(symbol),
      ...[...byContract.values()].map((token) => buildGlobalReceiveAssetOption(symbol, token)),
    ];
  });
}

/** Only where the name of the asset doesn't say on which network it is. */
export function getGlobalReceiveAssetDescriptionValues({
  symbol,
  contract,
  name,
}: GlobalReceiveAssetOption): { networkName: string } | undefined {
  const { name: networkName } = getNetwork(symbol);
  return contract || networkName !== name ? { networkName } : undefined;
}

export const buildGlobalReceiveAssetSearchIndex = (
  options: readonly GlobalReceiveAssetOption[],
): ReadonlyMap<string, string> =>
  new Map(
    options.map(({ id, symbol, name, ticker }) => [
      id,
      [name, ticker, getNetwork(symbol).name].join('\n').toLowerCase(),
    ]),
  );

type SectionsSource = {
  options: readonly GlobalReceiveAssetOption[];
  searchIndex: ReadonlyMap<string, string>;
  query: string;
  idsWithHistory: ReadonlySet<string>;
  /** The networks on which the wallet has accounts. */
  symbolsWithAccounts: ReadonlySet<NetworkSymbol>;
};

export type GlobalReceiveAssetSections = Record<'own' | 'others', GlobalReceiveAssetOption[]>;

/** What the user has had before comes first, then the rest of his coins; those to switch on last. */
export function getGlobalReceiveAssetSections({
  options,
  searchIndex,
  query,
  idsWithHistory,
  symbolsWithAccounts,
}: SectionsSource): GlobalReceiveAssetSections {
  const wanted = query.trim().toLowerCase();
  const found = options.filter(({ id }) => searchIndex.get(id)?.includes(wanted));
  const isOwn = ({ symbol }: GlobalReceiveAssetOption) => symbolsWithAccounts.has(symbol);
  const hasHistory = ({ symbol, contract }: GlobalReceiveAssetOption) =>
    idsWithHistory.has(getCryptoId(symbol, contract) ?? '');
  const own = found.filter(isOwn);
  return {
    own: [...own.filter(hasHistory), ...own.filter((option) => !hasHistory(option))],
    others: found.filter((option) => !isOwn(option)),
  };
}

const createSelector = createWeakMapSelector.withTypes<RootState>();

type HistoryView = { wallet: { transactions?: { transactions?: TransactionsByAccountKey } } };
const NO_TRANSACTIONS: TransactionsByAccountKey = {};

const selectIdsWithHistory = createSelector(
  [
    selectVisibleDeviceAccounts,
    (state) => (state as HistoryView).wallet.transactions?.transactions ?? NO_TRANSACTIONS,
  ],
  (accounts, transactions) =>
    getGlobalReceiveAssetIdsWithHistory({
      accounts,
      transactions,
      networks: [...new Set(accounts.map(({ symbol }) => symbol))].map(getNetwork),
    }),
);

const selectOptions = createSelector(
  [
    selectVisibleDeviceAccounts,
    selectTokenDefinitions,
    (_state, symbols: readonly NetworkSymbol[]) => symbols,
  ],
  (accounts, tokenDefinitions, symbols) =>
    buildGlobalReceiveAssetOptions({ accounts, tokenDefinitions, symbols }),
);

/** Of these networks. */
export function useGlobalReceiveAssets(
  symbols: readonly NetworkSymbol[],
  query: string,
): GlobalReceiveAssetSections {
  const accounts = useSelector(selectVisibleDeviceAccounts);
  const idsWithHistory = useSelector(selectIdsWithHistory);
  const options = useSelector((state) => selectOptions(state, symbols));
  const searchIndex = useMemo(() => buildGlobalReceiveAssetSearchIndex(options), [options]);
  return useMemo(
    () =>
      getGlobalReceiveAssetSections({
        options,
        searchIndex,
        query,
        idsWithHistory,
        symbolsWithAccounts: new Set(accounts.map(({ symbol }) => symbol)),
      }),
    [accounts, options, searchIndex, query, idsWithHistory],
  );
}
