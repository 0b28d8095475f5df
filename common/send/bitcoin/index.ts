export { composeBitcoinTransactionFeeLevelsThunk, getSequence } from './composeBitcoin';
export { signBitcoinSendFormTransactionThunk } from './signBitcoin';
