export { addressToScript, isAddress, scriptToAddress, tryAddressToScript } from './addresses';
export { isNetworkType, type Network, type NetworkKind, networks } from './networks';
export type { PaymentType } from './scripts';
export type { TransactionInput, TransactionOutput } from './serialization';
export { Transaction } from './transactions';
