import { type RouteProp, useRoute } from '@react-navigation/native';
import { selectWalletAssetKey } from '@velto-common/assets';
import { useSelector } from '@velto-common/redux-utils';
import type { AssetsStackParamList, AssetsStackRoutes } from '@velto-native/navigation';

/** The asset that the screen is about: each of its parts finds it here. */
export function useAssetRoute() {
  const { params } = useRoute<RouteProp<AssetsStackParamList, AssetsStackRoutes.AssetDetail>>();
  const { networkSymbol, tokenContract } = params;
  const assetKey = useSelector((state) =>
    selectWalletAssetKey(state, networkSymbol, tokenContract),
  );
  return { networkSymbol, tokenContract, assetKey };
}
