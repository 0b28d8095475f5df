export { composeCardanoTransactionFeeLevelsThunk } from './composeCardano';
export { signCardanoSendFormTransactionThunk } from './signCardano';
