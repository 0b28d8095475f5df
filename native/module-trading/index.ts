export { TradingStackNavigator } from './stack/TradingStackNavigator';
export { TradingScreen } from './TradingScreen';
export { TradesWatcher } from './watching';
