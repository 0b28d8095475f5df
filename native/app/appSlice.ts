import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';

export type AppState = {
  isAppReady: boolean;
  /** A kill switch stopped the start; it goes on when the switch is lifted. */
  isStartHeld: boolean;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    app: AppState;
  }
}

export const appSliceInitialState: AppState = { isAppReady: false, isStartHeld: false };

export const appSlice = createSlice({
  name: 'app',
  initialState: appSliceInitialState,
  reducers: {
    setIsAppReady(state, { payload }: PayloadAction<boolean>) {
      state.isAppReady = payload;
    },
    setIsStartHeld(state, { payload }: PayloadAction<boolean>) {
      state.isStartHeld = payload;
    },
  },
});

export const appReducer = appSlice.reducer;
export const { setIsAppReady, setIsStartHeld } = appSlice.actions;
export const selectIsAppReady = (state: RootState) => state.app.isAppReady;
export const selectIsStartHeld = (state: RootState) => state.app.isStartHeld;
