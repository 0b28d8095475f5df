import type { KorvelDevice } from '@velto-common/wallet-types';

/** The code of the device's model, once the device has told it. */
export const getDeviceInternalModel = (device?: KorvelDevice | null) =>
  device?.features?.internal_model;
