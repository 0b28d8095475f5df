export {
  calculateBaseFee,
  composeCancelTransactionThunk,
  getRelayFee,
  isComposeCancelTransactionAccount,
} from './cancelBitcoin';
export { type ComposedEvmCancel, composeEthereumCancelTransactionThunk } from './cancelEthereum';
