export { ETH_NETWORK_ADDRESSES, getEthNetworkAddresses, getInstantStakeType } from './ethereumPool';
export {
  getTxStakeType,
  isAccountStakingActive,
  isAccountStakingActiveByHistory,
  isSupportedStakingNetworkSymbol,
  selectHasAnyDeviceAccountsWithStaking,
} from './stakingActivity';
