import { asStaticSessionId } from '@korvel/connect';

export const DEVICE_MODULE_PREFIX = '@common/device';

/** Used where a model is needed and no device is known. */
export const DEFAULT_FLAGSHIP_MODEL = 'QF30';

// No real device has these: device ids are hexadecimal, and so is what stands before the "@".
export const PORTFOLIO_TRACKER_DEVICE_ID = 'portfolio-tracker';
export const PORTFOLIO_TRACKER_DEVICE_STATE = asStaticSessionId('watch@portfoliotracker:0');

/** In bytes, for a device that tells no limit of its own. */
export const PASSPHRASE_MAX_LENGTH = 50;
export const PIN_MAX_LENGTH = 50;
export const DEVICE_LOW_BATTERY_PERCENTAGE_THRESHOLD = 20;
