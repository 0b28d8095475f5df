export { TransactionDetailStackNavigator } from './TransactionDetailStackNavigator';
