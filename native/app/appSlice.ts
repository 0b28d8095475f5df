import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';

export type AppState = { isAppReady: boolean };

declare module '@velto-common/redux-utils' {
  interface RootState {
    app: AppState;
  }
}

export const appSliceInitialState: AppState = { isAppReady: false };

export const appSlice = createSlice({
  name: 'app',
  initialState: appSliceInitialState,
  reducers: {
    setIsAppReady(state, { payload }: PayloadAction<boolean>) {
      state.isAppReady = payload;
    },
  },
});

export const appReducer = appSlice.reducer;
export const { setIsAppReady } = appSlice.actions;
export const selectIsAppReady = (state: RootState) => state.app.isAppReady;
