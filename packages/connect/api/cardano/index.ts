export { CardanoGetAddress } from './addresses';
export { CardanoComposeTransaction } from './composeTransaction';
export { CardanoGetNativeScriptHash } from './nativeScriptHash';
export { clearCardanoProtocolParamsCache, getCardanoProtocolParams } from './protocolParams';
export { CardanoGetPublicKey } from './publicKeys';
export { CardanoSignMessage } from './signMessage';
export { CardanoSignTransaction } from './signTransaction';
