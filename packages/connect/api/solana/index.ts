export { SolanaComposeTransaction } from './composeTransaction';
export { SolanaGetPublicKey } from './publicKeys';
export { SolanaSignMessage } from './signMessage';
export { SolanaSignTransaction } from './signTransaction';
