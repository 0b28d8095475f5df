export { TradingStackNavigator } from './stack/TradingStackNavigator';
export { TradesWatcher } from './watching';
