export { EthereumGetAddress, EthereumGetPublicKey } from './addresses';
export { EthereumSignMessage, EthereumVerifyMessage } from './messages';
export { EthereumSignTransaction } from './signTransaction';
export { EthereumSignTypedData } from './signTypedData';
