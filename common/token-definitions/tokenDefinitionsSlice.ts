import { createAction, createReducer } from '@reduxjs/toolkit';
import {
  createThunk,
  createWeakMapSelector,
  type RootState,
  returnStableArrayIfEmpty,
} from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import {
  type DefinitionType,
  fetchTokenDefinitions,
  filterKnownTokens,
  isTokenDefinitionKnown,
  type TokenDefinitionsData,
  TokenStructureType,
} from './definitions';

export const TOKEN_DEFINITIONS_PREFIX = '@common/token-definitions';
const COMMAND_PREFIX = '@common/wallet-core/token-definitions';

export const TokenManagementAction = { HIDE: 'hide', SHOW: 'show' } as const;
export type TokenManagementAction =
  (typeof TokenManagementAction)[keyof typeof TokenManagementAction];

export type TokenDefinition = {
  data?: TokenDefinitionsData;
  /** Of an earlier visit, and only what the wallet held then: it counts until the list is there. */
  isDataOld?: boolean;
  isLoading?: boolean;
  error?: string;
  /** Contracts for which the user has decided. */
  hide: string[];
  show: string[];
};
export type TokenDefinitions = Partial<Record<DefinitionType, TokenDefinition>>;
export type TokenDefinitionsState = Partial<Record<NetworkSymbol, TokenDefinitions>>;

declare module '@velto-common/redux-utils' {
  interface RootState {
    tokenDefinitions: TokenDefinitionsState;
  }
}

export const tokenDefinitionsActions = {
  setTokenStatus: createAction<{
    symbol: NetworkSymbol;
    type: DefinitionType;
    status: TokenManagementAction;
    contractAddress: string;
  }>(`${TOKEN_DEFINITIONS_PREFIX}/setTokenStatus`),
};

type Kind = { symbol: NetworkSymbol; type: DefinitionType };

export const getTokenDefinitionThunk = createThunk<TokenDefinitionsData, Kind>(
  `${COMMAND_PREFIX}/getTokenDefinitionsThunk`,
  async ({ symbol, type }, { rejectWithValue }) => {
    try {
      return await fetchTokenDefinitions(symbol, type, TokenStructureType.SIMPLE);
    } catch (error) {
      return rejectWithValue(String(error));
    }
  },
);

function recordOf(state: TokenDefinitionsState, { symbol, type }: Kind): TokenDefinition {
  state[symbol] ??= {};
  const network = state[symbol] as TokenDefinitions;
  network[type] ??= { hide: [], show: [] };
  return network[type] as TokenDefinition;
}

export const tokenDefinitionsReducer = createReducer<TokenDefinitionsState>({}, (builder) => {
  builder
    .addCase(tokenDefinitionsActions.setTokenStatus, (state, { payload }) => {
      const { status, contractAddress } = payload;
      const record = recordOf(state, payload);
      const isOther = (contract: string) => contract !== contractAddress;
      const [hide, show] = [record.hide.filter(isOther), record.show.filter(isOther)];
      (status === TokenManagementAction.SHOW ? show : hide).push(contractAddress);
      Object.assign(record, { hide, show });
    })
    .addCase(getTokenDefinitionThunk.pending, (state, { meta }) => {
      recordOf(state, meta.arg).isLoading = true;
    })
    .addCase(getTokenDefinitionThunk.fulfilled, (state, { meta, payload }) => {
      Object.assign(recordOf(state, meta.arg), {
        data: payload,
        isDataOld: false,
        isLoading: false,
        error: undefined,
      });
    })
    .addCase(getTokenDefinitionThunk.rejected, (state, { meta, payload }) => {
      Object.assign(recordOf(state, meta.arg), { isLoading: false, error: String(payload) });
    });
});

export const selectTokenDefinitions = ({ tokenDefinitions }: RootState) => tokenDefinitions;
export const selectNetworkTokenDefinitions = (state: RootState, symbol: NetworkSymbol) =>
  selectTokenDefinitions(state)[symbol];
export const selectCoinDefinitions = (state: RootState, symbol: NetworkSymbol) =>
  selectNetworkTokenDefinitions(state, symbol)?.coin;
export const selectNftDefinitions = (state: RootState, symbol: NetworkSymbol) =>
  selectNetworkTokenDefinitions(state, symbol)?.nft;
export const selectAreCoinDefinitionsLoaded = (state: RootState, symbol: NetworkSymbol): boolean =>
  !!selectCoinDefinitions(state, symbol)?.data;

export const getSimpleCoinDefinitionsByNetwork = (
  tokenDefinitions: TokenDefinitionsState,
  symbol: NetworkSymbol,
): TokenDefinitionsData | undefined => tokenDefinitions[symbol]?.coin?.data;

export const selectIsSpecificCoinDefinitionKnown = (
  state: RootState,
  symbol: NetworkSymbol,
  contract: string,
): boolean => isTokenDefinitionKnown(selectCoinDefinitions(state, symbol)?.data, symbol, contract);
export const selectCoinDefinition = selectIsSpecificCoinDefinitionKnown;

type Token = { contract: string };
const selectKnown = createWeakMapSelector.withTypes<RootState>()(
  [
    (state, symbol: NetworkSymbol) => selectCoinDefinitions(state, symbol)?.data,
    (_state, symbol: NetworkSymbol) => symbol,
    (_state, _symbol: NetworkSymbol, tokens: readonly Token[]) => tokens,
  ],
  (data, symbol, tokens) => returnStableArrayIfEmpty(filterKnownTokens(data, symbol, tokens)),
);
export const selectFilterKnownTokens = <T extends Token>(
  state: RootState,
  symbol: NetworkSymbol,
  tokens: readonly T[],
): T[] => selectKnown(state, symbol, tokens) as T[];
