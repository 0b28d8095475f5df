// Fetches the history of a graph, and again whenever it has changed.
import { useIsFocused } from '@react-navigation/native';
import { selectAccountByKey, selectAccounts } from '@velto-common/accounts';
import { selectGapLimit, selectIsElectrumBackendSelected } from '@velto-common/backends';
import { selectDeviceStaticSessionId } from '@velto-common/device';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { selectCurrentFiatRates } from '@velto-common/fiat-rates';
import {
  createThunk,
  createWeakMapSelector,
  type RootState,
  useDispatch,
  useSelector,
} from '@velto-common/redux-utils';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import type { Account } from '@velto-common/wallet-types';
import { getDefaultStore, useAtomValue } from 'jotai';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { accountDetailGraphAtoms, portfolioGraphAtoms } from './graphAtoms';
import { type GraphInstanceId, isPortfolioGraphInstanceId } from './graphIds';
import { graphFetchEnded, graphFetchStarted, type TimeframeHours } from './graphSlice';
import type { GraphAccountItem } from './graphTypes';
import { fetchGraphData } from './history/graphData';
import { getTimeFrameForHistoryHours } from './history/times';

export enum RefetchGraphThunkStatus {
  Fetched = 'fetched',
  Interrupted = 'interrupted',
  WaitingForDiscovery = 'waitingForDiscovery',
}

export type GraphSource = {
  id: GraphInstanceId;
  accounts: readonly GraphAccountItem[];
  timeframeHours: TimeframeHours;
  /** Marks what came and went, for the graph of one account. */
  hasEvents?: boolean;
};
type RefetchArguments = GraphSource & { forceRefetch?: boolean };

/** The newest run for each graph: what an older one brings comes too late. */
const runs = new Map<GraphInstanceId, object>();

const getAtoms = (id: GraphInstanceId) =>
  isPortfolioGraphInstanceId(id) ? portfolioGraphAtoms : accountDetailGraphAtoms;

/** Each wallet has a portfolio of its own, and dollars drawn as crowns would be a lie. */
const getOwner = (state: RootState, id: GraphInstanceId) =>
  `${id} ${selectDeviceStaticSessionId(state)} ${selectBaseCurrency(state)}`;

/** The points of another graph are no stand-in for this one's. */
function clearOthers(id: GraphInstanceId, owner: string): void {
  const atoms = getAtoms(id);
  const store = getDefaultStore();
  if (store.get(atoms.drawnGraphAtom) === owner) return;
  store.set(atoms.drawnGraphAtom, owner);
  store.set(atoms.graphPointsAtom, []);
  store.set(atoms.graphEventsAtom, []);
  store.set(atoms.selectedPointAtom, null);
}

export const refetchGraphThunk = createThunk<RefetchGraphThunkStatus, RefetchArguments>(
  '@velto-native/graph/refetchGraph',
  async ({ id, accounts, timeframeHours, hasEvents, forceRefetch }, { dispatch, getState }) => {
    const baseCurrencyCode = selectBaseCurrency(getState());
    const owner = getOwner(getState(), id);
    clearOthers(id, owner);
    if (isPortfolioGraphInstanceId(id) && selectHasRunningDiscovery(getState()))
      return RefetchGraphThunkStatus.WaitingForDiscovery;
    const run = {};
    runs.set(id, run);
    const atoms = getAtoms(id);
    const store = getDefaultStore();
    const isWanted = () => runs.get(id) === run && store.get(atoms.drawnGraphAtom) === owner;
    const interrupt = () => {
      // A newer run says by itself how it goes.
      if (runs.get(id) === run) dispatch(graphFetchEnded({ id }));
      return RefetchGraphThunkStatus.Interrupted;
    };
    dispatch(graphFetchStarted({ id }));
    const items = accounts.map((item) => ({
      ...item,
      gap: selectGapLimit(getState(), item.symbol),
    }));
    try {
      const { points, events = [] } = await fetchGraphData({
        ...getTimeFrameForHistoryHours(timeframeHours),
        accounts: items,
        eventsAccount: hasEvents ? items[0] : undefined,
        baseCurrencyCode,
        currentRates: selectCurrentFiatRates(getState()),
        isElectrumBackend: accounts.some(({ symbol }) =>
          selectIsElectrumBackendSelected(getState(), symbol),
        ),
        forceRefetch,
        getVersion: (accountKey) => {
          const account = selectAccountByKey(getState(), accountKey);
          return account && getVersion(account);
        },
        dispatch,
      });
      if (!isWanted()) return interrupt();
      store.set(atoms.graphPointsAtom, points);
      store.set(atoms.graphEventsAtom, events);
      store.set(atoms.drawnTimeframeAtom, timeframeHours);
      dispatch(graphFetchEnded({ id }));
      return RefetchGraphThunkStatus.Fetched;
    } catch (error) {
      if (!isWanted()) return interrupt();
      // The line of before may stay for the same span of time, and would lie about another one.
      if (store.get(atoms.drawnTimeframeAtom) !== timeframeHours)
        store.set(atoms.graphPointsAtom, []);
      dispatch(graphFetchEnded({ id, error: String(error) }));
      throw error;
    }
  },
);

