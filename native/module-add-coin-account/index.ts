export { AddCoinAccountStackNavigator } from './AddCoinAccountStackNavigator';
