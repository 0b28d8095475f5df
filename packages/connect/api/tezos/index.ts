export { TezosGetPublicKey } from './publicKeys';
export { TezosSignTransaction } from './signTransaction';
