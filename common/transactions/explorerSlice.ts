// Which block explorer the app links to, network by network.
import { createAction } from '@reduxjs/toolkit';
import { settingsNetworksExplorerEvent } from '@velto-common/analytics';
import { createReducerWithExtraDeps, createThunk, type RootState } from '@velto-common/redux-utils';
import { getParsedExplorerUrls, networksCollection } from '@velto-common/wallet-config';
import type { NetworkExplorer, NetworkSymbol } from '@velto-networks/core';

export const EXPLORER_MODULE_PREFIX = '@common/wallet-core/explorer';

export type ExplorerConfig = {
  default: NetworkExplorer;
  /** The user's own. */
  custom?: NetworkExplorer;
};
export type ExplorerState = Record<NetworkSymbol, ExplorerConfig>;

declare module '@velto-common/redux-utils' {
  interface WalletState {
    explorer: ExplorerState;
  }
}

type SetExplorer = { symbol: NetworkSymbol; explorer?: NetworkExplorer };

export const explorerActions = {
  setExplorer: createAction<SetExplorer>(`${EXPLORER_MODULE_PREFIX}/setExplorer`),
};

export const explorerInitialState = Object.fromEntries(
  networksCollection.map(({ symbol, explorer }): [NetworkSymbol, ExplorerConfig] => [
    symbol,
    { default: getParsedExplorerUrls(explorer) },
  ]),
) as ExplorerState;

const clean = (explorer: NetworkExplorer): NetworkExplorer =>
  Object.fromEntries(
    Object.entries(explorer).map(([kind, url]) => [kind, url?.trim().replace(/^\/+|\/+$/g, '')]),
  ) as NetworkExplorer;

const isDefault = (explorer: NetworkExplorer, standard: NetworkExplorer): boolean =>
  Object.entries(standard).every(([kind, url]) => explorer[kind as keyof NetworkExplorer] === url);

export const prepareExplorerReducer = createReducerWithExtraDeps(
  explorerInitialState,
  (builder, { actionTypes, reducers }) => {
    builder
      .addCase(explorerActions.setExplorer, (state, { payload: { symbol, explorer } }) => {
        const cleaned = explorer && clean(explorer);
        const { default: standard } = state[symbol];
        state[symbol] =
          cleaned && !isDefault(cleaned, standard)
            ? { default: standard, custom: cleaned }
            : { default: standard };
      })
      .addCase(actionTypes.storageLoad, reducers.storageLoadExplorer);
  },
);

export const selectNetworkExplorers = ({ wallet }: RootState, symbol: NetworkSymbol) =>
  wallet.explorer[symbol];
export const selectNetworkExplorerType = (
  state: RootState,
  symbol: NetworkSymbol,
): 'custom' | 'default' => (selectNetworkExplorers(state, symbol).custom ? 'custom' : 'default');

/** The links in force. */
export function selectExplorer(
  state: RootState,
  symbol?: NetworkSymbol | null,
): NetworkExplorer | undefined {
  if (!symbol) return undefined;
  const explorers = selectNetworkExplorers(state, symbol);
  return explorers.custom ?? explorers.default;
}

export const setNetworkExplorerThunk = createThunk(
  `${EXPLORER_MODULE_PREFIX}/setExplorerThunk`,
  (payload: SetExplorer, { dispatch, getState, extra }) => {
    dispatch(explorerActions.setExplorer(payload));
    extra.services.analytics.report({
      type: settingsNetworksExplorerEvent.name,
      payload: {
        networkSymbol: payload.symbol,
        type: selectNetworkExplorerType(getState(), payload.symbol),
      },
    });
  },
);
