// Which networks the form lists.
import { selectAreTestnetsEnabled } from '@velto-common/app-settings';
import { selectNetworksInDisplayOrder } from '@velto-common/networks';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import { selectEnabledNetworks } from '@velto-common/wallet-settings';
import { selectDeviceSupportedNetworks } from '@velto-common/wallets';
import { FeatureFlag, selectIsFeatureFlagEnabled } from '@velto-native/config';
import type { NetworkSymbol } from '@velto-networks/core';

const createSelector = createWeakMapSelector.withTypes<RootState>();

export type OfferedNetworks = { mainnets: NetworkSymbol[]; testnets: NetworkSymbol[] };

/**
 * What the device can serve. A network that is on stays in the list whatever else is chosen, or nobody
 * could switch it off.
 */
export const selectOfferedNetworks = createSelector(
  [
    selectNetworksInDisplayOrder,
    selectEnabledNetworks,
    selectDeviceSupportedNetworks,
    selectAreTestnetsEnabled,
    (state) => selectIsFeatureFlagEnabled(state, FeatureFlag.AreDebugOnlyNetworksEnabled),
    (state) => selectIsFeatureFlagEnabled(state, FeatureFlag.AreExperimentalOnlyNetworksEnabled),
  ],
  (networks, enabled, supported, areTestnets, areDebug, areExperimental): OfferedNetworks => {
    const offered = networks.filter(
      ({ symbol, testnet, isDebugOnlyNetwork, isExperimentalOnlyNetwork }) =>
        enabled.includes(symbol) ||
        (supported.includes(symbol) &&
          (areTestnets || !testnet) &&
          (areDebug || !isDebugOnlyNetwork) &&
          (areExperimental || !isExperimentalOnlyNetwork)),
    );
    const symbolsOf = (isTestnet: boolean) =>
      offered.filter(({ testnet }) => testnet === isTestnet).map(({ symbol }) => symbol);
    return { mainnets: symbolsOf(false), testnets: symbolsOf(true) };
  },
);

/** By the name of the network, or by what its coin is called. */
export function findNetworks(symbols: readonly NetworkSymbol[], query: string): NetworkSymbol[] {
  const wanted = query.trim().toLowerCase();
  return symbols.filter((symbol) => {
    const { name, displaySymbol, displaySymbolName } = getNetwork(symbol);
    return [name, displaySymbol, displaySymbolName].some((text) =>
      text?.toLowerCase().includes(wanted),
    );
  });
}
