import type { BackendType } from '@korvel/blockchain-link-types';
import { networkConfigBySymbol as bitcoin } from '@velto-networks/bitcoin';
import { networkConfigBySymbol as cardano } from '@velto-networks/cardano';
import type { Network, NetworkConfig, NetworkSymbol, NetworkType } from '@velto-networks/core';
import { networkConfigBySymbol as ethereum } from '@velto-networks/ethereum';
import { networkConfigBySymbol as ripple } from '@velto-networks/ripple';
import { networkConfigBySymbol as solana } from '@velto-networks/solana';
import { networkConfigBySymbol as stellar } from '@velto-networks/stellar';
import { networkConfigBySymbol as tron } from '@velto-networks/tron';

const configs: Record<NetworkSymbol, NetworkConfig> = {
  ...bitcoin,
  ...ethereum,
  ...ripple,
  ...cardano,
  ...solana,
  ...stellar,
  ...tron,
};

/** Every network that the app knows, family by family: this is the order of accounts as well. */
export const networksCollection: readonly Network[] = Object.entries(configs).map(
  ([symbol, config]) => ({ ...config, symbol: symbol as NetworkSymbol }),
);

export const networks = Object.fromEntries(
  networksCollection.map((network) => [network.symbol, network]),
) as Readonly<Record<NetworkSymbol, Network>>;

export const getLegacyNetworkConfigs = () => networks;

const supportedNetworks: readonly NetworkSymbol[] = networksCollection.map(({ symbol }) => symbol);
export const getSupportedNetworks = () => supportedNetworks;

const stakingNetworks = networksCollection.filter(({ features }) => features.includes('staking'));

export const STAKING_SYMBOLS: readonly NetworkSymbol[] = stakingNetworks.map(
  ({ symbol }) => symbol,
);
export const PROD_STAKING_SYMBOLS: readonly NetworkSymbol[] = stakingNetworks
  .filter(({ testnet }) => !testnet)
  .map(({ symbol }) => symbol);
export const STAKING_TYPES: readonly NetworkType[] = [
  ...new Set(stakingNetworks.map(({ networkType }) => networkType)),
];

/** The kinds of backends that the device-connect library reaches. */
export const KORVEL_CONNECT_BACKENDS: readonly BackendType[] = [
  ...new Set(
    networksCollection.flatMap(({ backendOptions }) => backendOptions.map(({ type }) => type)),
  ),
];
