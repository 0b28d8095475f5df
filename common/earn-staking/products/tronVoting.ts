/*
 * Offers Tron staking with votes for representatives run by the active curated providers. The
 * factory first resolves the representatives' addresses and refuses to go on without one. The info
 * matches them against network stats to get targets and a headline rate, while the position is
 * computed from the account's frozen, unfreezing and reward amounts. Amount bounds take that
 * position as input: except for staking, an operation has bounds only if the position offers it.
 * Balances are in sun, votes in whole TRX.
 */
import { BigNumber, exhaustive } from '@korvel/utils';
import type { getTronStakingStats } from '@velto-common/earn-staking-api';
import {
  getTronPendingUnstakeBalance,
  getTronStakingRewards,
  getTronVotes,
  getTronWithdrawableBalance,
  TRON_UNFREEZE_DELAY_DAYS,
} from '@velto-common/staking';
import type { Account } from '@velto-common/wallet-types';
import { getTronAccountTotalStakingBalance, getTronStakingInfo } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import type { StakingProductAdapter } from '../adapter';
import { STAKING_OPERATION_ERROR_CODES, StakingAdapterError } from '../adapterError';
import {
  createUnimplementedStakingOperations,
  fromWholeCoins,
  getProductLimits,
  isPositiveStakingAmount,
  NO_STAKING_AMOUNT_BOUNDS,
  SMALLEST_STAKING_AMOUNT,
  type StakingAmountBounds,
  type StakingBoundsQuestion,
  sumStakingAmounts,
  toStakingAmount,
  ZERO_STAKING_AMOUNT,
} from '../amounts';
import { describeProduct, type MessageSystemFeatures, platforms } from '../descriptor';
import { curatedProvider, getIdentities } from '../providers';
import {
  type StakingAmount,
  type StakingEngineProvider,
  type StakingOperation,
  type StakingOperationOptions,
  type StakingPosition,
  type StakingProductDescriptor,
  type StakingProductInfo,
  stakingProductInfoSchema,
} from '../schemas';

export const TRON_CURATED_PRODUCT_LIMITS = getProductLimits('trx');
/** Sun that a stake leaves in the account. */
export const TRON_STAKE_RESERVE = toStakingAmount(500_000);
/**
 * Sun in one TRX. The reserve above is thus 0.5 TRX, and integer division by this turns a stake
 * into whole votes.
 */
const SUN = 1_000_000;

export const TRON_CURATED_MESSAGE_SYSTEM_FEATURES: MessageSystemFeatures = {
  stake: 'trx.staking.stake',
  unstake: 'trx.staking.unstake',
  withdraw: 'trx.staking.withdraw',
  claim: 'trx.staking.claim',
  vote: 'trx.staking.vote',
};

type Representative = { address: string; provider: StakingEngineProvider };

/**
 * Yields one entry per address, so a provider with two addresses appears twice. Inactive providers
 * are skipped, which keeps them out of the voting targets.
 */
export const getTronRepresentatives = (
  networkSymbol: NetworkSymbol,
  providers: readonly StakingEngineProvider[],
): Representative[] =>
  providers
    .filter(({ status }) => status === 'active')
    .flatMap((provider) =>
      getIdentities(provider, networkSymbol).map((address) => ({ address, provider })),
    );

type Client = { getTronStakingStats: typeof getTronStakingStats };

export async function fetchTronCuratedProductInfo(
  client: Client,
  {
    abortSignal: signal,
    representatives,
  }: { abortSignal?: AbortSignal; representatives: readonly Representative[] },
): Promise<StakingProductInfo> {
  const stats = await client.getTronStakingStats({ signal });
  // Targets keep the order of the stats. A representative missing from the stats gets no target,
  // since there would be no rate for it.
  const targets = stats.flatMap(({ address, apr }, place) => {
    // Keeps the first row of an address. If one stands at 0 and again at 3, findIndex gives 0 both
    // times, so the row at 3 is dropped.
    const isFirst = stats.findIndex((one) => one.address === address) === place;
    const found = representatives.find((one) => one.address === address);
    if (!found || !isFirst) return [];
    const { id: providerId, name } = found.provider;
    return { address, providerId, name, rate: apr, saturation: null };
  });
  // The headline rate is the best one among the targets: 3.1 and 4.2 give 4.2. The length check
  // matters because Math.max without arguments returns -Infinity.
  return stakingProductInfoSchema.parse({
    rate: targets.length ? Math.max(...targets.map(({ rate }) => rate)) : null,
    entryPeriodDays: null,
    exitPeriodDays: TRON_UNFREEZE_DELAY_DAYS,
    nextRewardAt: null,
    targets,
  });
}

