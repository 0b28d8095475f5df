import { selectHasOnlyEmptyPortfolioTracker } from '@velto-common/accounts';
import { isSameWallet, selectDeviceStaticSessionId } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import {
  type AssetsStackParamList,
  AssetsStackRoutes,
  createNativeStackNavigator,
  stackNavigationOptionsConfig,
  useCloseFlow,
} from '@velto-native/navigation';
import { useEffect, useState } from 'react';
import { AssetDetailScreen } from './detail/AssetDetailScreen';
import { HiddenTokensScreen } from './hiddenTokens/HiddenTokensScreen';

const Stack = createNativeStackNavigator<AssetsStackParamList>();

/**
 * The screens show what the selected wallet has, and don't name it. A device that is plugged in brings another one, and
 * one that takes its wallet along leaves another one: its amounts would pass for those of the wallet that the user looks
 * at.
 */
function useCloseForOtherWallet(): void {
  const closeFlow = useCloseFlow();
  const wallet = useSelector(selectDeviceStaticSessionId);
  const [shown, setShown] = useState(wallet);
  if (!shown && wallet) setShown(wallet);
  // With nothing else to show the page stays, and says that its wallet has gone.
  const isNothingLeft = useSelector(selectHasOnlyEmptyPortfolioTracker);
  const isOther = !isNothingLeft && !!shown && !!wallet && !isSameWallet(shown, wallet);
  useEffect(() => {
    if (isOther) closeFlow();
  }, [isOther, closeFlow]);
}

export function AssetsStackNavigator() {
  useCloseForOtherWallet();
  return (
    <Stack.Navigator
      initialRouteName={AssetsStackRoutes.AssetDetail}
      screenOptions={stackNavigationOptionsConfig}
    >
      <Stack.Screen name={AssetsStackRoutes.AssetDetail} component={AssetDetailScreen} />
      <Stack.Screen name={AssetsStackRoutes.HiddenTokens} component={HiddenTokensScreen} />
    </Stack.Navigator>
  );
}
