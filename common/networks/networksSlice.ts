import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { getSupportedNetworks } from '@velto-common/wallet-config';
import type { Network, NetworkSymbol, Protocol } from '@velto-networks/core';

/** Empty until start-up has loaded the network modules; the keys are in display order. */
export type NetworksState = Partial<Record<NetworkSymbol, Network>> | null;

declare module '@velto-common/redux-utils' {
  interface RootState {
    networks: NetworksState;
  }
}

const networksSlice = createSlice({
  name: '@velto-common/networks',
  initialState: null as NetworksState,
  reducers: {
    setNetworks: (_state, { payload }: PayloadAction<Network[]>): NetworksState =>
      Object.fromEntries(payload.map((network) => [network.symbol, network])),
  },
});

export const networksReducer = networksSlice.reducer;
export const networksActions = networksSlice.actions;

const createMemoizedSelector = createWeakMapSelector.withTypes<RootState>();
const selectNetworks = (state: RootState) => state.networks;

/** In the order that accounts are sorted by, family by family. */
export const selectSupportedNetworkSymbols = createMemoizedSelector(
  [selectNetworks],
  (networks): readonly NetworkSymbol[] => {
    const known = getSupportedNetworks();
    return networks ? known.filter((symbol) => networks[symbol]) : known;
  },
);

/** As people look for them: the best known first, testnets last. */
export const selectNetworksInDisplayOrder = createMemoizedSelector(
  [selectNetworks],
  (networks): readonly Network[] => Object.values(networks ?? {}),
);

export const selectNetworkSymbolForProtocol = (
  state: RootState,
  protocol: Protocol,
): NetworkSymbol | undefined =>
  Object.values(selectNetworks(state) ?? {}).find(({ protocols }) => protocols.includes(protocol))
    ?.symbol;

export const selectNetworkColor = (state: RootState, symbol: NetworkSymbol): string | undefined =>
  selectNetworks(state)?.[symbol]?.color;
