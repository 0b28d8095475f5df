export { type ComposedEvmCancel, composeEthereumCancelTransactionThunk } from './cancelEthereum';
