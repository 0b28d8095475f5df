// What other rooms are still to bring. Each entry keeps the place of the real one, with its type, and
// goes when that is there. None claims to have done anything: commands and calls fail and say why.
// The screens to come are in standInScreens.tsx.
import type { Middleware, Reducer } from '@reduxjs/toolkit';
import { createThunk } from '@velto-common/redux-utils';
import type { ChainMembers } from './store/createReduxStore';

const missingCommand = (name: string) =>
  createThunk(`stand-in/${name}`, (_: void) => {
    throw new Error(`${name} is not part of this build yet`);
  });

/** A new one for each: development builds refuse a store that has the same one twice. */
const passOn = (): Middleware => () => (next) => (action) => next(action);
const keep =
  <State>(initialState: State): Reducer<State> =>
  (state = initialState) =>
    state;

// --- Middlewares: they pass every action on.
export const standInMiddlewares = {
  prepareEarnTransactionsMiddleware: passOn,
} satisfies Partial<ChainMembers>;

// --- State: it holds what was stored, so that no start without the real slices loses any of it.
export const standInWalletReducers = {
  earnOnboarding: keep<Record<string, string[]>>({}),
};

// --- Commands
export const standInStartUpCommands = {
  walletConnectInit: missingCommand('walletConnectInitThunk'),
};
