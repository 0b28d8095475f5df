import {
  asDisplayOrderKey,
  asProtocol,
  createExplorer,
  type NetworkConfig,
  type RippleNetworkSymbol,
} from '@velto-networks/core';

export const supportedRippleNetworks = ['xrp', 'txrp'] as const satisfies RippleNetworkSymbol[];

export const isSupportedRippleNetwork = (symbol: string): symbol is RippleNetworkSymbol =>
  (supportedRippleNetworks as readonly string[]).includes(symbol);

const explorer = (base: string) =>
  createExplorer(base, { tx: 'transactions', address: 'accounts', token: 'token' });

const common = {
  networkType: 'ripple',
  decimals: 6,
  bip43Path: "m/44'/144'/i'/0/0",
  accountTypes: {},
  features: ['graph'],
  backendOptions: [{ type: 'ripple' }],
} as const;

export const networkConfigBySymbol: Record<RippleNetworkSymbol, NetworkConfig> = {
  xrp: {
    ...common,
    name: 'XRP',
    displaySymbol: 'XRP',
    testnet: false,
    explorer: explorer('https://livenet.xrpl.org'),
    color: '#23292f',
    displayOrder: asDisplayOrderKey('AE'),
    protocols: [asProtocol('ripple'), asProtocol('xrp')],
    coingeckoId: 'ripple',
    tradeCryptoId: 'ripple',
    nativeAssetCryptoId: 'ripple',
  },
  txrp: {
    ...common,
    name: 'XRP Testnet',
    displaySymbol: 'tXRP',
    testnet: true,
    explorer: explorer('https://testnet.xrpl.org'),
    color: '#e75f5f',
    displayOrder: asDisplayOrderKey('aS'),
    protocols: [asProtocol('txrp')],
    coingeckoId: undefined,
    tradeCryptoId: undefined,
  },
};
