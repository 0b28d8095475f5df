import { useIsFocused } from '@react-navigation/native';
import { selectAccounts } from '@velto-common/accounts';
import {
  createWeakMapSelector,
  type RootState,
  useDispatch,
  useSelector,
} from '@velto-common/redux-utils';
import {
  loadTradingCatalogueThunk,
  selectTradingCoins,
  selectTradingEnvironment,
} from '@velto-common/trading';
import { accountsToTokenMetadataSources, TokenMetadataProvider } from '@velto-native/tokens';
import { type ReactNode, useEffect } from 'react';
import { marvixCoinsToTokenMetadataSources } from './tokenSources';

const createSelector = createWeakMapSelector.withTypes<RootState>();

const selectSources = createSelector([selectTradingCoins, selectAccounts], (coins, accounts) => [
  ...marvixCoinsToTokenMetadataSources(coins),
  ...accountsToTokenMetadataSources(accounts),
]);

/** Names of all tokens that can be traded or that the user holds. */
export function TradingMetadataProvider({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  const sources = useSelector(selectSources);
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
