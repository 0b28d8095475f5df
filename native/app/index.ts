export {
  type AppState,
  appReducer,
  appSlice,
  appSliceInitialState,
  selectIsAppReady,
  setIsAppReady,
} from './appSlice';
export { PureApp } from './PureApp';
export type { AppParts, RootScreen } from './parts';
export { configureNetInfo, disableRTL } from './platformSetUp';
export { startFailureAtom } from './StartFailureScreen';
export { applicationInitThunk, postOnboardingInitThunk, type StartUpCommands } from './startUp';
