import { useIsFocused } from '@react-navigation/native';
import { selectAccounts } from '@velto-common/accounts';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  loadTradingCatalogueThunk,
  selectTradingCoins,
  selectTradingEnvironment,
} from '@velto-common/trading';
import type { Account } from '@velto-common/wallet-types';
import { accountsToTokenMetadataSources, TokenMetadataProvider } from '@velto-native/tokens';
import { type ReactNode, useEffect, useMemo } from 'react';
import { marvixCoinsToTokenMetadataSources } from './tokenSources';

/** Balances change all the time, and the service knows thousands of tokens: they aren't sorted anew for that. */
const haveSameTokens = (some: readonly Account[], others: readonly Account[]): boolean =>
  some.length === others.length &&
  some.every(({ symbol, tokens }, place) => {
    const other = others[place];
    return symbol === other?.symbol && tokens === other.tokens;
  });

function useSources() {
  const coins = useSelector(selectTradingCoins);
  const accounts = useSelector(selectAccounts, haveSameTokens);
  const ofCoins = useMemo(() => marvixCoinsToTokenMetadataSources(coins), [coins]);
  return useMemo(
    () => [...ofCoins, ...accountsToTokenMetadataSources(accounts)],
    [ofCoins, accounts],
  );
}

/** Tokens get their names here: those that can be traded, and those that the user holds. */
export function TradingMetadataProvider({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  const sources = useSources();
  const environment = useSelector(selectTradingEnvironment);
  // A link or the history may open a trade before anybody has seen the forms; each server has its own coins.
  // The tab stays open for days, so it asks anew whenever somebody looks: what is fresh isn't loaded again.
  const isInFront = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (isInFront) dispatch(loadTradingCatalogueThunk());
  }, [dispatch, environment, isInFront]);
  return <TokenMetadataProvider sources={sources}>{children}</TokenMetadataProvider>;
}