/**
 * Missing, unparsable, infinite and negative values all become zero, so a malformed field can't
 * break the position.
 */
const read = (amount: unknown): StakingAmount => {
  const value = new BigNumber(String(amount ?? 0));
  return value.isFinite() && value.gte(0) ? toStakingAmount(value) : ZERO_STAKING_AMOUNT;
};

/** Votes are counted in whole TRX that are frozen. */
export function getTronCuratedProductPosition({
  account,
  descriptor,
}: {
  account: Account;
  descriptor: StakingProductDescriptor;
  representatives: readonly Representative[];
}): StakingPosition | null {
  const info = getTronStakingInfo(account);
  if (!info) return null;
  // Taken over as they are, without the whole-coin conversion that the balances below go through.
  // The split by resource is kept because unstaking is bounded per resource.
  const frozen = {
    energy: read(info.stakedBalanceEnergy),
    bandwidth: read(info.stakedBalanceBandwidth),
  };
  const staked = fromWholeCoins(getTronAccountTotalStakingBalance(account) ?? '', account);
  const balances = {
    staked,
    pending: ZERO_STAKING_AMOUNT,
    unstaking: fromWholeCoins(getTronPendingUnstakeBalance(account), account),
    withdrawable: fromWholeCoins(getTronWithdrawableBalance(account), account),
    rewards: fromWholeCoins(getTronStakingRewards(account), account),
  };
  // An account that has staking info but five zero balances has no position. Rewards alone are
  // enough for one, which keeps them claimable after the stake is gone.
  if (!Object.values(balances).some(isPositiveStakingAmount)) return null;

  const used = getTronVotes(account).reduce(
    (sum, { voteCount }) => sum.plus(voteCount),
    new BigNumber(0),
  );
  // Fractions of a TRX carry no vote: 12,700,000 sun staked give a voting power of 12. With 5
  // votes used, 7 stay unallocated; with 13 used, the result is held at 0 instead of going
  // negative.
  const votingPower = toStakingAmount(new BigNumber(staked).idiv(SUN));
  const hasStake = isPositiveStakingAmount(staked);
  // An operation without an entry here counts as not offered, even if the descriptor comes to list
  // it.
  const isOffered: Partial<Record<StakingOperation, boolean>> = {
    stake: true,
    unstake: hasStake,
    withdraw: isPositiveStakingAmount(balances.withdrawable),
    claim: isPositiveStakingAmount(balances.rewards),
    vote: hasStake,
  };
  return {
    productId: descriptor.id,
    balances,
    operations: descriptor.operations.filter((operation) => isOffered[operation]),
    details: {
      kind: 'tron-staking',
      frozen,
      delegated: { energy: ZERO_STAKING_AMOUNT, bandwidth: ZERO_STAKING_AMOUNT },
      votingPower,
      unallocatedVotingPower: toStakingAmount(
        BigNumber.max(new BigNumber(votingPower).minus(used), 0),
      ),
      rewardClaimAvailableAt: null,
    },
  };
}

/**
 * Without a chosen resource the limit is the sum of both. An unknown resource gives zero rather
 * than the sum, so a wrong key can't allow too much. Positions of other products give zero as
 * well.
 */
function getFrozen(
  { details }: StakingPosition,
  resource: StakingOperationOptions[string] | undefined,
): StakingAmount {
  if (details?.kind !== 'tron-staking') return ZERO_STAKING_AMOUNT;
  const { energy, bandwidth } = details.frozen;
  if (resource === undefined) return sumStakingAmounts([energy, bandwidth]);
  if (resource === 'energy') return energy;
  return resource === 'bandwidth' ? bandwidth : ZERO_STAKING_AMOUNT;
}

