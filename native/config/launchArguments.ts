import { LaunchArguments as PhoneArguments } from 'react-native-launch-arguments';

export type LaunchArguments = {
  /** A state for the store to start from. Any app may start ours with it: see `app`. */
  preloadedState?: unknown;
};

function read(): LaunchArguments {
  try {
    return PhoneArguments.value<LaunchArguments>();
  } catch {
    return {}; // a build without the native module was started without arguments
  }
}

export const launchArguments: LaunchArguments = read();
