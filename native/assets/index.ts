export { AssetsStackNavigator } from './AssetsStackNavigator';
export { Assets, selectIsAssetListLoading } from './list/Assets';
export { WalletAssetCardSegment } from './list/WalletAssetCardSegment';
export { WalletAssetListItem } from './list/WalletAssetListItem';
export { WithoutPrice } from './list/WithoutPrice';
export { useAssetPrice } from './price/useAssetPrice';
export { useNavigateToAsset } from './useNavigateToAsset';
