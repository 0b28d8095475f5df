export { ReceiveStackNavigator } from './ReceiveStackNavigator';
