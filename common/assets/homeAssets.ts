// Which assets the table on the home screen shows, and how they are grouped.
import { BigNumber, exhaustive } from '@korvel/utils';
import { selectCurrentFiatRates } from '@velto-common/fiat-rates';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import {
  type HomeAssetsTableGrouping,
  selectAreHomeAssetSmallBalancesShown,
  selectBaseCurrency,
  selectHomeAssetsTableGrouping,
} from '@velto-common/wallet-settings';
import { getFiatRateKey } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { selectDeviceNetworkSymbolsWithAssets, selectFailedNetworks } from './networkAssets';
import type { WalletAssetKey } from './walletAssetKey';
import {
  keepingSameList,
  selectWalletAssetFiatValues,
  selectWalletAssets,
  type WalletAsset,
  type WalletAssetHiddenReason,
} from './walletAssets';

export type HomeAssetGrouping = HomeAssetsTableGrouping;
export type PortfolioAssetListEntry =
  { type: 'asset'; assetKey: WalletAssetKey } | { type: 'network'; symbol: NetworkSymbol };

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** What is worth most comes first, then what has no price, and test coins last. */
const selectSortedAssets = createSelector(
  [selectWalletAssets, selectWalletAssetFiatValues],
  (assets, values) => {
    const rank = ({ assetKey, symbol }: WalletAsset) =>
      isTestnet(symbol) ? 2 : values.has(assetKey) ? 0 : 1;
    const worthOf = ({ assetKey }: WalletAsset) => values.get(assetKey) ?? new BigNumber(0);
    return [...assets.values()]
      .filter(({ contractAddress, amount }) => !contractAddress || amount.gt(0))
      .sort((a, b) => rank(a) - rank(b) || (worthOf(b).comparedTo(worthOf(a)) ?? 0));
  },
);

// Hidden ones

export const selectHiddenWalletAssetKeys = createSelector(
  [selectSortedAssets, (_state, reason: WalletAssetHiddenReason) => reason],
  (assets, reason) =>
    assets.filter(({ hiddenReason }) => hiddenReason === reason).map(({ assetKey }) => assetKey),
  keepingSameList,
);

export const selectHiddenWalletAssetCount = (state: RootState): number =>
  selectSortedAssets(state).filter(({ hiddenReason }) => hiddenReason).length;

// Small balances

const LEAST_DOLLARS = 1;

/** Of a network with an account that could not be read, nobody knows how much there is. */
const selectSmallAssetKeys = createSelector(
  [selectSortedAssets, selectCurrentFiatRates, selectBaseCurrency, selectFailedNetworks],
  (assets, rates, baseCurrency, failedNetworks): ReadonlySet<WalletAssetKey> =>
    new Set(
      assets
        .filter(({ symbol, contractAddress, amount, hiddenReason }) => {
          if (failedNetworks.includes(symbol)) return false;
          const usdRate = rates[getFiatRateKey(symbol, baseCurrency, contractAddress)]?.usdRate;
          return !hiddenReason && !!usdRate && amount.times(usdRate).lt(LEAST_DOLLARS);
        })
        .map(({ assetKey }) => assetKey),
    ),
);

/** Nothing where there are none. */
export const selectSmallBalanceSummary = createSelector([selectSmallAssetKeys], ({ size }) =>
  size ? { count: size } : undefined,
);

// The table

export const selectHomeAssetGrouping = (state: RootState): HomeAssetGrouping =>
  selectHomeAssetsTableGrouping(state);

const selectDisplayedAssets = createSelector(
  [selectSortedAssets, selectSmallAssetKeys, selectAreHomeAssetSmallBalancesShown],
  (assets, small, areSmallShown) =>
    assets.filter(
      ({ assetKey, hiddenReason }) => !hiddenReason && (areSmallShown || !small.has(assetKey)),
    ),
);

export const selectDisplayedWalletAssetKeys = createSelector(
  [selectDisplayedAssets],
  (assets) => assets.map(({ assetKey }) => assetKey),
  keepingSameList,
);

/** The table folds as a whole, so that no network keeps an asset back. */
export const selectCappedAssetKeysByNetwork = createSelector([selectDisplayedAssets], (assets) => {
  const networks = new Map<NetworkSymbol, WalletAssetKey[]>();
  for (const { symbol, assetKey } of assets)
    networks.set(symbol, [...(networks.get(symbol) ?? []), assetKey]);
  return networks;
});

export const selectDisplayedNetworkSymbols = createSelector(
  [selectDeviceNetworkSymbolsWithAssets, selectCappedAssetKeysByNetwork],
  (symbols, assetKeys) => symbols.filter((symbol) => assetKeys.has(symbol)),
  keepingSameList,
);

const toEntry = (assetKey: WalletAssetKey): PortfolioAssetListEntry => ({
  type: 'asset',
  assetKey,
});

export const selectPortfolioAssetListEntries = createSelector(
  [
    selectHomeAssetGrouping,
    selectDisplayedWalletAssetKeys,
    selectDisplayedNetworkSymbols,
    selectCappedAssetKeysByNetwork,
  ],
  (grouping, assetKeys, symbols, byNetwork): PortfolioAssetListEntry[] => {
    switch (grouping) {
      case 'default':
        return assetKeys.map(toEntry);
      case 'networks':
        return symbols.flatMap((symbol) => [
          { type: 'network', symbol },
          ...(byNetwork.get(symbol) ?? []).map(toEntry),
        ]);
      default:
        return exhaustive(grouping);
    }
  },
  {
    memoizeOptions: {
      resultEqualityCheck: (a: PortfolioAssetListEntry[], b: PortfolioAssetListEntry[]) =>
        JSON.stringify(a) === JSON.stringify(b),
    },
  },
);

/** More rows than these are folded away at first. */
export const HOME_ASSET_ROW_LIMIT = 8;

export const selectIsHomeAssetTableFoldable = (state: RootState, rowLimit: number): boolean =>
  selectPortfolioAssetListEntries(state).length > rowLimit;

/** There is something to choose. */
export const selectIsHomeAssetTableMenuAvailable = (state: RootState): boolean =>
  selectDisplayedWalletAssetKeys(state).length > 1 ||
  selectSmallBalanceSummary(state) !== undefined ||
  selectHiddenWalletAssetCount(state) > 0;
