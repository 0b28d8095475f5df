export { ComposeTransaction } from './composeTransaction';
export { SignTransaction } from './signTransaction';
