import { getVeltoVersion } from '@korvel/env-utils';
import { earnYieldWorkerBaseUrl } from './baseUrls';
import { createPlatformHttpClient, type EndpointRequest } from './httpClient';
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

export const getYields = async (
  request: EndpointRequest,
): Promise<{ items?: YieldOpportunity[] }> => {
  const { YieldsResponseV2: schema } = await import('./yieldAnswers');
  return catalogue('/yields', { method: 'GET', schema })(request);
};

export const getYield = async (request: EndpointRequest): Promise<YieldOpportunity> => {
  const { YieldResponseV2: schema } = await import('./yieldAnswers');
  return catalogue('/yields/:vaultId', { method: 'GET', schema })(request);
};

export const getMerklUsersRewards = async (
  request: EndpointRequest & { body: MerklUsersRewardsRequestBody },
): Promise<MerklUsersRewardsResponse> => {
  const { GetMerklUsersRewardsResponse: schema } = await import('./yieldAnswers');
  return merkl('/users/rewards', { method: 'POST', schema })(request);
};
