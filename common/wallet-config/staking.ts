import { settings } from '@korvel/settings';
import { CARDANO_EVERSTAKE_STAKING_POOL } from '@velto-common/wallet-constants';
import type { NetworkSymbol } from '@velto-networks/core';
import { EVERSTAKE_VOTER_PUBKEYS } from '@velto-networks/solana';

/** Where each kind of staking is offered. */
export const supportedNetworkSymbols = ['eth', 'thod'] as const satisfies NetworkSymbol[];
export const supportedCardanoNetworkSymbols = ['ada'] as const satisfies NetworkSymbol[];
export const supportedTronNetworkSymbols = ['trx'] as const satisfies NetworkSymbol[];

/** What frozen TRX gives. */
export const TRON_RESOURCE_TYPES = ['bandwidth', 'energy'] as const;
export type TronResourceType = (typeof TRON_RESOURCE_TYPES)[number];

const readList = (text: string): readonly string[] => text.split(',').filter(Boolean);

export const EVERSTAKE_POOLS: readonly string[] = [CARDANO_EVERSTAKE_STAKING_POOL.bech32];
export const FIVE_BINARIES_POOLS = readList(settings.diraVedividiPools);
export const LUGANODES_TRON_SRS = readList(settings.luganodesRepresentatives);
export const PARTNER_TRON_SRS = readList(settings.partnerRepresentatives);

export type StakingProvider = {
  id: string;
  name: string;
  solanaVoterPubkeys: readonly string[];
  cardanoPoolIds: readonly string[];
  ethereumPoolNames: readonly string[];
  tronSrAddresses: readonly string[];
};

const nowhere = {
  solanaVoterPubkeys: [],
  cardanoPoolIds: [],
  ethereumPoolNames: [],
  tronSrAddresses: [],
};

const providers: readonly StakingProvider[] = [
  {
    ...nowhere,
    id: 'everstake',
    name: 'Everstake',
    solanaVoterPubkeys: EVERSTAKE_VOTER_PUBKEYS,
    cardanoPoolIds: EVERSTAKE_POOLS,
    ethereumPoolNames: ['Everstake'],
  },
  {
    ...nowhere,
    id: 'diravedividi',
    name: 'DiraVedividi',
    cardanoPoolIds: FIVE_BINARIES_POOLS,
  },
  { ...nowhere, id: 'luganodes', name: 'Luganodes', tronSrAddresses: LUGANODES_TRON_SRS },
  {
    ...nowhere,
    id: settings.partnerDomain,
    name: settings.partnerName,
    tronSrAddresses: PARTNER_TRON_SRS,
  },
];

const createLookup =
  (list: Exclude<keyof StakingProvider, 'id' | 'name'>) =>
  (key: string): StakingProvider | undefined =>
    providers.find((provider) => provider[list].includes(key));

export const getStakingProviderBySolanaVoterPubkey = createLookup('solanaVoterPubkeys');
export const getStakingProviderByCardanoPoolId = createLookup('cardanoPoolIds');
export const getStakingProviderByEthereumPoolName = createLookup('ethereumPoolNames');
export const getStakingProviderByTronSrAddress = createLookup('tronSrAddresses');
