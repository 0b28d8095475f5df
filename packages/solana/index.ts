// The whole library, with the clients of Solana's programs: loaded when it is first needed.
export { deriveTokenAccount, getAssociatedTokenAccountAddress } from './addresses';
export {
  type SolanaConnection,
  SolanaConnectionError,
  selectSolanaConnection,
} from './connection';
export { isUnsupportedTransactionVersionError } from './errors';
export { getFees } from './fees';
export { sendAndConfirmTransaction } from './push';
export { createTransactionShimFromHex } from './shim';
export { readSignedTransaction } from './signedTransaction';
export { getDelegations, toStakingData } from './staking/accounts';
export { claim } from './staking/claim';
export { split } from './staking/instructions';
export type { SolanaTxMeta } from './staking/message';
export {
  prepareClaimSolTx,
  prepareStakeSolTx,
  prepareUnstakeSolTx,
  type SolanaStakeTxResult,
  selectSolanaValidator,
} from './staking/prepare';
export { stake } from './staking/stake';
export { unstake } from './staking/unstake';
export {
  buildTokenTransferTransaction,
  buildTransferTransaction,
  type SolanaTokenAccountInfo,
} from './transfers';
