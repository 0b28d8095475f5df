import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import { useCallback } from 'react';
import { isProduction } from './environment';

export enum FeatureFlag {
  AreDebugOnlyNetworksEnabled = 'AreDebugOnlyNetworksEnabled',
  AreExperimentalOnlyNetworksEnabled = 'AreExperimentalOnlyNetworksEnabled',
  IsDebugKeysAllowed = 'IsDebugKeysAllowed',
  IsTradingDebugEnabled = 'IsTradingDebugEnabled',
  IsQg40BackupEnabled = 'IsQg40BackupEnabled',
}

export type FeatureFlagsState = Record<FeatureFlag, boolean>;

declare module '@velto-common/redux-utils' {
  interface RootState {
    featureFlags: FeatureFlagsState;
  }
}

export const featureFlagsInitialState: FeatureFlagsState = {
  AreDebugOnlyNetworksEnabled: false,
  AreExperimentalOnlyNetworksEnabled: false,
  // Simulated devices prove themselves with such keys.
  IsDebugKeysAllowed: !isProduction(),
  IsTradingDebugEnabled: false,
  IsQg40BackupEnabled: false,
};

const featureFlagsSlice = createSlice({
  name: 'featureFlags',
  initialState: featureFlagsInitialState,
  reducers: {
    toggleFeatureFlag(state, { payload }: PayloadAction<FeatureFlag>) {
      state[payload] = !state[payload];
    },
  },
});

export const featureFlagsReducer = featureFlagsSlice.reducer;
export const { toggleFeatureFlag } = featureFlagsSlice.actions;

export const selectIsFeatureFlagEnabled = (state: RootState, flag: FeatureFlag): boolean =>
  state.featureFlags[flag];

export const useFeatureFlag = (flag: FeatureFlag): boolean =>
  useSelector((state) => selectIsFeatureFlagEnabled(state, flag));

export function useToggleFeatureFlag(flag: FeatureFlag): () => void {
  const dispatch = useDispatch();
  return useCallback(() => void dispatch(toggleFeatureFlag(flag)), [dispatch, flag]);
}
