/*
 * Turns the Solana stake accounts of a wallet account into staking positions, for two kinds of
 * product: one for the vote accounts of a given provider, one for stakes outside the managed
 * providers. Both go through the same steps: parse the records, keep those whose vote account
 * passes the product's ownership test, then sum stakes by place. They differ in that test and in
 * the descriptor, which decides the operations on offer. Info for the first kind is fetched
 * through the client passed in, while the second returns a constant.
 */
import { BigNumber } from '@korvel/utils';
import type { getStakingStats } from '@velto-common/earn-staking-api';
import { getSolanaStakePlace, type SolanaStakePlace } from '@velto-common/staking';
import type { Account } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import type { StakingProductAdapter } from '../adapter';
import { STAKING_OPERATION_ERROR_CODES, StakingAdapterError } from '../adapterError';
import {
  createStandardBounds,
  createUnimplementedStakingOperations,
  getProductLimits,
  isPositiveStakingAmount,
  sumStakingAmounts,
  toStakingAmount,
} from '../amounts';
import { describeProduct, type MessageSystemFeatures, platforms } from '../descriptor';
import { externalProvider, getIdentities } from '../providers';
import {
  SOLANA_STAKE_ACCOUNT_STATUSES,
  type StakingAmount,
  type StakingEngineProvider,
  type StakingPosition,
  type StakingProductDescriptor,
  type StakingProductInfo,
  type StakingSolanaStakeAccount,
  stakingAmountSchema,
  stakingProductInfoSchema,
  stakingProductLimitsSchema,
} from '../schemas';

export const SOLANA_NATIVE_DELEGATION_PRODUCT_LIMITS = getProductLimits('sol');
/** Of products that nothing can be staked into. */
export const NO_LIMITS = stakingProductLimitsSchema.parse({
  minStakeAmount: '0',
  maxStakeAmount: '0',
  minWithdrawalAmount: '0',
  feeBufferBalance: '0',
  minBalanceForStaking: '0',
  minStakeAmountForDashboard: '0',
});
/**
 * Fits the empty operations list of the external descriptor. Its amount bounds don't read these
 * limits but throw.
 */
export const SOLANA_EXTERNAL_DELEGATION_PRODUCT_LIMITS = NO_LIMITS;

export const EVERSTAKE_SOLANA_MESSAGE_SYSTEM_FEATURES: MessageSystemFeatures = {
  stake: 'sol.staking.stake',
  unstake: 'sol.staking.unstake',
  withdraw: 'sol.staking.claim',
};

/** For the estimates of the engine alone. */
export const SOLANA_EPOCH_DAYS = 1;
const DAYS_IN_YEAR = 365;

/**
 * Parsed once at load and handed out as the same object on each fetch, so callers must not change
 * it.
 */
export const SOLANA_EXTERNAL_PRODUCT_INFO = stakingProductInfoSchema.parse({
  rate: null,
  entryPeriodDays: null,
  exitPeriodDays: null,
  nextRewardAt: null,
  targets: [],
});

/**
 * The two added fields exist for sorting: voteAccount decides which product owns the record, place
 * which balance it counts in. Both are stripped before the record goes into the position's
 * details.
 */
type ParsedStakeAccount = StakingSolanaStakeAccount & {
  voteAccount: string | null;
  place: SolanaStakePlace | undefined;
};

/**
 * A missing amount counts as '0'. One that the schema refuses becomes undefined instead of
 * throwing, and parseSolanaStakeAccounts then drops the whole record.
 */
const readAmount = (amount: unknown): StakingAmount | undefined =>
  stakingAmountSchema.safeParse(String(amount ?? '0')).data;

/** Records that make no sense are left out. */
export function parseSolanaStakeAccounts(account: Account): ParsedStakeAccount[] {
  if (account.networkType !== 'solana') return [];
  const { solStakingAccounts = [], solExternalStakingAccounts = [] } = account.misc;
  // The two lists are joined without looking for duplicates, so a record must be in just one of
  // them or its stake counts twice. Returning an empty array from flatMap drops a record, so one
  // bad entry doesn't cost the account its other stakes.
  return [...solStakingAccounts, ...solExternalStakingAccounts].flatMap((record) => {
    const status = SOLANA_STAKE_ACCOUNT_STATUSES.find((one) => one === record.status);
    const stake = readAmount(record.stake);
    const rentExemptReserve = readAmount(record.rentExemptReserve);
    if (!status || !stake || !rentExemptReserve) return [];
    return {
      status,
      stake,
      rentExemptReserve,
      voteAccount: record.voterPubkey || null,
      activationEpoch: record.activationEpoch ?? null,
      place: getSolanaStakePlace(record),
    };
  });
}

