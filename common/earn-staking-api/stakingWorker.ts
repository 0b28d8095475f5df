import { getEnvironment, getVeltoVersion, isCodesignBuild } from '@korvel/env-utils';
import { earnStakingWorkerBaseUrl } from './baseUrls';
import { createPlatformHttpClient, type EndpointRequest } from './httpClient';

const answers = () => import('./stakingAnswers');

export const earnHttpClient = createPlatformHttpClient({ baseUrl: earnStakingWorkerBaseUrl.get });

/** The largest page of pools that the worker gives. */
export const stakingCardanoPoolsQueryLimitMax = 100;

export const getStakingBatch = earnHttpClient('/', {
  method: 'GET',
  loadSchema: async () => (await answers()).resilientStakingBatchResponse,
});
export const getStakingStats = earnHttpClient('/:networkSymbol/stats', {
  method: 'GET',
  loadSchema: async () => (await answers()).stakingStatsResponse,
});
export const getTronStakingStats = earnHttpClient('/trx/stats', {
  method: 'GET',
  loadSchema: async () => (await answers()).stakingTrxStatsResponse,
});
export const getEthereumValidatorsQueue = earnHttpClient('/eth/validators-queue', {
  method: 'GET',
  loadSchema: async () => (await answers()).stakingEthereumValidatorsQueueResponse,
});
export const getCardanoPools = earnHttpClient('/ada/pools', {
  method: 'GET',
  loadSchema: async () => (await answers()).stakingCardanoPoolsResponse,
});
export const getSolanaRewardsHistory = earnHttpClient('/sol/rewards/:address', {
  method: 'GET',
  loadSchema: async () => (await answers()).stakingSolanaRewardsHistoryResponse,
});
export const getSolanaRewardsTotal = earnHttpClient('/sol/rewards/:address/total', {
  method: 'GET',
  loadSchema: async () => (await answers()).stakingSolanaRewardsTotalResponse,
});

/** Which app reports. */
export const getVeltoInfo = () => ({
  version: getVeltoVersion(),
  platform: getEnvironment(),
  build: isCodesignBuild() ? 'prod' : 'dev',
});

const postReport = earnHttpClient('/report', {
  method: 'POST',
  loadSchema: async () => (await answers()).reportStakingTxIdsResponse,
});
export const reportStakingTxIds = ({
  body,
  ...request
}: EndpointRequest & { body: Record<string, unknown> }) =>
  postReport({ ...request, body: { ...body, velto: getVeltoInfo() } });
