import {
  asDisplayOrderKey,
  asProtocol,
  type BitcoinNetworkSymbol,
  createExplorer,
  type NetworkAccountType,
  type NetworkConfig,
} from '@velto-networks/core';

export const supportedBitcoinNetworks = [
  'btc',
  'test',
  'regtest',
  'ltc',
  'doge',
  'zec',
  'bch',
] as const satisfies BitcoinNetworkSymbol[];

export const isSupportedBitcoinNetwork = (symbol: string): symbol is BitcoinNetworkSymbol =>
  (supportedBitcoinNetworks as readonly string[]).includes(symbol);

/** Purposes are those of BIP-44, 49, 84 and 86, and of SLIP-25 for coin-joins. */
const accountPath = (purpose: number, coinType: number) => `m/${purpose}'/${coinType}'/i'`;

const accountType = (type: 'taproot' | 'segwit' | 'legacy', coinType: number) => ({
  [type]: {
    accountType: type,
    bip43Path: accountPath({ taproot: 86, segwit: 49, legacy: 44 }[type], coinType),
  } satisfies NetworkAccountType,
});

const bitcoinAccountTypes = (coinType: number): NetworkConfig['accountTypes'] => ({
  ...accountType('taproot', coinType),
  ...accountType('segwit', coinType),
  ...accountType('legacy', coinType),
  coinjoin: {
    accountType: 'coinjoin',
    bip43Path: `${accountPath(10025, coinType)}/1'`,
    backendType: 'coinjoin',
  },
});

const blockchair = (chain: string) =>
  createExplorer(`https://blockchair.com/${chain}`, { tx: 'transaction', address: 'address' });

const common = {
  networkType: 'bitcoin',
  decimals: 8,
  features: ['graph'],
  backendOptions: [{ type: 'kestrix' }],
} as const;

const bitcoin = {
  ...common,
  features: ['graph', 'rbf', 'amount-unit'],
  backendOptions: [{ type: 'kestrix' }, { type: 'electrum' }],
} as const;

// Coin types are registered in SLIP-44, CAIP-2 ids are the first half of a chain's genesis hash.
export const networkConfigBySymbol: Record<BitcoinNetworkSymbol, NetworkConfig> = {
  btc: {
    ...bitcoin,
    name: 'Bitcoin',
    displaySymbol: 'BTC',
    testnet: false,
    bip43Path: accountPath(84, 0),
    accountTypes: bitcoinAccountTypes(0),
    explorer: createExplorer('https://mempool.space', { tx: 'tx', address: 'address' }),
    color: '#f7931a',
    displayOrder: asDisplayOrderKey('AB'),
    protocols: [asProtocol('bitcoin'), asProtocol('btc')],
    coingeckoId: 'bitcoin',
    tradeCryptoId: 'bitcoin',
    nativeAssetCryptoId: 'bitcoin',
    caipId: 'bip122:000000000019d6689c085ae165831e93',
  },
  test: {
    ...bitcoin,
    name: 'Bitcoin Testnet',
    displaySymbol: 'TEST',
    testnet: true,
    bip43Path: accountPath(84, 1),
    accountTypes: bitcoinAccountTypes(1),
    explorer: createExplorer('https://mempool.space/testnet', { tx: 'tx', address: 'address' }),
    color: '#e75f5f',
    displayOrder: asDisplayOrderKey('aL'),
    protocols: [asProtocol('test')],
    coingeckoId: undefined,
    tradeCryptoId: undefined,
  },
  regtest: {
    ...bitcoin,
    name: 'Bitcoin Regtest',
    displaySymbol: 'REGTEST',
    testnet: true,
    bip43Path: accountPath(84, 1),
    accountTypes: bitcoinAccountTypes(1),
    // Where an explorer started beside one's own node answers.
    explorer: createExplorer('http://localhost:3002', { tx: 'tx', address: 'address' }),
    color: '#8c8c8c',
    displayOrder: asDisplayOrderKey('aM'),
    protocols: [asProtocol('regtest')],
    coingeckoId: undefined,
    tradeCryptoId: undefined,
    isDebugOnlyNetwork: true,
  },
  ltc: {
    ...common,
    name: 'Litecoin',
    displaySymbol: 'LTC',
    testnet: false,
    bip43Path: accountPath(84, 2),
    accountTypes: { ...accountType('segwit', 2), ...accountType('legacy', 2) },
    explorer: createExplorer('https://litecoinspace.org', { tx: 'tx', address: 'address' }),
    color: '#345d9d',
    displayOrder: asDisplayOrderKey('aC'),
    protocols: [asProtocol('litecoin'), asProtocol('ltc')],
    coingeckoId: 'litecoin',
    tradeCryptoId: 'litecoin',
    nativeAssetCryptoId: 'litecoin',
    caipId: 'bip122:12a765e31ffd4059bada1e25190f6e98',
  },
  doge: {
    ...common,
    name: 'Dogecoin',
    displaySymbol: 'DOGE',
    testnet: false,
    bip43Path: accountPath(44, 3),
    accountTypes: {},
    explorer: blockchair('dogecoin'),
    color: '#c3a634',
    displayOrder: asDisplayOrderKey('AH'),
    protocols: [asProtocol('dogecoin'), asProtocol('doge')],
    coingeckoId: 'dogecoin',
    tradeCryptoId: 'dogecoin',
    nativeAssetCryptoId: 'dogecoin',
    caipId: 'bip122:1a91e3dace36e2be3bf030a65679fe82',
  },
  zec: {
    ...common,
    name: 'Zcash',
    displaySymbol: 'ZEC',
    testnet: false,
    bip43Path: accountPath(44, 133),
    accountTypes: {},
    explorer: blockchair('zcash'),
    color: '#f4b728',
    displayOrder: asDisplayOrderKey('aG'),
    protocols: [asProtocol('zcash'), asProtocol('zec')],
    coingeckoId: 'zcash',
    tradeCryptoId: 'zcash',
    nativeAssetCryptoId: 'zcash',
  },
  bch: {
    ...common,
    name: 'Bitcoin Cash',
    displaySymbol: 'BCH',
    testnet: false,
    bip43Path: accountPath(44, 145),
    accountTypes: {},
    explorer: blockchair('bitcoin-cash'),
    color: '#0ac18e',
    displayOrder: asDisplayOrderKey('aD'),
    protocols: [asProtocol('bitcoincash'), asProtocol('bch')],
    coingeckoId: 'bitcoin-cash',
    tradeCryptoId: 'bitcoin-cash',
    nativeAssetCryptoId: 'bitcoin-cash',
  },
};
