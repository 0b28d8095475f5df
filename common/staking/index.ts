export { ETH_NETWORK_ADDRESSES, getEthNetworkAddresses, getInstantStakeType } from './ethereumPool';
