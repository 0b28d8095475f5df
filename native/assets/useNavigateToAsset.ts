import { useNavigation } from '@react-navigation/native';
import { AssetsStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import type { AssetReference } from './price/assetTicker';

export function useNavigateToAsset(): (asset: AssetReference) => void {
  const navigation = useNavigation();
  return useCallback(
    (params) =>
      navigation.navigate(RootStackRoutes.AssetsStack, {
        screen: AssetsStackRoutes.AssetDetail,
        params,
      }),
    [navigation],
  );
}
