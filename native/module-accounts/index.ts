export { AccountOverviewScreen } from './AccountOverviewScreen';
export { AccountsStackNavigator } from './AccountsStackNavigator';
