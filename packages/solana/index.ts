// The whole library, with the clients of Solana's programs: loaded when it is first needed.
export {
  deriveAddressWithSeed,
  deriveTokenAccount,
  getAssociatedTokenAccountAddress,
} from './addresses';
export {
  type SolanaConnection,
  SolanaConnectionError,
  selectSolanaConnection,
} from './connection';
export { isConnectionClosedError, isUnsupportedTransactionVersionError } from './errors';
export { getFeeSummary, getFees } from './fees';
export { getSendErrorMessage, preparePushTransaction, sendAndConfirmTransaction } from './push';
export { createTransactionShim, createTransactionShimFromHex, type TransactionShim } from './shim';
export { readSignedTransaction } from './signedTransaction';
export {
  decodeStakeResponses,
  getDelegations,
  getSolanaStakingData,
  stakeAccountState,
  toStakingData,
} from './staking/accounts';
export { claim } from './staking/claim';
export { createAccountWithSeedTx, split } from './staking/instructions';
export { baseTx, type SolanaTxMeta, type StakingParams } from './staking/message';
export {
  prepareClaimSolTx,
  prepareStakeSolTx,
  prepareUnstakeSolTx,
  type SolanaStakeTxResult,
  selectSolanaValidator,
} from './staking/prepare';
export { stake } from './staking/stake';
export { InsufficientActiveStakeError, unstake } from './staking/unstake';
export { readSerializedTransaction } from './transactions';
export {
  buildCreateAssociatedTokenAccountInstruction,
  buildTokenTransferTransaction,
  buildTransferTransaction,
  getMinimumRequiredTokenAccountsForTransfer,
  type SolanaPriorityFees,
  type SolanaTokenAccount,
  type SolanaTokenAccountInfo,
} from './transfers';
