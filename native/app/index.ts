export { appReducer } from './appSlice';
export { PureApp } from './PureApp';
export type { AppParts } from './parts';
export { configureNetInfo, disableRTL } from './platformSetUp';
export { startFailureAtom } from './StartFailureScreen';
export { applicationInitThunk } from './startUp';
