// What the selected wallet has on each network.
import { BigNumber } from '@korvel/utils';
import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { getNetworkOptional, getSupportedNetworks, isTestnet } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { isAccountFailed } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { calculateAssetsPercentage, roundShares, type Share } from './percentages';
import { createWalletAssetKey } from './walletAssetKey';
import { keepingSameList, selectWalletAssetFiatValues, selectWalletAssets } from './walletAssets';

const createSelector = createWeakMapSelector.withTypes<RootState>();

const createNetworksSelector = (isWanted: (account: Account) => boolean) =>
  createSelector(
    [selectVisibleDeviceAccounts],
    (accounts) => [...new Set(accounts.filter(isWanted).map(({ symbol }) => symbol))],
    keepingSameList,
  );

/** Those with accounts that could not be read. */
export const selectFailedNetworks = createNetworksSelector(isAccountFailed);
const selectReadNetworks = createNetworksSelector((account) => !isAccountFailed(account));

/** What the wallet has on the network may be more than what is known. */
export const selectHasNetworkFailedAccounts = (state: RootState, symbol: NetworkSymbol): boolean =>
  selectFailedNetworks(state).includes(symbol);

/** None of its accounts could be read: a zero would be a lie. */
export const selectIsNetworkUnknown = (state: RootState, symbol: NetworkSymbol): boolean =>
  selectHasNetworkFailedAccounts(state, symbol) && !selectReadNetworks(state).includes(symbol);

/** With all tokens that are not hidden. A network without any price, or of which nothing is known, is missing. */
const selectNetworkFiatValues = createSelector(
  [selectWalletAssets, selectWalletAssetFiatValues, selectReadNetworks],
  (assets, values, readNetworks) => {
    const networks = new Map<NetworkSymbol, BigNumber>();
    for (const { assetKey, symbol, hiddenReason } of assets.values()) {
      const value = values.get(assetKey);
      if (value && !hiddenReason && readNetworks.includes(symbol))
        networks.set(symbol, (networks.get(symbol) ?? new BigNumber(0)).plus(value));
    }
    return networks;
  },
);

const placeOf = (symbol: NetworkSymbol) => getSupportedNetworks().indexOf(symbol);

/** What is worth most comes first, what has no worth last. */
export const compareByValue = (
  [a, valueOfA]: readonly [NetworkSymbol, BigNumber | undefined],
  [b, valueOfB]: readonly [NetworkSymbol, BigNumber | undefined],
): number =>
  Number(isTestnet(a)) - Number(isTestnet(b)) ||
  (valueOfB ?? new BigNumber(-1)).comparedTo(valueOfA ?? new BigNumber(-1)) ||
  placeOf(a) - placeOf(b);

export const selectDeviceNetworkSymbolsWithAssets = createSelector(
  [selectWalletAssets, selectNetworkFiatValues],
  (assets, values) =>
    [...new Set([...assets.values()].map(({ symbol }) => symbol))]
      .map((symbol) => [symbol, values.get(symbol)] as const)
      .sort(compareByValue)
      .map(([symbol]) => symbol),
  keepingSameList,
);

const selectShares = createSelector(
  [selectDeviceNetworkSymbolsWithAssets, selectNetworkFiatValues],
  (symbols, values) =>
    new Map(
      calculateAssetsPercentage(
        symbols.map((symbol) => ({ symbol, fiatBalance: values.get(symbol) ?? Number.NaN })),
      ).map((share) => [share.symbol, share]),
    ),
);

const NO_SHARE: Share = { fiatPercentage: 0, fiatPercentageOffset: 0 };

export const selectAssetFiatValuePercentage = (state: RootState, symbol: NetworkSymbol): Share =>
  selectShares(state).get(symbol) ?? NO_SHARE;

const selectWholeShares = createSelector([selectShares], (shares) => {
  const rounded = roundShares([...shares.values()]);
  return new Map([...shares.keys()].map((symbol, place) => [symbol, rounded[place]]));
});

/** In whole per cents that add up to a hundred. */
export const selectNetworkWholeShare = (state: RootState, symbol: NetworkSymbol): number =>
  selectWholeShares(state).get(symbol) ?? 0;

export const selectAssetFiatValue = (state: RootState, symbol: NetworkSymbol): string | null =>
  selectNetworkFiatValues(state).get(symbol)?.toFixed() ?? null;

/** Of its own coin, staked ones included. */
export const selectAssetCryptoValue = (state: RootState, symbol: NetworkSymbol): string =>
  selectWalletAssets(state).get(createWalletAssetKey(symbol))?.amount.toFixed() ?? '0';

export const selectNetworkName = (_state: RootState, symbol: NetworkSymbol): string | undefined =>
  getNetworkOptional(symbol)?.name;
