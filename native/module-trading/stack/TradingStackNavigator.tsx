import { PostedPageHost } from '@velto-native/link';
import {
  createNativeStackNavigator,
  stackNavigationOptionsConfig,
  type TradingStackParamList,
  TradingStackRoutes,
} from '@velto-native/navigation';
import { TradingBuyPreviewScreen } from '../buy/TradingBuyPreviewScreen';
import { TradingHistoryDetailScreen } from '../detail';
import {
  TradingConfirmingScreen,
  TradingExchangeApprovalScreen,
  TradingExchangePreviewScreen,
  TradingExchangeRevokeScreen,
} from '../exchange';
import { TradingHistoryScreen } from '../history';
import { TradingMyAssetScreen } from '../pickers/TradingMyAssetScreen';
import { TradingReceiveAccountsPickerScreen } from '../pickers/TradingReceiveAccountsPickerScreen';
import { TradingReceiveAddressPickerScreen } from '../pickers/TradingReceiveAddressPickerScreen';
import { TradingTradeableAssetScreen } from '../pickers/TradingTradeableAssetScreen';
import { TradingSellPreviewScreen } from '../preview/TradingSellPreviewScreen';
import { TradingExchangeTransactionReviewScreen } from '../review/TradingExchangeTransactionReviewScreen';
import { TradingSellTransactionReviewScreen } from '../review/TradingSellTransactionReviewScreen';
import { TradingSellCompletionScreen } from '../sell';
import { DeviceLayout, RestrictedLayout } from './guards';
import { TradingMetadataProvider } from './metadata';

const Stack = createNativeStackNavigator<TradingStackParamList>();

// Previews, approvals and the sell completion make orders when they are shown: behind the device guard they
// would begin anew each time the device comes back. Only reviews stand there, by `layout={DeviceLayout}`.
const TradingStackScreens = () => (
  <Stack.Navigator screenOptions={stackNavigationOptionsConfig} screenLayout={RestrictedLayout}>
    <Stack.Screen
      name={TradingStackRoutes.TradingSellPreview}
      component={TradingSellPreviewScreen}
    />
    <Stack.Screen
      name={TradingStackRoutes.TradingSellCompletion}
      component={TradingSellCompletionScreen}
    />
    <Stack.Screen
      name={TradingStackRoutes.TradingSellTransactionReview}
      component={TradingSellTransactionReviewScreen}
      layout={DeviceLayout}
    />
    <Stack.Screen
      name={TradingStackRoutes.TradingExchangePreview}
      component={TradingExchangePreviewScreen}
    />
    <Stack.Screen
      name={TradingStackRoutes.TradingExchangeApproval}
      component={TradingExchangeApprovalScreen}
    />
    <Stack.Screen
      name={TradingStackRoutes.TradingExchangeRevoke}
      component={TradingExchangeRevokeScreen}
    />
    <Stack.Screen name={TradingStackRoutes.TradingConfirming} component={TradingConfirmingScreen} />
    <Stack.Screen
      name={TradingStackRoutes.TradingExchangeTransactionReview}
      component={TradingExchangeTransactionReviewScreen}
      layout={DeviceLayout}
    />
    <Stack.Screen name={TradingStackRoutes.TradingBuyPreview} component={TradingBuyPreviewScreen} />
    <Stack.Screen name={TradingStackRoutes.TradingMyAsset} component={TradingMyAssetScreen} />
    <Stack.Screen
      name={TradingStackRoutes.TradingTradeableAsset}
      component={TradingTradeableAssetScreen}
    />
    <Stack.Screen
      name={TradingStackRoutes.ReceiveAccounts}
      component={TradingReceiveAccountsPickerScreen}
    />
    <Stack.Screen
      name={TradingStackRoutes.TradingReceiveAddressPicker}
      component={TradingReceiveAddressPickerScreen}
    />
    <Stack.Screen name={TradingStackRoutes.TradingHistoryList} component={TradingHistoryScreen} />
    <Stack.Screen
      name={TradingStackRoutes.TradingHistoryDetail}
      component={TradingHistoryDetailScreen}
    />
  </Stack.Navigator>
);

export const TradingStackNavigator = () => (
  <TradingMetadataProvider>
    <TradingStackScreens />
    <PostedPageHost />
  </TradingMetadataProvider>
);
