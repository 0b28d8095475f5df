import { CARDANO_EVERSTAKE_STAKING_POOL } from '@velto-common/wallet-constants';
import type { NetworkSymbol } from '@velto-networks/core';
import {
  EVERSTAKE_SOLANA_DEVNET_VALIDATOR,
  EVERSTAKE_SOLANA_MAINNET_VALIDATOR,
} from '@velto-networks/solana';

/** Where each kind of staking is offered. */
export const supportedNetworkSymbols = ['eth', 'thod'] as const satisfies NetworkSymbol[];
export const supportedCardanoNetworkSymbols = ['ada'] as const satisfies NetworkSymbol[];
export const supportedTronNetworkSymbols = ['trx'] as const satisfies NetworkSymbol[];

/** What frozen TRX gives. */
export const TRON_RESOURCE_TYPES = ['bandwidth', 'energy'] as const;
export type TronResourceType = (typeof TRON_RESOURCE_TYPES)[number];

export const EVERSTAKE_POOLS: readonly string[] = [
  'pool1sysgx87cwxnqy0pqn8g97gdhd0dmre9rw3jvpn2k7apuwa7cgkn',
  'pool1n0uxgs5qfk5n9xl7qvq9jt8zuu02cntrsjnjayjlqtejyffnemj',
  'pool13rt3ngkek4l876980ect869cu978d36dcyh22ts4nwuf7ncq02u',
  CARDANO_EVERSTAKE_STAKING_POOL.bech32,
];
/** Pools that pay no rewards any more. */
export const FIVE_BINARIES_POOLS: readonly string[] = [
  'pool1k2qhlrrweu8fecd4hx4hn22lv00nrd3rjdxj6durax7m78q7ynu',
  'pool1nhhsh9yhlrvj9e3nce0zpx0xm2xlt6tx7gqakhr6hjc8wy84sat',
  'pool1z5rt6kn6yvuczj44qla73mfyln9l55lw0jkz6x4kjw00u32zec3',
  'pool1398lzhvtaa0hgz305d2jz4urfkwkkt66yv476wqe6att2f7dphh',
  'pool1z9m2kxeat06t30yf6ar7sqpert0cjdgxzcv2dv36dcwcqcqtgk4',
];
export const LUGANODES_TRON_SRS: readonly string[] = ['TGyrSc9ZmTdbYziuk1SKEmdtCdETafewJ9'];
export const PARTNER_TRON_SRS: readonly string[] = ['TH7Fe1W8CcLeqN4LGfqX1R9EpsnrJBQJij'];

/** By whom stake is run, and how a network names each. All that knows providers reads this list. */
export type StakingProvider = {
  id: 'everstake' | 'diravedividi' | 'luganodes' | 'partner';
  name: string;
  /** Names of pools, vote accounts, pool ids or representatives: each compared as exact text. */
  identities: Partial<Record<NetworkSymbol, readonly string[]>>;
};

export const STAKING_PROVIDERS: readonly StakingProvider[] = [
  {
    id: 'everstake',
    name: 'Everstake',
    identities: {
      eth: ['Everstake'],
      thod: ['Everstake'],
      sol: [EVERSTAKE_SOLANA_MAINNET_VALIDATOR],
      dsol: [EVERSTAKE_SOLANA_DEVNET_VALIDATOR],
      ada: EVERSTAKE_POOLS,
    },
  },
  { id: 'diravedividi', name: 'DiraVedividi', identities: { ada: FIVE_BINARIES_POOLS } },
  { id: 'luganodes', name: 'Luganodes', identities: { trx: LUGANODES_TRON_SRS } },
  { id: 'partner', name: 'Partner', identities: { trx: PARTNER_TRON_SRS } },
];

const createLookup =
  (...symbols: NetworkSymbol[]) =>
  (identity: string): StakingProvider | undefined =>
    STAKING_PROVIDERS.find(({ identities }) =>
      symbols.some((symbol) => identities[symbol]?.includes(identity)),
    );

export const getStakingProviderBySolanaVoterPubkey = createLookup('sol', 'dsol');
export const getStakingProviderByCardanoPoolId = createLookup('ada');
export const getStakingProviderByEthereumPoolName = createLookup('eth', 'thod');
export const getStakingProviderByTronSrAddress = createLookup('trx');
