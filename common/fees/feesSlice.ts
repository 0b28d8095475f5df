/*
 * Holds the latest fee estimate of each network together with a count of the updates under way. An
 * update thunk fetches an estimate, and the reducer follows it: the count rises when it starts and
 * falls when it ends, and data is replaced only on success. Selectors hand out the raw estimate, a
 * converted one for forms, or whether an update is running. Code that needs just any estimate can
 * use the thunk at the end, which fetches only when none is stored.
 */
import { resolveAfter } from '@korvel/utils';
import { createAction, createReducer } from '@reduxjs/toolkit';
import { createThunk, createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { getNetwork, getNetworkType } from '@velto-common/wallet-config';
import type { ConvertedFeeInfo, NetworkFeeInfo } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { FEES_MODULE_PREFIX } from './feeConstants';
import { getConvertedOrDefaultFeeInfo } from './formFees';
import { getNewFeeInfo } from './newFeeInfo';

type NetworkFees = {
  /** Fees as the backend counts them: EVM prices in wei. */
  data?: NetworkFeeInfo;
  /** How many updates are on their way: those of several screens may overlap. */
  updates: number;
};

/**
 * A network has no entry until its first update starts or fees for it are put in directly.
 */
export type FeesState = Partial<Record<NetworkSymbol, NetworkFees>>;

declare module '@velto-common/redux-utils' {
  interface WalletState {
    fees: FeesState;
  }
}

export const feesActions = {
  updateMultipleFees: createAction<Partial<Record<NetworkSymbol, NetworkFeeInfo>>>(
    `${FEES_MODULE_PREFIX}/updateMultipleFees`,
  ),
};

type Update = {
  networkSymbol: NetworkSymbol;
  /** The update takes at least this many milliseconds. */
  artificialDelay?: number;
};

/** Fails when there is no new estimate; the last one stays. */
export const updateFeeInfoThunk = createThunk(
  `${FEES_MODULE_PREFIX}/updateFeeInfo`,
  async ({ networkSymbol, artificialDelay = 0 }: Update): Promise<NetworkFeeInfo> => {
    // Fetch and delay run side by side, so the delay is a minimum and not an addition: with a
    // delay of 1000, an answer after 300 ms is held until 1000, and one after 1500 ms is not held
    // any longer.
    const [info] = await Promise.all([
      getNewFeeInfo({ network: getNetwork(networkSymbol) }),
      artificialDelay ? resolveAfter(artificialDelay) : undefined,
    ]);
    // Throwing makes the thunk end as rejected, so the reducer lowers the count and doesn't touch
    // the data.
    if (!info) throw new Error(`No fee estimate for ${networkSymbol}`);
    return info;
  },
);

export const feesReducer = createReducer<FeesState>({}, (builder) => {
  // Makes the entry if need be, so a network can be loading before it has any data. The old data
  // is carried along, and forms keep their fees during an update.
  const count = (state: FeesState, symbol: NetworkSymbol, change: number) => {
    const fees = state[symbol] ?? { updates: 0 };
    state[symbol] = { ...fees, updates: fees.updates + change };
  };
  const store = (state: FeesState, symbol: NetworkSymbol, data: NetworkFeeInfo) => {
    // The order of the spreads matters: a zero count is only the start for a new entry, an
    // existing count overrides it, and the new data comes last to replace the old.
    state[symbol] = { updates: 0, ...state[symbol], data };
  };
  builder
    .addCase(feesActions.updateMultipleFees, (state, { payload }) => {
      for (const [symbol, data] of Object.entries(payload))
        if (data) store(state, symbol as NetworkSymbol, data);
    })
    .addCase(updateFeeInfoThunk.pending, (state, { meta }) => {
      count(state, meta.arg.networkSymbol, 1);
    })
    .addCase(updateFeeInfoThunk.fulfilled, (state, { meta, payload }) => {
      // Each start is paired with exactly one end, here or in the rejected case. If two screens
      // update at once, the count goes 1, 2, 1, 0, and loading ends only with the second.
      count(state, meta.arg.networkSymbol, -1);
      store(state, meta.arg.networkSymbol, payload);
    })
    .addCase(updateFeeInfoThunk.rejected, (state, { meta }) => {
      count(state, meta.arg.networkSymbol, -1);
    });
});

/**
 * The symbol may be missing, so that a screen can select before a network is chosen.
 */
type OfNetwork<T> = (state: RootState, symbol?: NetworkSymbol | null) => T;

export const selectFees = ({ wallet }: RootState): FeesState => wallet.fees;

export const selectRawNetworkFeeInfo: OfNetwork<NetworkFeeInfo | undefined> = (state, symbol) =>
  symbol ? selectFees(state)[symbol]?.data : undefined;

/**
 * Memoised on the raw estimate and the symbol. The converted object stays the same while updates
 * merely start or fail, which spares the components that depend on it a new render.
 */
const selectConverted = createWeakMapSelector.withTypes<RootState>()(
  [selectRawNetworkFeeInfo, (_state, symbol?: NetworkSymbol | null) => symbol],
  (feeInfo, symbol) =>
    feeInfo && symbol
      ? getConvertedOrDefaultFeeInfo({ networkType: getNetworkType(symbol), feeInfo })
      : undefined,
);
/** For forms: EVM prices in gwei, and the user's own level beside the offered ones. */
export const selectConvertedNetworkFeeInfo: OfNetwork<ConvertedFeeInfo | undefined> = (
  state,
  symbol,
) => selectConverted(state, symbol);

export const selectAreFeesLoading: OfNetwork<boolean> = (state, symbol) =>
  !!symbol && (selectFees(state)[symbol]?.updates ?? 0) > 0;

export const getOrFetchRawFeeInfoThunk = createThunk(
  `${FEES_MODULE_PREFIX}/getOrFetchRawFeeInfo`,
  async (
    { networkSymbol }: { networkSymbol: NetworkSymbol },
    { dispatch, getState },
  ): Promise<NetworkFeeInfo | undefined> => {
    // A stored estimate is returned whatever its age; to get a fresh one, use updateFeeInfoThunk.
    const known = selectRawNetworkFeeInfo(getState(), networkSymbol);
    if (known) return known;
    // The result is not unwrapped, so a failed update doesn't throw here. The state is read again
    // below and gives undefined if there is still no estimate.
    await dispatch(updateFeeInfoThunk({ networkSymbol }));
    return selectRawNetworkFeeInfo(getState(), networkSymbol);
  },
);
