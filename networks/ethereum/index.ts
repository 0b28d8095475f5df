export {
  type AbiFunction,
  type AbiInputs,
  type AbiValues,
  decodeResult,
  encodeCall,
} from './abi';
export {
  asEvmAddress,
  type EvmAddress,
  ethereumValidator,
  toChecksumAddress,
} from './addresses';
export { Calldata, type CalldataIssue, type EncodedCalldata, Verifier } from './calldata';
export {
  type ClearSignedSwap,
  decodeClearSignedSwap,
  getEvmClearSignedSwapCoverage,
  isEvmClearSigningTx,
  NATIVE_CURRENCY,
  type SwapCoverage,
  type SwapLeg,
} from './clearSigning';
export {
  ETHEREUM_DATA_MAX_BYTES,
  ETHEREUM_NONCE_MAX_DIGITS,
  isSupportedEthereumNetwork,
  networkConfigBySymbol,
  supportedEthereumNetworks,
} from './config';
export { EVM_ABI } from './contracts';
export { createEthereumVeltoCommonNetworkModule, ethereumAssets } from './module';
export type { NameDependencies, NameResolutionConnect } from './names/types';
export {
  readSignedOrder,
  type SignedOrder,
  type SignedPermit,
  type TypedData,
} from './signedOrders';
export {
  getWrappedNativeAddress,
  getWrappedNativeSymbol,
  getWrappedNativeToken,
  isNativeTokenWrappable,
  isWrappedNativeToken,
  WRAPPED_NATIVE,
  type WrappedNativeToken,
} from './wrappedNative';
