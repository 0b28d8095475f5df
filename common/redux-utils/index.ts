// Rooms that own a piece of state, or a service, add it to these records where they define it:
//
//   declare module '@velto-common/redux-utils' {
//     interface RootState { device: DeviceState }
//     interface Services { analytics: AnalyticsClient }
//   }
//
// So selectors, commands and injectors are typed, and no room has to import the room that puts all
// of them together.

import type { NetworkSymbol } from '@velto-networks/core';
import type { AppDispatch } from './commands';
import type { FrontEndFacilities } from './extraDependencies';

/** All app state, by the key each slice is mounted under. */
export interface RootState {
  wallet: WalletState;
}

/** Several rooms have slices under the key `wallet`: they add them here in the same way. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the rooms that own the state
export interface WalletState {}

/** The services container that commands and screens reach. */
export interface Services {
  dispatch: AppDispatch;
  getIsWindowVisible: () => boolean;
  /** The networks whose token lists are fetched. */
  getTokenDefinitionsEnabledNetworks: () => readonly NetworkSymbol[];
  /** What developers have chosen; the channel tells where definitions for the device come from. */
  getDebugSettings: () => { definitionsChannel: 'production' | 'development' | 'signed' | 'local' };
  /** Called after the default handling of a device-connect UI event of that type. */
  connectInitUIEventHooks: Partial<Record<string, () => void>>;
  /** For front ends that keep the user from the device while an outside request runs. */
  lockDevice: (isLocked: boolean) => void;
  /**
   * Stores at once what would be stored within a second. Await it before the user leaves the app, or a server
   * gets what can't be taken back: phones stop apps that aren't in front.
   */
  writeState: () => Promise<void>;
}

/** What the app puts where other front ends have facilities of their own. */
export interface ExtraDependencies extends FrontEndFacilities {}

export { createOwnedAction } from './actions';
export {
  type AppDispatch,
  type CommandApi,
  type CommandExtra,
  createSecretThunk,
  createThunk,
} from './commands';
export { createMiddleware, createMiddlewareWithExtraDeps, type GetExtra } from './middlewares';
export { createWeakMapSelector, returnStableArrayIfEmpty, weakMapMemoize } from './selectors';
export {
  injectDispatch,
  ServicesProvider,
  toGetter,
  useDispatch,
  useSelector,
  useServices,
} from './services';
export { createReducerWithExtraDeps, createSliceWithExtraDeps } from './slices';