/** Lamports. */
export const getSolanaExpectedEpochReward = ({
  yieldBearingStake,
  rate,
}: {
  yieldBearingStake: StakingAmount;
  /**
   * Percent per year, where null counts as 0. The estimate is simple interest for one epoch:
   * 365,000,000,000 lamports at rate 7 give 365,000,000,000 × 7 × 1 / 36,500 = 70,000,000
   * lamports.
   */
  rate: number | null;
}): StakingAmount =>
  toStakingAmount(
    new BigNumber(yieldBearingStake)
      .times(rate ?? 0)
      .times(SOLANA_EPOCH_DAYS)
      .div(100 * DAYS_IN_YEAR),
  );

/**
 * What sets one product's position apart from another's. ownsVoteAccount also receives null, for a
 * stake account without a voter, and has to decide about it.
 */
type Owner = {
  descriptor: StakingProductDescriptor;
  provider: StakingEngineProvider;
  ownsVoteAccount: (voteAccount: string | null) => boolean;
};

export function getSolanaDelegationProductPosition({
  account,
  descriptor,
  ownsVoteAccount,
}: { account: Account } & Owner): StakingPosition | null {
  const owned = parseSolanaStakeAccounts(account).filter(({ voteAccount }) =>
    ownsVoteAccount(voteAccount),
  );
  // The test is on records, not on amounts: an owned account that adds to no balance still yields
  // a position, so that it shows up in the details.
  if (!owned.length) return null;
  // An account without a place is left out of the sums but stays in stakeAccounts. The sums take
  // stake alone; the rent reserve is not added and can be read in the details.
  const sumOf = (...places: SolanaStakePlace[]) =>
    sumStakingAmounts(
      owned
        .filter(({ place }) => place !== undefined && places.includes(place))
        .map(({ stake }) => stake),
    );
  // With stakes of 5 earning, 2 coming back and 1 locked, staked is 5 and unstaking is 3.
  const balances = {
    staked: sumOf('earning'),
    pending: sumOf('joining'),
    unstaking: sumOf('comingBack', 'locked'),
    withdrawable: sumOf('ready'),
    // Added to the stake itself, epoch by epoch.
    rewards: toStakingAmount(0),
  };
  // This map can only narrow what the descriptor lists. The external product lists no operations,
  // so it offers none, although stake is true here.
  const isOffered = {
    stake: true,
    unstake: isPositiveStakingAmount(balances.staked),
    withdraw: isPositiveStakingAmount(balances.withdrawable),
  };
  // Operations keep the descriptor's order. An epoch of 0 becomes null just like a missing one,
  // because of the || test.
  return {
    productId: descriptor.id,
    balances,
    operations: descriptor.operations.filter((operation) =>
      operation in isOffered ? isOffered[operation as keyof typeof isOffered] : false,
    ),
    details: {
      kind: 'solana-stake-accounts',
      epoch: (account.networkType === 'solana' && account.misc.solEpoch) || null,
      stakeAccounts: owned.map(({ voteAccount: _, place: __, ...stakeAccount }) => stakeAccount),
    },
  };
}

type Client = { getStakingStats: typeof getStakingStats };

/**
 * The stats request has no fallback, so its failure rejects the call. Entry and exit are both put
 * at one epoch, which counts as 1 day here.
 */
export async function fetchSolanaDelegationProductInfo(
  client: Client,
  signal?: AbortSignal,
): Promise<StakingProductInfo> {
  const { apy } = await client.getStakingStats({ routeParams: { networkSymbol: 'sol' }, signal });
  return stakingProductInfoSchema.parse({
    rate: apy,
    entryPeriodDays: SOLANA_EPOCH_DAYS,
    exitPeriodDays: SOLANA_EPOCH_DAYS,
    nextRewardAt: null,
    targets: [],
  });
}

