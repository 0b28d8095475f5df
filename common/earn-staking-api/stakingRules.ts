// What the worker's answers mean for one account.
import { BigNumber } from '@korvel/utils';
import type { Account } from '@velto-common/wallet-types';
import type { SolanaReward, TronRepresentativeStats } from './stakingAnswers';

const HOUR_MS = 60 * 60 * 1000;
/** Rewards are paid, and listed, a while after their epoch. */
const TOLERATED_EPOCHS = 2;

const isWhole = (value: unknown): value is number => Number.isInteger(value);

const getActiveStakes = (account: Account) =>
  account.networkType === 'solana'
    ? (account.misc.solStakingAccounts ?? []).filter(({ status }) => status === 'active')
    : [];

export const hasActiveSolanaStakingAccount = (account: Account): boolean =>
  getActiveStakes(account).length > 0;

/** Both epochs, where rewards can be expected at all. */
function getEpochs(account: Account, [latest]: readonly SolanaReward[]) {
  const activeEpoch = account.networkType === 'solana' ? account.misc.solEpoch : undefined;
  const latestRewardEpoch = latest?.epoch;
  if (!isWhole(activeEpoch) || !isWhole(latestRewardEpoch)) return undefined;
  return hasActiveSolanaStakingAccount(account) ? { activeEpoch, latestRewardEpoch } : undefined;
}

export function areSolanaRewardsNotAvailableYet(
  account: Account,
  rewards: readonly SolanaReward[],
): boolean {
  const epochs = getEpochs(account, rewards);
  return !!epochs && epochs.latestRewardEpoch !== epochs.activeEpoch - 1;
}

export function getSolanaRewardsSyncStatus(account: Account, rewards: readonly SolanaReward[]) {
  const epochs = getEpochs(account, rewards);
  if (!epochs) return { isOutOfSync: false };
  const { activeEpoch, latestRewardEpoch } = epochs;
  const activations = getActiveStakes(account)
    .map(({ activationEpoch }) => activationEpoch)
    .filter(isWhole);
  const oldest = activations.length ? Math.min(...activations) : undefined;
  const reference =
    oldest === undefined ? latestRewardEpoch : Math.max(latestRewardEpoch, oldest + 1);
  const age = Date.now() - Date.parse(rewards[0]?.time ?? '');
  return {
    isOutOfSync: activeEpoch - reference > TOLERATED_EPOCHS,
    activeEpoch,
    latestRewardEpoch,
    epochsSinceLatestReward: activeEpoch - latestRewardEpoch,
    hoursSinceLatestReward: Number.isNaN(age) ? undefined : Math.round(age / HOUR_MS),
    oldestActiveStakeActivationEpoch: oldest,
  };
}

export const formatTronApr = (rate: number | null | undefined): number | null =>
  rate === null || rate === undefined
    ? null
    : new BigNumber(rate).decimalPlaces(2, BigNumber.ROUND_HALF_UP).toNumber();

export type TronVote = { address: string; voteCount: number | string };

/** The representatives' rates, weighted by the votes for them. */
export function getTronVotedApr(
  stats: readonly TronRepresentativeStats[] | undefined,
  votes: readonly TronVote[],
): number | null {
  const counted = votes.flatMap(({ address, voteCount }) => {
    const apr = stats?.find((one) => one.address === address)?.apr;
    const count = new BigNumber(voteCount);
    return apr !== undefined && count.gt(0) ? [{ apr, count }] : [];
  });
  if (!counted.length) return null;
  const total = BigNumber.sum(...counted.map(({ count }) => count));
  return BigNumber.sum(...counted.map(({ apr, count }) => count.times(apr)))
    .div(total)
    .toNumber();
}
