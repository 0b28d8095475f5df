// Where each network is read from, and how far that has come.
import type { BackendType } from '@korvel/blockchain-link-types';
import { BLOCKCHAIN, type BlockchainEventMessage } from '@korvel/connect';
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';
import { getNetwork, getSupportedNetworks, isNetworkSymbol } from '@velto-common/wallet-config';
import type { NetworkSymbol } from '@velto-networks/core';

export const BLOCKCHAIN_MODULE_PREFIX = '@common/wallet-core/blockchain';

export type BlockchainNetworkState = {
  connected: boolean;
  url?: string;
  blockHash: string;
  blockHeight: number;
  version: string;
  /** What the user chose; empty where the network's own servers are used. */
  backends: { selected?: BackendType; urls?: string[]; gapLimit?: number };
};

export type BlockchainState = Record<NetworkSymbol, BlockchainNetworkState>;

declare module '@velto-common/redux-utils' {
  interface WalletState {
    blockchain: BlockchainState;
  }
}

export const blockchainInitialState = Object.fromEntries(
  getSupportedNetworks().map((symbol): [NetworkSymbol, BlockchainNetworkState] => [
    symbol,
    { connected: false, blockHash: '0', blockHeight: 0, version: '0', backends: {} },
  ]),
) as BlockchainState;

const type = (name: string) => `${BLOCKCHAIN_MODULE_PREFIX}/${name}`;

export const blockchainActions = {
  connected: createAction<{ symbol: NetworkSymbol }>(type('connected')),
  synced: createAction<{ symbol: NetworkSymbol }>(type('synced')),
  setBackend: createAction<{
    symbol: NetworkSymbol;
    /** "default" goes back to the network's own servers. */
    type: BackendType | 'default';
    urls?: string[];
  }>(type('setBackend')),
  setBackendGapLimit: createAction<{ symbol: NetworkSymbol; gapLimit?: number }>(
    type('setBackendGapLimit'),
  ),
};

type EventOf<Type extends BlockchainEventMessage['type']> = Extract<
  BlockchainEventMessage,
  { type: Type }
>;

/** The library names coins in its own way, and knows some that the app has not. */
function recordOf(state: BlockchainState, { payload }: BlockchainEventMessage) {
  const symbol = payload.coin.shortcut.toLowerCase();
  return isNetworkSymbol(symbol) ? state[symbol] : undefined;
}

export const blockchainReducer = createReducer(blockchainInitialState, (builder) => {
  const { setBackend, setBackendGapLimit } = blockchainActions;
  builder
    .addCase(BLOCKCHAIN.CONNECT, (state, event: EventOf<typeof BLOCKCHAIN.CONNECT>) => {
      const { url, version, blockHash, blockHeight } = event.payload;
      const record = recordOf(state, event);
      if (record) Object.assign(record, { connected: true, url, version, blockHash, blockHeight });
    })
    .addCase(BLOCKCHAIN.BLOCK, (state, event: EventOf<typeof BLOCKCHAIN.BLOCK>) => {
      const { blockHash, blockHeight } = event.payload;
      const record = recordOf(state, event);
      if (record) Object.assign(record, { blockHash, blockHeight });
    })
    .addCase(BLOCKCHAIN.ERROR, (state, event: EventOf<typeof BLOCKCHAIN.ERROR>) => {
      const record = recordOf(state, event);
      if (record) record.connected = false;
    })
    .addCase(setBackend, (state, { payload: { symbol, type: selected, urls } }) => {
      const record = state[symbol];
      const { gapLimit } = record.backends;
      record.backends = {
        ...(gapLimit !== undefined && { gapLimit }),
        ...(selected !== 'default' && { selected, urls }),
      };
    })
    .addCase(setBackendGapLimit, (state, { payload: { symbol, gapLimit } }) => {
      const { backends } = state[symbol];
      if (gapLimit === undefined) delete backends.gapLimit;
      else backends.gapLimit = gapLimit;
    });
});

const selectRecord = ({ wallet }: RootState, symbol: NetworkSymbol) =>
  wallet.blockchain[symbol] as BlockchainNetworkState | undefined;

export const selectIsBackendConnected = (state: RootState, symbol: NetworkSymbol): boolean =>
  !!selectRecord(state, symbol)?.connected;
export const selectBlockchainHeightBySymbol = (state: RootState, symbol: NetworkSymbol) =>
  selectRecord(state, symbol)?.blockHeight;
export const selectBlockchainUrl = (state: RootState, symbol: NetworkSymbol) =>
  selectRecord(state, symbol)?.url;
/** Each choice of the user is a new list, though it names the same servers. */
export const selectChosenUrls = (state: RootState, symbol: NetworkSymbol) =>
  selectRecord(state, symbol)?.backends.urls;
export const selectGapLimit = (state: RootState, symbol: NetworkSymbol) =>
  selectRecord(state, symbol)?.backends.gapLimit;
export const selectActiveBackendType = (state: RootState, symbol: NetworkSymbol) =>
  selectRecord(state, symbol)?.backends.selected;
export const selectIsElectrumBackendSelected = (state: RootState, symbol: NetworkSymbol) =>
  selectActiveBackendType(state, symbol) === 'electrum';
export const selectIsCustomBackendConfigured = (state: RootState, symbol: NetworkSymbol) =>
  selectActiveBackendType(state, symbol) !== undefined;
export const selectBlockchainBackendType = (state: RootState, symbol: NetworkSymbol) =>
  selectActiveBackendType(state, symbol) ?? getNetwork(symbol).backendOptions[0]?.type;
