export { TronComposeTransaction } from './composeTransaction';
export { TronSignTransaction } from './signTransaction';
