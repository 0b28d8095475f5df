// The light door: all that can be had without the chain's own codec and clients.
import { BigNumber } from '@korvel/utils';

/** One lumen, or one unit of a classic asset, is ten million stroops. */
export const STELLAR_DECIMALS = 7;

/** Horizon writes amounts in whole units. */
export const toStroops = (amount: string): BigNumber =>
  new BigNumber(amount).shiftedBy(STELLAR_DECIMALS);

export {
  computeSorobanAssetContractId,
  getStellarTokenLogoAddresses,
  isStellarClassicAssetKey,
  isValidAddress,
  isValidAssetCode,
  isValidContractId,
  parseCanonicalAsset,
  parseClassicAssetContract,
  type StellarClassicAsset,
} from './assets';
export * from './limits';
export {
  fitStellarMemoText,
  getStellarTokenMetadata,
  resolveClassicAssetFromContractId,
  type StellarTokenMetadata,
} from './tokenMetadata';