export function getTronCuratedProductAmountBounds({
  account,
  position,
  operation,
  options = {},
}: StakingBoundsQuestion & { options?: StakingOperationOptions }): StakingAmountBounds {
  if (operation === 'redelegate')
    throw new StakingAdapterError(STAKING_OPERATION_ERROR_CODES.notSupported);
  const { minStakeAmount, maxStakeAmount } = TRON_CURATED_PRODUCT_LIMITS;
  // Answered before the position is looked at, because a first stake has no position yet.
  if (operation === 'stake') {
    // Keeps the reserve out of the stake: 10,400,000 sun available leave 9,900,000, and 300,000
    // leave 0, not a negative amount. The limit's maximum may lower this further. Since min stays
    // fixed, max can end up below it, which means that the balance is too small to stake.
    const free = BigNumber.max(
      new BigNumber(account.availableBalance).minus(TRON_STAKE_RESERVE),
      0,
    );
    return { min: minStakeAmount, max: toStakingAmount(BigNumber.min(free, maxStakeAmount)) };
  }
  // A missing position and an operation that isn't offered are treated alike, so the cases below
  // can rely on a position that offers the operation.
  if (!position?.operations.includes(operation)) return NO_STAKING_AMOUNT_BOUNDS;
  const { balances, details } = position;
  // Equal ends leave no choice of amount: withdrawing and claiming take the full balance.
  const exactly = (amount: StakingAmount) => ({ min: amount, max: amount });
  switch (operation) {
    case 'unstake':
      return { min: SMALLEST_STAKING_AMOUNT, max: getFrozen(position, options.resource) };
    // These bounds count votes, not sun. The minimum of zero makes an empty vote acceptable.
    case 'vote': {
      const max = details?.kind === 'tron-staking' ? details.votingPower : ZERO_STAKING_AMOUNT;
      return { min: ZERO_STAKING_AMOUNT, max };
    }
    case 'withdraw':
      return exactly(balances.withdrawable);
    case 'claim':
      return exactly(balances.rewards);
    default:
      return exhaustive(operation);
  }
}

type Options = { networkSymbol: NetworkSymbol; messageSystemFeatures: MessageSystemFeatures };

/**
 * Network and message features arrive through the spread. The 'resource' key has to match the one
 * that the unstake bounds read from their options, or the choice would be ignored and the sum of
 * both resources used.
 */
export const createTronCuratedProductDescriptor = (options: Options) =>
  describeProduct({
    ...options,
    providerId: curatedProvider.id,
    type: 'native',
    operations: ['stake', 'unstake', 'withdraw', 'claim', 'vote'],
    exclusivity: 'none',
    rateKind: 'apr',
    limits: TRON_CURATED_PRODUCT_LIMITS,
    options: [{ key: 'resource', kind: 'choice' }],
    consentKey: `staking:${curatedProvider.id}`,
    platforms: platforms.managedOnDesktop,
    isCountedInAccountTotals: true,
  });

export function createTronCuratedProduct({
  networkSymbol,
  providers,
  messageSystemFeatures,
  ...client
}: Options & { providers: readonly StakingEngineProvider[] } & Client): StakingProductAdapter {
  // Resolved once and kept for the adapter's lifetime, so a later change in the providers needs a
  // new product.
  const representatives = getTronRepresentatives(networkSymbol, providers);
  if (!representatives.length) throw new Error(`no ${networkSymbol} representative to vote for`);
  const descriptor = createTronCuratedProductDescriptor({ networkSymbol, messageSystemFeatures });
  return {
    descriptor,
    fetchProductInfo: (options) =>
      fetchTronCuratedProductInfo(client, { ...options, representatives }),
    getPosition: ({ account }) =>
      getTronCuratedProductPosition({ account, descriptor, representatives }),
    getAmountBounds: getTronCuratedProductAmountBounds,
    ...createUnimplementedStakingOperations(),
  };
}
