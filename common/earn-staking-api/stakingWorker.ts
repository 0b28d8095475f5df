import { getEnvironment, getVeltoVersion, isCodesignBuild } from '@korvel/env-utils';
import { earnStakingWorkerBaseUrl } from './baseUrls';
import { createPlatformHttpClient, type EndpointRequest } from './httpClient';
import {
  reportStakingTxIdsResponse,
  resilientStakingBatchResponse,
  stakingCardanoPoolsResponse,
  stakingEthereumValidatorsQueueResponse,
  stakingSolanaRewardsHistoryResponse,
  stakingSolanaRewardsTotalResponse,
  stakingStatsResponse,
  stakingTrxStatsResponse,
} from './stakingAnswers';

export const earnHttpClient = createPlatformHttpClient({ baseUrl: earnStakingWorkerBaseUrl.get });

/** The largest page of pools that the worker gives. */
export const stakingCardanoPoolsQueryLimitMax = 100;

export const getStakingBatch = earnHttpClient('/', {
  method: 'GET',
  schema: resilientStakingBatchResponse,
});
export const getStakingStats = earnHttpClient('/:networkSymbol/stats', {
  method: 'GET',
  schema: stakingStatsResponse,
});
export const getTronStakingStats = earnHttpClient('/trx/stats', {
  method: 'GET',
  schema: stakingTrxStatsResponse,
});
export const getEthereumValidatorsQueue = earnHttpClient('/eth/validators-queue', {
  method: 'GET',
  schema: stakingEthereumValidatorsQueueResponse,
});
export const getCardanoPools = earnHttpClient('/ada/pools', {
  method: 'GET',
  schema: stakingCardanoPoolsResponse,
});
export const getSolanaRewardsHistory = earnHttpClient('/sol/rewards/:address', {
  method: 'GET',
  schema: stakingSolanaRewardsHistoryResponse,
});
export const getSolanaRewardsTotal = earnHttpClient('/sol/rewards/:address/total', {
  method: 'GET',
  schema: stakingSolanaRewardsTotalResponse,
});

/** Which app reports. */
export const getVeltoInfo = () => ({
  version: getVeltoVersion(),
  platform: getEnvironment(),
  build: isCodesignBuild() ? 'prod' : 'dev',
});

const postReport = earnHttpClient('/report', {
  method: 'POST',
  schema: reportStakingTxIdsResponse,
});
export const reportStakingTxIds = ({
  body,
  ...request
}: EndpointRequest & { body: Record<string, unknown> }) =>
  postReport({ ...request, body: { ...body, velto: getVeltoInfo() } });
