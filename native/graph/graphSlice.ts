// Which span of time each graph shows, and how the fetching of its history goes.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { selectAccounts } from '@velto-common/accounts';
import { selectDeviceStatesNotRemembered } from '@velto-common/device';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import type { Transform } from '@velto-native/storage';
import {
  type GraphInstanceId,
  getAccountGraphInstanceId,
  getPortfolioGraphInstanceId,
  isPortfolioGraphInstanceId,
} from './graphIds';
import { timeSwitchItems } from './timeSwitchItems';

/** Hours back from now, or null for all time. */
export type TimeframeHours = number | null;
export type GraphState = { timeframeHours: TimeframeHours };
type FetchState = { isLoading: boolean; error?: string };

export type GraphSliceState = {
  graphs: Partial<Record<GraphInstanceId, GraphState>>;
  fetches: Partial<Record<GraphInstanceId, FetchState>>;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    graph: GraphSliceState;
  }
}

const DEFAULT_TIMEFRAME_HOURS = 168;

export const getGraphTimeframeOrDefault = (stored: unknown): TimeframeHours =>
  timeSwitchItems.some(({ valueBackInHours }) => valueBackInHours === stored)
    ? (stored as TimeframeHours)
    : DEFAULT_TIMEFRAME_HOURS;

export const graphInitialState: GraphSliceState = { graphs: {}, fetches: {} };

type AccountTimeframe = GraphState & { accountKey: AccountKey; tokenContract?: string };

const slice = createSlice({
  name: 'graph',
  initialState: graphInitialState,
  reducers: {
    setPortfolioGraphTimeframe(state, { payload }: PayloadAction<GraphState>) {
      const { timeframeHours } = payload;
      state.graphs[getPortfolioGraphInstanceId()] = { timeframeHours };
    },
    setAccountGraphTimeframe(state, { payload }: PayloadAction<AccountTimeframe>) {
      const { accountKey, tokenContract, timeframeHours } = payload;
      state.graphs[getAccountGraphInstanceId(accountKey, tokenContract)] = { timeframeHours };
    },
    graphFetchStarted(state, { payload }: PayloadAction<{ id: GraphInstanceId }>) {
      state.fetches[payload.id] = { isLoading: true };
    },
    graphFetchEnded(state, { payload }: PayloadAction<{ id: GraphInstanceId; error?: string }>) {
      state.fetches[payload.id] = { isLoading: false, error: payload.error };
    },
  },
});

export const graphReducer = slice.reducer;
export const { setPortfolioGraphTimeframe, setAccountGraphTimeframe } = slice.actions;
export const { graphFetchStarted, graphFetchEnded } = slice.actions;

export const selectPortfolioGraphTimeframe = ({ graph }: RootState): TimeframeHours =>
  getGraphTimeframeOrDefault(graph.graphs[getPortfolioGraphInstanceId()]?.timeframeHours);

/** Nothing while it was never chosen. */
export const selectAccountGraphTimeframe = (
  { graph }: RootState,
  accountKey: AccountKey,
  tokenContract?: string,
): TimeframeHours | undefined =>
  graph.graphs[getAccountGraphInstanceId(accountKey, tokenContract)]?.timeframeHours;

export const selectIsGraphLoading = ({ graph }: RootState, id: GraphInstanceId): boolean =>
  graph.fetches[id]?.isLoading ?? false;
export const selectGraphError = ({ graph }: RootState, id: GraphInstanceId): string | undefined =>
  graph.fetches[id]?.error;

export const selectPortfolioGraphIsLoading = (state: RootState): boolean =>
  selectIsGraphLoading(state, getPortfolioGraphInstanceId());
export const selectPortfolioGraphError = (state: RootState): string | undefined =>
  selectGraphError(state, getPortfolioGraphInstanceId());

// Storage

type Graphs = GraphSliceState['graphs'];
type StoredGraph = {
  graphs?: Record<string, { timeframeHours?: unknown } | null | undefined>;
  /** Earlier versions kept two lists. */
  portfolioGraphTimeframe?: TimeframeHours;
  accountToGraphTimeframeMap?: Record<AccountKey, TimeframeHours>;
};

/** Only those of accounts that are there: a graph's name tells the account's key, also after that was removed. */
const selectStoredGraph = createWeakMapSelector.withTypes<RootState>()(
  [({ graph }) => graph.graphs, selectAccounts, selectDeviceStatesNotRemembered],
  (graphs, accounts, notRemembered) => {
    const kept = new Set<string>(
      accounts
        .filter(({ deviceState }) => !notRemembered.includes(deviceState))
        .map(({ key }) => getAccountGraphInstanceId(key)),
    );
    const isKept = (id: string) =>
      isPortfolioGraphInstanceId(id) || kept.has(id.replace(/:token:.*$/, ''));
    return {
      graphs: Object.fromEntries(
        Object.entries(graphs).flatMap(([id, entry]) =>
          entry && isKept(id) ? [[id, { timeframeHours: entry.timeframeHours }]] : [],
        ),
      ),
    };
  },
);

export function rehydrateGraphState(stored?: StoredGraph | null): Pick<GraphSliceState, 'graphs'> {
  const graphs: Graphs = {};
  for (const [id, entry] of Object.entries(stored?.graphs ?? {}))
    if (entry)
      graphs[id as GraphInstanceId] = {
        timeframeHours: getGraphTimeframeOrDefault(entry.timeframeHours),
      };
  const { portfolioGraphTimeframe, accountToGraphTimeframeMap } = stored ?? {};
  if (portfolioGraphTimeframe !== undefined)
    graphs[getPortfolioGraphInstanceId()] = { timeframeHours: portfolioGraphTimeframe };
  for (const [key, timeframeHours] of Object.entries(accountToGraphTimeframeMap ?? {}))
    graphs[getAccountGraphInstanceId(key)] = { timeframeHours };
  return { graphs };
}

export const graphPersistTransform: Transform = {
  keys: ['graph'],
  write: (_graph, _key, root: RootState) => selectStoredGraph(root),
  restore: rehydrateGraphState,
};
