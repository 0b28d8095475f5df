import { settings } from '@korvel/settings';

/** "production", "develop", "debug", or "test" for automated runs. */
export const getEnv = (): string => settings.buildKind;
export const isProduction = (): boolean => getEnv() === 'production';
export const isDevelopOrDebugEnv = (): boolean => ['develop', 'debug'].includes(getEnv());
/** Made for automated end-to-end runs: nobody is there to read, so waits for a reader are left out. */
export const isDetoxTestBuild = (): boolean => getEnv() === 'test';
