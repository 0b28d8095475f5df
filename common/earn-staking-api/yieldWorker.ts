import { getVeltoVersion } from '@korvel/env-utils';
import { earnYieldWorkerBaseUrl } from './baseUrls';
import { createPlatformHttpClient, type Endpoint, type EndpointRequest } from './httpClient';
import type {
  MerklUsersRewardsRequestBody,
  MerklUsersRewardsResponse,
  YieldOpportunity,
} from './yieldAnswers';

const below = (path: string) => async () => `${await earnYieldWorkerBaseUrl.get()}${path}`;

const catalogue = createPlatformHttpClient({
  baseUrl: below('/yieldcatalog/v2'),
  // The worker offers the vaults that this version can handle.
  headers: { 'X-Velto-Version': getVeltoVersion() },
});
const merkl = createPlatformHttpClient({ baseUrl: below('/merkl/v1') });

const answers = () => import('./yieldAnswers');

export const getYields: Endpoint<{ items?: YieldOpportunity[] }> = catalogue('/yields', {
  method: 'GET',
  loadSchema: async () => (await answers()).YieldsResponseV2,
});
export const getYield: Endpoint<YieldOpportunity> = catalogue('/yields/:vaultId', {
  method: 'GET',
  loadSchema: async () => (await answers()).YieldResponseV2,
});

export const getMerklUsersRewards: (
  request: EndpointRequest & { body: MerklUsersRewardsRequestBody },
) => Promise<MerklUsersRewardsResponse> = merkl('/users/rewards', {
  method: 'POST',
  loadSchema: async () => (await answers()).GetMerklUsersRewardsResponse,
});
