import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';

export type DiscreetModeState = { isActive: boolean };

declare module '@velto-common/redux-utils' {
  interface RootState {
    discreetMode: DiscreetModeState;
  }
}

type StorageLoad = PayloadAction<{ discreetMode?: Partial<DiscreetModeState> } | undefined>;

const isStorageLoad = (action: { type: string }): action is StorageLoad =>
  action.type === '@storage/load';

export const discreetModeSlice = createSlice({
  name: 'discreetMode',
  initialState: { isActive: false } as DiscreetModeState,
  reducers: {
    setDiscreetMode: (state, { payload }: PayloadAction<boolean>) => {
      state.isActive = payload;
    },
  },
  extraReducers: (builder) => {
    builder.addMatcher(isStorageLoad, (state, { payload }) => ({
      ...state,
      ...payload?.discreetMode,
    }));
  },
});

export const discreetModeActions = discreetModeSlice.actions;
export const discreetModeReducer = discreetModeSlice.reducer;

type DiscreetModeRootState = Pick<RootState, 'discreetMode'>;

export const selectDiscreetMode = (state: DiscreetModeRootState) => state.discreetMode;
export const selectIsDiscreteModeActive = (state: DiscreetModeRootState) =>
  state.discreetMode.isActive;
