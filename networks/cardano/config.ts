import {
  asDisplayOrderKey,
  asProtocol,
  type CardanoNetworkSymbol,
  createExplorer,
  type NetworkConfig,
} from '@velto-networks/core';

export const supportedCardanoNetworks = ['ada'] as const satisfies CardanoNetworkSymbol[];

export const isSupportedCardanoNetwork = (symbol: string): symbol is CardanoNetworkSymbol =>
  (supportedCardanoNetworks as readonly string[]).includes(symbol);

const bip43Path = "m/1852'/1815'/i'";

export const networkConfigBySymbol: Record<CardanoNetworkSymbol, NetworkConfig> = {
  ada: {
    name: 'Cardano',
    networkType: 'cardano',
    displaySymbol: 'ADA',
    decimals: 6,
    testnet: false,
    bip43Path,
    // The same path: what differs is how the recovery words become the first key.
    accountTypes: {
      legacy: { accountType: 'legacy', bip43Path },
      ledger: { accountType: 'ledger', bip43Path },
    },
    features: ['tokens', 'coin-definitions', 'staking'],
    explorer: createExplorer('https://cardanoscan.io', {
      tx: 'transaction',
      address: 'address',
      token: 'token',
    }),
    backendOptions: [{ type: 'blockfrost' }],
    color: '#0033ad',
    displayOrder: asDisplayOrderKey('AG'),
    protocols: [asProtocol('cardano'), asProtocol('ada')],
    coingeckoId: 'cardano',
    tradeCryptoId: 'cardano',
    nativeAssetCryptoId: 'cardano',
    yieldCatalogId: 'cardano',
  },
};
