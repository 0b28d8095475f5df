// Rewards of vaults: whose they are, what they are worth, and in which order they are shown.
import { BigNumber } from '@korvel/utils';
import { getNetworkByEvmChainId } from '@velto-common/wallet-config';
import type { Account, BaseCurrencyAmount, FiatRates, Ticker } from '@velto-common/wallet-types';
import {
  asBaseCurrencyAmount,
  getFiatRateKeyFromTicker,
  toFiatCurrency,
} from '@velto-common/wallet-utils';
import { getTokenFiatRate, getUniqueTickers } from './valuation';
import type { MerklChainRewards, MerklClaimableReward, RewardDto } from './yieldAnswers';

export type RewardWithFiat = Omit<MerklClaimableReward, 'claimable'> & {
  /** In the token's smallest unit. */
  claimable: BigNumber;
  /** What it is worth, nothing while no price is known. */
  fiat: { claimable: BaseCurrencyAmount | null };
};
export type ChainRewardsWithFiat = {
  chainId: number;
  address: string;
  rewards: RewardWithFiat[];
};
export type AccountRewards = {
  account: Account;
  rewards: RewardWithFiat[];
  totalClaimableFiatAmount: BaseCurrencyAmount;
  isTotalClaimableFiatAmountComplete: boolean;
};

type Valued = {
  chainsRewards: readonly MerklChainRewards[] | undefined;
  baseCurrency: string;
  currentFiatRates: FiatRates;
};

export function extendMerklRewardsWithFiat({
  chainsRewards = [],
  baseCurrency,
  currentFiatRates,
}: Valued): { chainsRewardsWithFiat: ChainRewardsWithFiat[]; missingRateTickers: Ticker[] } {
  const missing: Ticker[] = [];
  const chainsRewardsWithFiat = chainsRewards.map(({ chainId, address, rewards }) => ({
    chainId,
    address,
    rewards: rewards.map((reward): RewardWithFiat => {
      const claimable = new BigNumber(reward.claimable);
      const symbol = getNetworkByEvmChainId(chainId)?.symbol;
      if (!symbol) return { ...reward, claimable, fiat: { claimable: null } };
      const ticker = { symbol, tokenAddress: reward.token.address };
      const amount = toFiatCurrency({
        amount: claimable.shiftedBy(-reward.token.decimals),
        rate: getTokenFiatRate(currentFiatRates, getFiatRateKeyFromTicker(ticker, baseCurrency)),
      });
      if (!amount && claimable.gt(0)) missing.push(ticker);
      return { ...reward, claimable, fiat: { claimable: amount } };
    }),
  }));
  return { chainsRewardsWithFiat, missingRateTickers: getUniqueTickers(missing) };
}

const isSameText = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

export const pairRewardsWithAccounts = ({
  accounts,
  chainsRewardsWithFiat,
}: {
  accounts: readonly Account[];
  chainsRewardsWithFiat: readonly ChainRewardsWithFiat[];
}): AccountRewards[] =>
  chainsRewardsWithFiat.flatMap(({ chainId, address, rewards }) => {
    const positive = rewards.filter(({ claimable }) => claimable.gt(0));
    const symbol = getNetworkByEvmChainId(chainId)?.symbol;
    const account = accounts.find(
      ({ networkType, symbol: own, descriptor }) =>
        networkType === 'ethereum' && own === symbol && isSameText(descriptor, address),
    );
    if (!account || !positive.length) return [];
    const total = positive.reduce(
      (sum, { fiat }) => sum.plus(fiat.claimable ?? 0),
      new BigNumber(0),
    );
    return {
      account,
      rewards,
      totalClaimableFiatAmount: asBaseCurrencyAmount(total),
      isTotalClaimableFiatAmountComplete: positive.every(({ fiat }) => fiat.claimable !== null),
    };
  });

export const sumClaimableRewards = (
  rewards: readonly Pick<AccountRewards, 'totalClaimableFiatAmount'>[],
): BaseCurrencyAmount =>
  asBaseCurrencyAmount(
    rewards
      .reduce(
        (sum, { totalClaimableFiatAmount }) => sum.plus(totalClaimableFiatAmount),
        new BigNumber(0),
      )
      .decimalPlaces(2),
  );

/** Nothing when the account has no rewards. */
export const getStablecoinYieldAccountRewards = ({
  account,
  chainsRewardsWithFiat,
}: {
  account: Account;
  chainsRewardsWithFiat: readonly ChainRewardsWithFiat[];
}): AccountRewards | undefined =>
  pairRewardsWithAccounts({ accounts: [account], chainsRewardsWithFiat })[0];

type UnderlyingToken = { address?: string; network?: string; symbol?: string };

function isSameToken(a: UnderlyingToken, b: UnderlyingToken): boolean {
  if (a.address && b.address) return isSameText(a.address, b.address);
  return !a.address && !b.address && a.network === b.network && a.symbol === b.symbol;
}

export function sortRewardsByUnderlyingToken(
  rewards: readonly RewardDto[],
  underlyingToken?: UnderlyingToken,
): RewardDto[] {
  const isUnderlying = ({ token }: RewardDto) =>
    !!underlyingToken && isSameToken(token, underlyingToken);
  return [...rewards].sort(
    (a, b) => Number(isUnderlying(b)) - Number(isUnderlying(a)) || b.rate - a.rate,
  );
}

export const getProtocolIncentiveRewardTokens = (
  rewards: readonly RewardDto[],
): RewardDto['token'][] =>
  rewards
    .filter(({ yieldSource }) => yieldSource === 'protocol_incentive')
    .map(({ token }) => token);
