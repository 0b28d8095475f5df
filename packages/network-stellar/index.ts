// The whole library, with the chain's codec: loaded when it is first needed.
export type { StellarAccountState, StellarTrustline } from './accountState';
export {
  buildPayment,
  buildTrustlineChange,
  type StellarPayment,
  type StellarTrustlineChange,
} from './build';
export {
  createStellarConnection,
  readInclusionFee,
  readSorobanInclusionFee,
  type StellarConnection,
  type StellarLedgerHead,
} from './connection';
export * from './constants';
export { type ContractTokenMetadata, getContractTokenMetadata } from './contracts/metadata';
export {
  type ContractTokenTransfer,
  prepareContractTokenTransfer,
} from './contracts/prepareTransfer';
export { readSep41Tokens, type Sep41ReadResult, type Sep41Token } from './contracts/tokens';
export {
  readContractTokenTransfers,
  type StellarContractTokenTransfer,
} from './contracts/transfers';
export { createStellarDataSource, type StellarDataSource } from './dataSource';
export { describeTransaction } from './decoding/describeTransaction';
export {
  type AuthorizedCallRow,
  decodeSorobanInvocation,
  type SorobanInvocationSummary,
} from './decoding/invocation';
export type { DisplayArgument } from './decoding/values';
export type {
  DeviceAuthorizationEntry,
  DeviceAuthorizedInvocation,
  DeviceCreateContractArgs,
  DeviceDelegateSignature,
} from './deviceForms/authorization';
export type { DeviceScVal } from './deviceForms/scVal';
export { type DeviceStellarAsset, transformTransaction } from './deviceForms/transaction';
export { groupOperationsByTransaction, type StellarHistoryRow } from './history';
export { isNotFoundError, NotFoundError, StellarConnectionError } from './http';
export { readSignedTransaction } from './signedTransaction';
export { prepareSigning } from './signing';
export { getPassphrase, parseTransactionFromHex, parseTransactionFromXDR } from './transactions';
