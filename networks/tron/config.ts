import { TRON_DECIMALS } from '@korvel/tron';
import {
  asDisplayOrderKey,
  asProtocol,
  createExplorer,
  type NetworkConfig,
  type TronNetworkSymbol,
} from '@velto-networks/core';

export const supportedTronNetworks = ['trx', 'ttrx'] as const satisfies TronNetworkSymbol[];

export const isSupportedTronNetwork = (symbol: string): symbol is TronNetworkSymbol =>
  (supportedTronNetworks as readonly string[]).includes(symbol);

const explorer = (host: string) =>
  createExplorer(`https://${host}/#`, {
    tx: 'transaction',
    address: 'address',
    nft: 'contract',
    token: 'contract',
  });

const common = {
  networkType: 'tron',
  decimals: TRON_DECIMALS,
  bip43Path: "m/44'/195'/0'/0/i",
  backendOptions: [{ type: 'kestrix' }],
  color: '#ec002a',
} as const;

export const networkConfigBySymbol: Record<TronNetworkSymbol, NetworkConfig> = {
  trx: {
    ...common,
    name: 'Tron',
    displaySymbol: 'TRX',
    testnet: false,
    accountTypes: {
      ledger: {
        accountType: 'ledger',
        bip43Path: "m/44'/195'/i'/0/0",
        isDebugOnlyAccountType: true,
      },
    },
    features: ['tokens', 'coin-definitions', 'graph', 'nfts', 'staking'],
    explorer: explorer('tronscan.org'),
    support: { QB20: '2.11.0', QC20: '2.11.0', QD31: '2.11.0', QE30: '2.11.0', QF30: '2.11.0' },
    displayOrder: asDisplayOrderKey('aB'),
    protocols: [asProtocol('tron'), asProtocol('trx')],
    coingeckoId: 'tron',
    tradeCryptoId: 'tron',
    nativeAssetCryptoId: 'tron',
    yieldCatalogId: 'tron',
    caipId: 'tron:0x2b6653dc',
  },
  ttrx: {
    ...common,
    name: 'Tron Nile',
    displaySymbol: 'tTRX',
    testnet: true,
    accountTypes: {},
    features: ['tokens', 'graph', 'nfts'],
    explorer: explorer('nile.tronscan.org'),
    displayOrder: asDisplayOrderKey('aR'),
    protocols: [asProtocol('ttrx')],
    coingeckoId: undefined,
    tradeCryptoId: 'test-tron',
    yieldCatalogId: null,
  },
};
