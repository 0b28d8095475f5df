import {
  createNativeStackNavigator,
  stackNavigationOptionsConfig,
  type TransactionDetailStackParamList,
  TransactionDetailStackRoutes,
} from '@velto-native/navigation';
import { CancelTransactionScreen } from './cancel/CancelTransactionScreen';
import { TransactionDetailScreen } from './TransactionDetailScreen';

const Stack = createNativeStackNavigator<TransactionDetailStackParamList>();

export const TransactionDetailStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={TransactionDetailStackRoutes.TransactionDetail}
    screenOptions={stackNavigationOptionsConfig}
  >
    <Stack.Screen
      name={TransactionDetailStackRoutes.TransactionDetail}
      component={TransactionDetailScreen}
    />
    <Stack.Screen
      name={TransactionDetailStackRoutes.CancelTransaction}
      component={CancelTransactionScreen}
    />
  </Stack.Navigator>
);
