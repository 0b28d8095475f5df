export { AccountDetailStackNavigator } from './AccountDetailStackNavigator';
