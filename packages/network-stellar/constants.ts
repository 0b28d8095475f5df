// The light door: all that can be had without the chain's own codec and clients.

/** One lumen, or one unit of a classic asset, is ten million stroops. */
export const STELLAR_DECIMALS = 7;

export {
  getStellarTokenLogoAddresses,
  isStellarClassicAssetKey,
  isValidAddress,
  type StellarClassicAsset,
} from './assets';
export {
  fitStellarMemoText,
  getStellarTokenMetadata,
  resolveClassicAssetFromContractId,
  type StellarTokenMetadata,
} from './tokenMetadata';
