import {
  type AccountType,
  type Network,
  type NetworkExplorer,
  type NetworkSymbol,
  NORMAL_ACCOUNT_TYPE,
} from '@velto-networks/core';
import { networks, networksCollection } from './networks';

export const isNetworkSymbol = (text: string): text is NetworkSymbol =>
  Object.hasOwn(networks, text);

/** Test texts from outside with `isNetworkSymbol` first, or look them up with `getNetworkOptional`. */
export const getNetwork = (symbol: NetworkSymbol): Network => networks[symbol];

export const getNetworkOptional = (symbol: string | null | undefined): Network | undefined =>
  symbol && isNetworkSymbol(symbol) ? networks[symbol] : undefined;

export const getNetworkType = (symbol: NetworkSymbol) => networks[symbol].networkType;
export const getNetworkDecimals = (symbol: NetworkSymbol) => networks[symbol].decimals;
export const getNetworkFeatures = (symbol: NetworkSymbol) => networks[symbol].features;
export const getNetworkDisplaySymbol = (symbol: NetworkSymbol) => networks[symbol].displaySymbol;

/** The name of the network's coin. */
export function getNetworkDisplaySymbolName(symbol: NetworkSymbol): string {
  const { displaySymbolName, name } = networks[symbol];
  return displaySymbolName || name;
}

/** A coin goes by its network's symbol, which need not be its ticker; a token keeps the symbol it has. */
export const getDisplaySymbol = (symbol: string, contractAddress?: string | null): string =>
  (contractAddress ? undefined : getNetworkOptional(symbol.toLowerCase())?.displaySymbol) ?? symbol;

export const isTestnet = (symbol: NetworkSymbol): boolean =>
  getNetworkOptional(symbol)?.testnet ?? false;

const findNetwork = <K extends keyof Network>(key: K, value: Network[K]) =>
  value ? networksCollection.find((network) => network[key] === value) : undefined;

export const getNetworkByEvmChainId = (chainId: number) => findNetwork('chainId', chainId);
export const getNetworkByCoingeckoId = (id: string) => findNetwork('coingeckoId', id);
export const getNetworkByTradeCryptoId = (id: string) => findNetwork('tradeCryptoId', id);
export const getNetworkByYieldCatalogId = (id: string) => findNetwork('yieldCatalogId', id);

/** True when the type has one account only: there is no next one to look for. */
export function isSingleAccountType(network: Network, accountType: AccountType): boolean {
  const path =
    accountType === NORMAL_ACCOUNT_TYPE
      ? network.bip43Path
      : network.accountTypes[accountType]?.bip43Path;
  return path !== undefined && !path.includes('i');
}

/** True when an account is one address, false when it has a list of them. */
export const isAccountBasedNetwork = (symbol: NetworkSymbol): boolean =>
  !['bitcoin', 'cardano'].includes(getNetworkType(symbol));

/**
 * The links as the explorer settings keep them: without the slash at their end, which is also cut off
 * what a user types, so that the two can be compared.
 */
export const getParsedExplorerUrls = (explorer: NetworkExplorer): NetworkExplorer =>
  Object.fromEntries(
    Object.entries(explorer).map(([kind, url]) => [kind, url.replace(/\/+$/, '')]),
  ) as NetworkExplorer;

/** A page of an explorer, whether the link's beginning has its slash at the end or not. */
export const getExplorerPageUrl = (
  { queryString = '', ...explorer }: NetworkExplorer,
  page: 'tx' | 'address' | 'token' | 'contract' | 'nft',
  id: string,
): string | undefined => {
  const beginning = explorer[page];
  return beginning && `${beginning.replace(/\/+$/, '')}/${encodeURIComponent(id)}${queryString}`;
};

// Private relays that keep a transaction out of sight until it is mined exist for Ethereum alone.
const MEV_PROTECTED_SYMBOLS: readonly NetworkSymbol[] = ['eth'];

/** As a text for "available on …". */
export const getNetworksWithMevProtection = (): string =>
  MEV_PROTECTED_SYMBOLS.map((symbol) => networks[symbol].name).join(', ');

export const toNetworkSymbolNonTestnet = (symbol: NetworkSymbol): NetworkSymbol => symbol;

/** The testnets that are offered without debug mode or experimental networks. */
export const getTestnetSymbols = (): NetworkSymbol[] =>
  networksCollection
    .filter(
      ({ testnet, isDebugOnlyNetwork, isExperimentalOnlyNetwork }) =>
        testnet && !isDebugOnlyNetwork && !isExperimentalOnlyNetwork,
    )
    .map(({ symbol }) => symbol);

type Asset = { symbol: NetworkSymbol; tokenName?: string | null; tokenSymbol?: string | null };

export function getAssetName({ symbol, tokenName, tokenSymbol }: Asset): string {
  if (tokenName !== undefined || tokenSymbol !== undefined) return tokenName ?? tokenSymbol ?? '';
  // Ether is called after Ethereum on every network that uses it.
  const coinNetwork = getNetworkOptional(getNetworkDisplaySymbol(symbol).toLowerCase());
  return coinNetwork?.name ?? getNetworkDisplaySymbolName(symbol);
}
