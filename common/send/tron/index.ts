export { calculate } from './calculate';
export { composeTronTransactionFeeLevelsThunk } from './composeTron';
export { deriveTronColdRecipient, isNewTronAccount } from './recipients';
export { signTronSendFormTransactionThunk } from './signTron';
