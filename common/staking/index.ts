export { getCardanoAccountPoolId, selectBestCardanoPool } from './cardano';
export {
  compareEarnByApyDesc,
  compareEarnByNetwork,
  compareEarnByNetworkTokenOrder,
} from './comparators';
export * from './constants';
export { type EarnDeviceStatus, getEarnDeviceStatus } from './earnFlows';
export {
  getUnstakeAmountByEthereumDataHex,
  WALLET_SDK_SOURCE,
  WALLET_SDK_SOURCE_MOBILE,
} from './ethereumCalldata';
export {
  getEthereumStakingLiveStateErrorMessage,
  PoolUnansweredError,
  verifyEthereumStakingLiveState,
} from './ethereumLiveState';
export {
  ETH_NETWORK_ADDRESSES,
  getDaysToAddToPool,
  getEthereumCryptoBalanceWithStaking,
  getInstantStakeType,
  hasStakeInPendingDepositedState,
  isSupportedEthStakingNetworkSymbol,
} from './ethereumPool';
export {
  claimWithdrawRequest,
  type StakingCall,
  simulateUnstake,
  stake,
  unstake,
} from './ethereumTransactions';
export { getMaxStakeAmount, getStakingLimitsByNetworkSymbol } from './limits';
export { getSignatureByEthereumDataHex, isUnstakeTx, signatureToStakeTypeMap } from './poolCalls';
export {
  getLockedSolanaStake,
  getSolanaCryptoBalanceWithStaking,
  getSolanaStakePlace,
  isSupportedSolStakingNetworkSymbol,
  type SolanaStakePlace,
} from './solana';
export {
  getTxStakeType,
  isAccountStakingActive,
  isAccountStakingActiveByHistory,
  isSupportedStakingNetworkSymbol,
  selectHasAnyDeviceAccountsWithStaking,
} from './stakingActivity';
export {
  calculateRewards,
  getNetworkAdjustedStakingBalance,
  getStakingDataForNetwork,
  getUnstakingPeriodInDays,
  type NetworkStakingData,
} from './stakingData';
export {
  getTronCryptoBalanceWithStaking,
  getTronPendingUnstakeBalance,
  getTronStakingRewards,
  getTronVotes,
  getTronWithdrawableBalance,
  isSupportedTronStakingNetworkSymbol,
  type TronFlow,
} from './tron';
export {
  buildClaimContract,
  composeTronClaimFeeLevelsThunk,
  signTronContract,
  TRON_DUMMY_BLOCK_HASH,
  TRON_DUMMY_BLOCK_HEIGHT,
  TRON_STAKE_MODULE,
  type TronComposeFailure,
} from './tronSigning';
