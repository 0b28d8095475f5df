export { composeRippleStellarTransactionFeeLevelsThunk } from './composeRippleStellar';
export { signRippleStellarSendFormTransactionThunk } from './signRippleStellar';
