export { AccountsStackNavigator } from './AccountsStackNavigator';
