import type { openAppSettings as OpenAppSettings } from './appSettings';

/** A page can't open the browser's settings. */
export const openAppSettings: typeof OpenAppSettings = undefined;
