export { SellForm } from './SellForm';
export { TradingSellCompletionScreen } from './TradingSellCompletionScreen';
