// Providers: those who run what is staked. Names and identities stand in the list that all of the app reads.
import {
  EVERSTAKE_URL,
  LUGANODES_TERMS_OF_SERVICE_URL,
  LUGANODES_URL,
  PARTNER_TERMS_OF_SERVICE_URL,
  STAKING_PARTNER_URL,
} from '@korvel/urls';
import { STAKING_PROVIDERS, type StakingProvider } from '@velto-common/wallet-config';
import type { NetworkSymbol } from '@velto-networks/core';
import { type StakingEngineProvider, stakingProviderSchema } from './schemas';

const known = (wanted: StakingProvider['id']) => {
  const provider = STAKING_PROVIDERS.find(({ id }) => id === wanted);
  if (!provider) throw new Error(`Unknown staking provider: ${wanted}`);
  return provider;
};
const define = (provider: object): StakingEngineProvider => stakingProviderSchema.parse(provider);

export const everstakeProvider = define({
  ...known('everstake'),
  status: 'active',
  links: { website: EVERSTAKE_URL },
});
export const diravedividiProvider = define({ ...known('diravedividi'), status: 'retired' });
export const luganodesProvider = define({
  ...known('luganodes'),
  status: 'active',
  links: { website: LUGANODES_URL, terms: LUGANODES_TERMS_OF_SERVICE_URL },
});
export const partnerProvider = define({
  ...known('partner'),
  status: 'active',
  links: { website: STAKING_PARTNER_URL, terms: PARTNER_TERMS_OF_SERVICE_URL },
});
/** Has whatever is staked with somebody the app doesn't work with. */
export const externalProvider = define({
  id: 'external',
  name: 'External',
  status: 'external',
  identities: {},
});
/** A choice of representatives, made by the maker. */
export const curatedProvider = define({
  id: 'curated',
  name: 'Korvel',
  status: 'curated',
  identities: {},
});

export const stakingProviders: readonly StakingEngineProvider[] = [
  everstakeProvider,
  diravedividiProvider,
  luganodesProvider,
  partnerProvider,
  externalProvider,
  curatedProvider,
];

export function getStakingProvider(id: string): StakingEngineProvider {
  const provider = stakingProviders.find((one) => one.id === id);
  if (!provider) throw new Error(`Unknown staking provider: ${id}`);
  return provider;
}

export const getIdentities = (
  { identities }: StakingEngineProvider,
  symbol: NetworkSymbol,
): readonly string[] => identities[symbol] ?? [];

/** Finds retired ones as well: people still have stakes with them. */
export const findStakingProviderByIdentity = (
  symbol: NetworkSymbol,
  identity: string,
): StakingEngineProvider | null =>
  stakingProviders.find((provider) => getIdentities(provider, symbol).includes(identity)) ?? null;
