import { STELLAR_DECIMALS } from '@korvel/network-stellar/constants';
import {
  asDisplayOrderKey,
  asProtocol,
  createExplorer,
  type NetworkConfig,
  type StellarNetworkSymbol,
} from '@velto-networks/core';

export const supportedStellarNetworks = ['xlm', 'txlm'] as const satisfies StellarNetworkSymbol[];

export const isSupportedStellarNetwork = (symbol: string): symbol is StellarNetworkSymbol =>
  (supportedStellarNetworks as readonly string[]).includes(symbol);

const explorer = (network: string) =>
  createExplorer(`https://stellar.expert/explorer/${network}`, {
    tx: 'tx',
    address: 'account',
    token: 'asset',
    contract: 'contract',
  });

const common = {
  networkType: 'stellar',
  decimals: STELLAR_DECIMALS,
  bip43Path: "m/44'/148'/i'",
  accountTypes: {},
  backendOptions: [{ type: 'stellar' }],
} as const;

export const networkConfigBySymbol: Record<StellarNetworkSymbol, NetworkConfig> = {
  xlm: {
    ...common,
    name: 'Stellar',
    displaySymbol: 'XLM',
    testnet: false,
    features: ['tokens', 'coin-definitions'],
    explorer: explorer('public'),
    color: '#000000',
    displayOrder: asDisplayOrderKey('aF'),
    protocols: [asProtocol('stellar'), asProtocol('xlm')],
    coingeckoId: 'stellar',
    tradeCryptoId: 'stellar',
    nativeAssetCryptoId: 'stellar',
    yieldCatalogId: 'stellar',
    caipId: 'stellar:pubnet',
  },
  txlm: {
    ...common,
    name: 'Stellar Testnet',
    displaySymbol: 'tXLM',
    testnet: true,
    features: ['tokens'],
    explorer: explorer('testnet'),
    color: '#e75f5f',
    displayOrder: asDisplayOrderKey('aQ'),
    protocols: [asProtocol('txlm')],
    coingeckoId: undefined,
    tradeCryptoId: undefined,
    yieldCatalogId: 'stellar-testnet',
    caipId: 'stellar:testnet',
  },
};
