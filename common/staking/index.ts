export {
  areCardanoDrepIdsEqual,
  CARDANO_ALWAYS_ABSTAIN_DREP_ID,
  DEFAULT_VOTING_OPTION,
  getCardanoAccountDrepId,
  getCardanoAccountPoolId,
  isCardanoDrepIdCip129,
  selectBestCardanoPool,
} from './cardano';
export {
  compareEarnByAmountDesc,
  compareEarnByApyDesc,
  compareEarnByNetwork,
  compareEarnByNetworkTokenOrder,
} from './comparators';
export * from './constants';
export { type EarnDeviceStatus, EarnFlow, EarnProvider, getEarnDeviceStatus } from './earnFlows';
export {
  buildClaimWithdrawRequestData,
  buildStakeData,
  buildUnstakeData,
  getUnstakeAmountByEthereumDataHex,
  verifyEthereumStakingCalldata,
  WALLET_SDK_SOURCE,
  WALLET_SDK_SOURCE_MOBILE,
} from './ethereumCalldata';
export {
  getEthereumStakingLiveStateErrorMessage,
  type LiveState,
  type LiveStateReason,
  validateEthereumClaimLiveState,
  validateEthereumUnstakeLiveState,
  verifyEthereumStakingLiveState,
} from './ethereumLiveState';
export {
  ETH_NETWORK_ADDRESSES,
  getChangedInternalTx,
  getDaysToAddToPool,
  getEthereumCryptoBalanceWithStaking,
  getEthereumStakingAddressByType,
  getEthNetworkAddresses,
  getInstantStakeType,
  hasStakeInPendingDepositedState,
  isSupportedEthStakingNetworkSymbol,
} from './ethereumPool';
export {
  claimWithdrawRequest,
  getStakeTxGasLimit,
  type PreparedStakingTx,
  prepareClaimEthTx,
  prepareStakeEthTx,
  prepareUnstakeEthTx,
  type StakingCall,
  simulateUnstake,
  stake,
  transformTx,
  unstake,
} from './ethereumTransactions';
export { getMaxStakeAmount, getStakingLimitsByNetworkSymbol, type StakingLimits } from './limits';
export {
  getSolanaCryptoBalanceWithStaking,
  getSolStakingAccountsInfo,
  isSupportedSolStakingNetworkSymbol,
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
  getResourceGain,
  getTronCryptoBalanceWithStaking,
  getTronPendingUnstakeBalance,
  getTronStakingRewards,
  getTronUnstakingBalance,
  getTronVotes,
  getTronWithdrawableBalance,
  isSupportedTronStakingNetworkSymbol,
  TRON_FLOW_STEPS,
  TRON_FLOWS,
  TRON_REPRESENTATIVE_TERMS_OF_SERVICE_URLS,
  TRON_STAKING_CONTRACT_TYPES,
  type TronFlow,
} from './tron';
export {
  buildClaimContract,
  buildClaimReviewForm,
  buildTronReviewForm,
  composeTronClaimFeeLevelsThunk,
  isEarnSigningCancelled,
  signTronContract,
  TRON_DUMMY_BLOCK_HASH,
  TRON_DUMMY_BLOCK_HEIGHT,
  TRON_STAKE_MODULE,
  type TronComposeFailure,
  type TronSigningResult,
} from './tronSigning';
