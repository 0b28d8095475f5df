import { SOLANA_DECIMALS } from '@korvel/solana/constants';
import {
  asDisplayOrderKey,
  asProtocol,
  createExplorer,
  type NetworkConfig,
  type SolanaNetworkSymbol,
} from '@velto-networks/core';

export const supportedSolanaNetworks = ['sol', 'dsol'] as const satisfies SolanaNetworkSymbol[];

export const isSupportedSolanaNetwork = (symbol: string): symbol is SolanaNetworkSymbol =>
  (supportedSolanaNetworks as readonly string[]).includes(symbol);

const common = {
  networkType: 'solana',
  decimals: SOLANA_DECIMALS,
  bip43Path: "m/44'/501'/i'/0'",
  accountTypes: {
    ledger: { accountType: 'ledger', bip43Path: "m/44'/501'/i'" },
    // Without an index there is just one such account.
    root: { accountType: 'root', bip43Path: "m/44'/501'" },
  },
  explorer: createExplorer('https://solscan.io', {
    tx: 'tx',
    address: 'account',
    token: 'token',
    nft: 'token',
  }),
  backendOptions: [{ type: 'solana' }],
} as const;

export const networkConfigBySymbol: Record<SolanaNetworkSymbol, NetworkConfig> = {
  sol: {
    ...common,
    name: 'Solana',
    displaySymbol: 'SOL',
    testnet: false,
    features: ['tokens', 'coin-definitions', 'staking'],
    color: '#9945ff',
    displayOrder: asDisplayOrderKey('AD'),
    protocols: [asProtocol('solana'), asProtocol('sol')],
    coingeckoId: 'solana',
    tradeCryptoId: 'solana',
    nativeAssetCryptoId: 'solana',
    yieldCatalogId: 'solana',
    caipId: 'solana:5eykt4UsFv8P8NJdTREpY1vzqKqZKvdp',
    nativeTokenReserve: '0.003',
  },
  dsol: {
    ...common,
    name: 'Solana Devnet',
    displaySymbol: 'DSOL',
    testnet: true,
    features: ['tokens', 'staking'],
    explorer: { ...common.explorer, queryString: '?cluster=devnet' },
    color: '#e75f5f',
    displayOrder: asDisplayOrderKey('aT'),
    protocols: [asProtocol('dsol')],
    coingeckoId: undefined,
    tradeCryptoId: undefined,
    yieldCatalogId: 'solana-devnet',
    caipId: 'solana:EtWTRABZaYq6iMfeYKouRu166VU2xqa1',
  },
};
