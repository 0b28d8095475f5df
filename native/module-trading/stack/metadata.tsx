import { selectAccounts } from '@velto-common/accounts';
import {
  createWeakMapSelector,
  type RootState,
  useDispatch,
  useSelector,
} from '@velto-common/redux-utils';
import {
  cryptoIdToNetworkAndContractAddress,
  loadTradingCatalogueThunk,
  selectTradingCoins,
  type TradingCoinInfo,
} from '@velto-common/trading';
import { toTokenAddress } from '@velto-common/wallet-utils';
import {
  accountsToTokenMetadataSources,
  TokenMetadataProvider,
  type TokenMetadataSource,
} from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { type ReactNode, useEffect } from 'react';

type Coins = Record<string, Pick<TradingCoinInfo, 'name' | 'symbol'>>;

/** The service's tokens, by network. */
export function marvixCoinsToTokenMetadataSources(coins: Coins = {}): TokenMetadataSource[] {
  const byNetwork = new Map<NetworkSymbol, { contract: string; name: string; symbol: string }[]>();
  for (const [cryptoId, { name, symbol }] of Object.entries(coins)) {
    const { network, contractAddress } = cryptoIdToNetworkAndContractAddress(cryptoId);
    if (!network || !contractAddress) continue;
    const tokens = byNetwork.get(network.symbol) ?? [];
    tokens.push({ contract: toTokenAddress(contractAddress), name, symbol: symbol.toUpperCase() });
    byNetwork.set(network.symbol, tokens);
  }
  return [...byNetwork].map(([networkSymbol, tokens]) => ({ networkSymbol, tokens }));
}

const createSelector = createWeakMapSelector.withTypes<RootState>();

const selectSources = createSelector([selectTradingCoins, selectAccounts], (coins, accounts) => [
  ...marvixCoinsToTokenMetadataSources(coins),
  ...accountsToTokenMetadataSources(accounts),
]);

/** Names of all tokens that can be traded or that the user holds. */
export function TradingMetadataProvider({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  const sources = useSelector(selectSources);
  // A link or the history may open a trade before anybody has seen the forms.
  useEffect(() => {
    dispatch(loadTradingCatalogueThunk());
  }, [dispatch]);
  return <TokenMetadataProvider sources={sources}>{children}</TokenMetadataProvider>;
}
