import { isDetoxTestBuild, isDevelopOrDebugEnv, type LaunchArguments } from '@velto-native/config';

/** Anybody may start the app with arguments: only builds for developers and tests believe them. */
export const getStartingState = ({ preloadedState }: LaunchArguments): unknown =>
  isDetoxTestBuild() || isDevelopOrDebugEnv() ? preloadedState : undefined;
