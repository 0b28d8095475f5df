/*
 * Builds the staking adapter for Everstake's Ethereum pool on the networks that have a pool
 * address here. The factory ties three independent parts to one descriptor: product info from the
 * client passed in, a position worked out from the account's own staking data, and amount bounds
 * made from shared limits. Info takes two requests, one of which may fail; the position is
 * computed without a request.
 */
import type {
  EthereumValidatorsQueue,
  getEthereumValidatorsQueue,
  getStakingStats,
} from '@velto-common/earn-staking-api';
import { ETH_NETWORK_ADDRESSES, getStakingDataForNetwork } from '@velto-common/staking';
import type { Account } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import type { StakingProductAdapter } from '../adapter';
import {
  createStandardBounds,
  createUnimplementedStakingOperations,
  fromWholeCoins,
  getProductLimits,
  isPositiveStakingAmount,
  ZERO_STAKING_AMOUNT,
} from '../amounts';
import { describeProduct, type MessageSystemFeatures, platforms } from '../descriptor';
import { everstakeProvider } from '../providers';
import {
  type StakingOperation,
  type StakingPosition,
  type StakingProductId,
  type StakingProductInfo,
  stakingProductInfoSchema,
} from '../schemas';

/**
 * A network without an entry reads as undefined, which createEverstakePooledProduct turns into an
 * error.
 */
export const EVERSTAKE_POOLED_PRODUCT_POOL_ADDRESSES: Partial<Record<NetworkSymbol, string>> = {
  eth: ETH_NETWORK_ADDRESSES.mainnet.addressContractPool,
  thod: ETH_NETWORK_ADDRESSES.hoodi.addressContractPool,
};

/**
 * The eth limits serve both networks. Descriptor and amount bounds read this one value, so they
 * can't drift apart.
 */
export const EVERSTAKE_POOLED_PRODUCT_LIMITS = getProductLimits('eth');

/** Remote messages know the payout as a claim. */
const features: MessageSystemFeatures = {
  stake: 'eth.staking.stake',
  unstake: 'eth.staking.unstake',
  withdraw: 'eth.staking.claim',
};

export const createEverstakePooledProductDescriptor = (networkSymbol: NetworkSymbol) =>
  describeProduct({
    networkSymbol,
    providerId: everstakeProvider.id,
    type: 'pooled',
    operations: ['stake', 'unstake', 'withdraw'],
    exclusivity: 'none',
    rateKind: 'apy',
    limits: EVERSTAKE_POOLED_PRODUCT_LIMITS,
    options: [{ key: 'instant', kind: 'boolean' }],
    consentKey: `staking:${everstakeProvider.id}`,
    platforms: platforms.managed,
    messageSystemFeatures: networkSymbol === 'eth' ? features : {},
    isCountedInAccountTotals: true,
  });

type Client = {
  getStakingStats: typeof getStakingStats;
  getEthereumValidatorsQueue: typeof getEthereumValidatorsQueue;
};

const DAY = 86_400;
const HOUR_MS = 3_600_000;

/**
 * One missing figure makes the sum unknown, hence null instead of a total that is too short.
 * Rounds to the nearest day: 30,000 s and 20,000 s give 0.58, so 1, while 40,000 s alone gives
 * 0.46, so 0.
 */
const toDays = (...seconds: (number | undefined)[]): number | null =>
  seconds.every((one) => one !== undefined)
    ? Math.round(seconds.reduce<number>((sum, one) => sum + (one ?? 0), 0) / DAY)
    : null;

export async function fetchEverstakePooledProductInfo(
  client: Client,
  signal?: AbortSignal,
): Promise<StakingProductInfo> {
  // Without stats there is no info, so their failure rejects the call. A failed queue request
  // becomes an empty object, which leaves both periods null but keeps the rate.
  const [stats, queue] = await Promise.all([
    client.getStakingStats({ routeParams: { networkSymbol: 'eth' }, signal }),
    client
      .getEthereumValidatorsQueue({ signal })
      .catch((): Partial<EthereumValidatorsQueue> => ({})),
  ]);
  if (stats.symbol !== 'eth')
    throw new Error(`Expected eth staking stats, received ${stats.symbol}`);
  const { apy, nextRewardPayout = 0 } = stats;
  const entryPeriodDays = toDays(queue.addingDelay, queue.activationTime);
  const payout = Date.now() + nextRewardPayout * 1000;
  // An entry period that rounds to 0 is raised to 1 day; the exit period may stay 0. The payout
  // goes to the nearest full hour, so fetches moments apart mostly agree: at 12:10 with 2,400 s to
  // go it falls at 12:50 and is stored as 13:00. Missing or 0 seconds give null.
  return stakingProductInfoSchema.parse({
    rate: apy,
    entryPeriodDays: entryPeriodDays === null ? null : Math.max(1, entryPeriodDays),
    exitPeriodDays: toDays(queue.withdrawTime, queue.exitTime),
    nextRewardAt: nextRewardPayout > 0 ? Math.round(payout / HOUR_MS) * HOUR_MS : null,
    targets: [],
  });
}

export function getEverstakePooledProductPosition({
  account,
  productId,
}: {
  account: Account;
  productId: StakingProductId;
  poolAddress: string;
}): StakingPosition | null {
  const data = account.networkType === 'ethereum' ? getStakingDataForNetwork(account) : undefined;
  if (!data) return null;
  const withdrawn = fromWholeCoins(data.withdrawTotalAmount, account);
  // withdrawTotalAmount is a single sum that sits in unstaking or, once canClaim is set, in
  // withdrawable, so it isn't counted twice. Rewards are contained in staked, so a total must not
  // add them again.
  const balances = {
    staked: fromWholeCoins(data.autocompoundBalance, account),
    pending: fromWholeCoins(data.totalPendingStakeBalance, account),
    unstaking: data.canClaim ? ZERO_STAKING_AMOUNT : withdrawn,
    withdrawable: data.canClaim ? withdrawn : ZERO_STAKING_AMOUNT,
    // Part of what is staked: the pool adds them by itself.
    rewards: fromWholeCoins(data.restakedReward, account),
  };
  // Five zero balances mean no position. A pending stake alone is enough for one, but it offers
  // just 'stake'.
  if (!Object.values(balances).some(isPositiveStakingAmount)) return null;
  const operations: StakingOperation[] = ['stake'];
  if (isPositiveStakingAmount(balances.staked)) operations.push('unstake');
  if (isPositiveStakingAmount(balances.withdrawable)) operations.push('withdraw');
  return { productId, balances, operations };
}

export const getEverstakePooledProductAmountBounds = createStandardBounds(
  EVERSTAKE_POOLED_PRODUCT_LIMITS,
);

export function createEverstakePooledProduct({
  networkSymbol,
  ...client
}: { networkSymbol: NetworkSymbol } & Client): StakingProductAdapter {
  const descriptor = createEverstakePooledProductDescriptor(networkSymbol);
  const poolAddress = EVERSTAKE_POOLED_PRODUCT_POOL_ADDRESSES[networkSymbol];
  if (!poolAddress) throw new Error(`Everstake has no pool contract on ${networkSymbol}`);
  return {
    descriptor,
    fetchProductInfo: ({ abortSignal }) => fetchEverstakePooledProductInfo(client, abortSignal),
    getPosition: (options) =>
      getEverstakePooledProductPosition({ productId: descriptor.id, poolAddress, ...options }),
    getAmountBounds: getEverstakePooledProductAmountBounds,
    ...createUnimplementedStakingOperations(),
  };
}
