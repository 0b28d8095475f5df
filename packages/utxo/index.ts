export {
  type AddressCache,
  createAddressCache,
  type DerivedAddress,
  publicKeyToScript,
} from './accountAddresses';
export { addressToScript, isAddress, scriptToAddress, tryAddressToScript } from './addresses';
export { composeTx } from './compose';
export type {
  ComposeChangeAddress,
  ComposeCoin,
  ComposedOutput,
  ComposeOutput,
  ComposeResult,
  ComposeSortingStrategy,
  FeePolicy,
} from './composeTypes';
export {
  addDescriptorChecksum,
  normalizeAccountDescriptor,
  readAccountDescriptor,
} from './descriptors';
export { discovery, GAP_LIMIT } from './discovery';
export { estimateVirtualSize, SCRIPT_LENGTH } from './fees';
export { type Movement, type RawTransaction, readMovements } from './history';
export { multisigToScript } from './multisig';
export { isNetworkType, type Network, networks } from './networks';
export { dataScript, type PaymentType, readDataScript } from './scripts';
export type { TransactionInput, TransactionOutput } from './serialization';
export { DEFAULT_SORTING_STRATEGY } from './sorting';
export { reversedHex, Transaction } from './transactions';
