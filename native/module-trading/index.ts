export { TradingStackNavigator } from './stack/TradingStackNavigator';
