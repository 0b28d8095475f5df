import {
  createNativeStackNavigator,
  type SendStackParamList,
  SendStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { SendAccountsScreen } from './accounts/SendAccountsScreen';
import { SendUtxoScreen } from './coinControl';
import { SendOutputsScreen } from './outputs/SendOutputsScreen';
import { SendAddressReviewScreen } from './review/SendAddressReviewScreen';
import { SendDestinationTagReviewScreen } from './review/SendDestinationTagReviewScreen';
import { SendOutputsReviewScreen } from './review/SendOutputsReviewScreen';

const Stack = createNativeStackNavigator<SendStackParamList>();

/** While the device shows a payment, nobody leaves by an accidental swipe. */
const withoutGesture = { gestureEnabled: false };

export const SendStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={SendStackRoutes.SendAccounts}
    screenOptions={stackNavigationOptionsConfig}
  >
    <Stack.Screen name={SendStackRoutes.SendAccounts} component={SendAccountsScreen} />
    <Stack.Screen name={SendStackRoutes.SendOutputs} component={SendOutputsScreen} />
    <Stack.Screen name={SendStackRoutes.SendUtxo} component={SendUtxoScreen} />
    <Stack.Group screenOptions={withoutGesture}>
      <Stack.Screen
        name={SendStackRoutes.SendDestinationTagReview}
        component={SendDestinationTagReviewScreen}
      />
      <Stack.Screen name={SendStackRoutes.SendAddressReview} component={SendAddressReviewScreen} />
      <Stack.Screen name={SendStackRoutes.SendOutputsReview} component={SendOutputsReviewScreen} />
    </Stack.Group>
  </Stack.Navigator>
);
