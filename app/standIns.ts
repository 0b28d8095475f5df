// What other rooms are still to bring. Each entry keeps the place of the real one, with its type, and
// goes when that is there. None claims to have done anything: commands and calls fail and say why.
// The screens to come are in standInScreens.tsx.
import type { Reducer } from '@reduxjs/toolkit';

const keep =
  <State>(initialState: State): Reducer<State> =>
  (state = initialState) =>
    state;

// --- State: it holds what was stored, so that no start without the real slices loses any of it.
export const standInWalletReducers = {
  earnOnboarding: keep<Record<string, string[]>>({}),
};