type NativeOptions = {
  networkSymbol: NetworkSymbol;
  provider: StakingEngineProvider;
  messageSystemFeatures: MessageSystemFeatures;
};

export const createSolanaNativeDelegationProductDescriptor = ({
  networkSymbol,
  provider,
  messageSystemFeatures,
}: NativeOptions) =>
  describeProduct({
    networkSymbol,
    providerId: provider.id,
    type: 'native',
    operations: ['stake', 'unstake', 'withdraw'],
    exclusivity: 'none',
    rateKind: 'apy',
    limits: SOLANA_NATIVE_DELEGATION_PRODUCT_LIMITS,
    options: [],
    consentKey: `staking:${provider.id}`,
    platforms: platforms.managed,
    messageSystemFeatures,
    isCountedInAccountTotals: true,
  });

export const getSolanaNativeDelegationProductAmountBounds = createStandardBounds(
  SOLANA_NATIVE_DELEGATION_PRODUCT_LIMITS,
);

export function createSolanaNativeDelegationProduct({
  networkSymbol,
  provider,
  messageSystemFeatures,
  ...client
}: NativeOptions & Client): StakingProductAdapter {
  // An inactive provider is given an empty list, so it fails with the same error as one that has
  // no vote account on the network. The list is read once, when the product is created.
  const voteAccounts = provider.status === 'active' ? getIdentities(provider, networkSymbol) : [];
  if (!voteAccounts.length) throw new Error(`${provider.id} has no ${networkSymbol} vote account`);
  const descriptor = createSolanaNativeDelegationProductDescriptor({
    networkSymbol,
    provider,
    messageSystemFeatures,
  });
  return {
    descriptor,
    fetchProductInfo: ({ abortSignal }) => fetchSolanaDelegationProductInfo(client, abortSignal),
    getPosition: (options) =>
      getSolanaDelegationProductPosition({
        ...options,
        descriptor,
        provider,
        // A stake account without a voter belongs to no provider; the external product picks it
        // up.
        ownsVoteAccount: (voteAccount) =>
          voteAccount !== null && voteAccounts.includes(voteAccount),
      }),
    getAmountBounds: getSolanaNativeDelegationProductAmountBounds,
    ...createUnimplementedStakingOperations(),
  };
}

/**
 * Unlike the native descriptor, this one has no operations, no consent key and no message
 * features, and its balances are kept out of the account totals.
 */
export const createSolanaExternalDelegationProductDescriptor = (networkSymbol: NetworkSymbol) =>
  describeProduct({
    networkSymbol,
    providerId: externalProvider.id,
    type: 'native',
    operations: [],
    exclusivity: 'none',
    rateKind: 'apy',
    limits: SOLANA_EXTERNAL_DELEGATION_PRODUCT_LIMITS,
    options: [],
    consentKey: null,
    platforms: platforms.shown,
    messageSystemFeatures: {},
    isCountedInAccountTotals: false,
  });

export function getSolanaExternalDelegationProductAmountBounds(): never {
  throw new StakingAdapterError(STAKING_OPERATION_ERROR_CODES.notSupported);
}

/** All stakes that no provider of the other products runs. */
export function createSolanaExternalDelegationProduct({
  networkSymbol,
  managedProviders,
}: {
  networkSymbol: NetworkSymbol;
  managedProviders: readonly StakingEngineProvider[];
}): StakingProductAdapter {
  // Has to cover the providers whose native products are shown beside this one. If one is left
  // out, its stakes appear in both positions.
  const managed = managedProviders.flatMap((provider) => getIdentities(provider, networkSymbol));
  const descriptor = createSolanaExternalDelegationProductDescriptor(networkSymbol);
  return {
    descriptor,
    fetchProductInfo: async () => SOLANA_EXTERNAL_PRODUCT_INFO,
    getPosition: (options) =>
      getSolanaDelegationProductPosition({
        ...options,
        descriptor,
        provider: externalProvider,
        ownsVoteAccount: (voteAccount) => voteAccount === null || !managed.includes(voteAccount),
      }),
    getAmountBounds: getSolanaExternalDelegationProductAmountBounds,
    ...createUnimplementedStakingOperations(),
  };
}
