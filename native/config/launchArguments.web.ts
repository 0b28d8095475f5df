import type { LaunchArguments } from './launchArguments';

export type { LaunchArguments };

/** A browser has none; automated runs leave theirs in the page before the app starts. */
export const launchArguments: LaunchArguments =
  (globalThis as { veltoLaunchArguments?: LaunchArguments }).veltoLaunchArguments ?? {};
