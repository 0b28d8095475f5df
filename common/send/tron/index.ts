export { calculate } from './calculate';
export { composeTronTransactionFeeLevelsThunk } from './composeTron';
export { signTronSendFormTransactionThunk } from './signTron';
