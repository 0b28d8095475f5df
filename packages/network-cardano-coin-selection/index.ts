// Loaded when the first Cardano payment or message is composed.
export { coinSelection } from './coinSelection';
export { getProtocolMagic } from './constants';
export { deriveAddress } from './keys';
export * as korvelUtils from './korvelUtils';
export { DEFAULT_PROTOCOL_PARAMS } from './protocolParams';
export { getSlotAt, getTimeOfSlot, readSignedTransaction } from './signedTransaction';
export { createCose } from './signing';
export type { CardanoProtocolParams, CardanoUtxo } from './types';

import { CoinSelectionError } from './constants';

/** Tells that there is too little money apart from what is wrong otherwise. */
export const asCoinSelectionError = (error: unknown): CoinSelectionError | undefined =>
  error instanceof CoinSelectionError ? error : undefined;
