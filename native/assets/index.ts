export { type AssetReference, getAssetTicker } from './price/assetTicker';
export { useAssetPrice } from './price/useAssetPrice';
