export { composeBitcoinTransactionFeeLevelsThunk } from './composeBitcoin';
export { signBitcoinSendFormTransactionThunk } from './signBitcoin';