const getVersion = ({ availableBalance, history }: Account) =>
  [availableBalance, history.total, history.unconfirmed].join();

/** A spell of updates is one change. */
const GATHERING_MS = 500;
/** The line ends now, and now moves on. */
const REFRESH_MS = 5 * 60_000;

/** Another text once an account's history or balance is another one, or its backend is back. */
const selectHistoryVersion = createWeakMapSelector.withTypes<RootState>()(
  [
    selectAccounts,
    ({ wallet }) => wallet.blockchain,
    (_state, items: readonly GraphAccountItem[]) => items,
  ],
  (accounts, backends, items) => {
    const keys = new Set(items.map(({ accountKey }) => accountKey));
    return accounts
      .filter(({ key }) => keys.has(key))
      .map((account) => [getVersion(account), backends[account.symbol]?.connected ?? false].join())
      .join(';');
  },
);

/** Keeps a graph up to date while it is on screen. Give it the same list until the list changes. */
export function useGraph({ id, accounts, timeframeHours, hasEvents }: GraphSource) {
  const dispatch = useDispatch();
  const baseCurrency = useSelector(selectBaseCurrency);
  const isSearching = useSelector(selectHasRunningDiscovery);
  const version = useSelector((state) => selectHistoryVersion(state, accounts));
  const owner = useSelector((state) => getOwner(state, id));
  // A screen above, such as a token's, draws its own line with the same atoms.
  const isReplaced = useAtomValue(getAtoms(id).drawnGraphAtom) !== owner;
  // The screens of other tabs live on behind the one that is looked at.
  const isSeen = useIsFocused();
  const drawn = useRef({ version, source: {}, at: 0 });
  const refetchGraph = useCallback(
    async (options?: { forceRefetch: boolean }) => {
      await dispatch(refetchGraphThunk({ id, accounts, timeframeHours, hasEvents, ...options }));
    },
    [dispatch, id, accounts, timeframeHours, hasEvents],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: another currency, or new accounts, draw another line
  const source = useMemo(() => ({}), [refetchGraph, baseCurrency, isSearching]);
  useEffect(() => {
    if (!isSeen) return undefined;
    const draw = () => {
      drawn.current = { version, source, at: Date.now() };
      refetchGraph();
    };
    const { at, ...last } = drawn.current;
    const isNew = isReplaced || last.source !== source || Date.now() - at > REFRESH_MS;
    if (isNew) draw();
    const hasNews = !isNew && last.version !== version;
    const gathering = hasNews ? setTimeout(draw, GATHERING_MS) : undefined;
    const timer = setInterval(draw, REFRESH_MS);
    return () => {
      clearTimeout(gathering);
      clearInterval(timer);
    };
  }, [refetchGraph, source, version, isSeen, isReplaced]);
  return refetchGraph;
}
