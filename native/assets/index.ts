export { AssetsStackNavigator } from './AssetsStackNavigator';
export { AssetTransactionList } from './detail/AssetTransactionList';
export { AssetPriceChange } from './detail/priceSection';
export { Assets, selectIsAssetListLoading } from './list/Assets';
export { WalletAssetCardSegment } from './list/WalletAssetCardSegment';
export { WalletAssetListItem } from './list/WalletAssetListItem';
export { type AssetReference, getAssetTicker } from './price/assetTicker';
export { useAssetPrice } from './price/useAssetPrice';
export { useNavigateToAsset } from './useNavigateToAsset';
