// How a rate is called. Rates are percentages: 5.25 is 5.25 %.
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import { isSupportedTronStakingNetworkSymbol } from '@velto-common/staking';
import { isApyAvailable } from '@velto-common/wallet-utils';
import { useFormatters } from '@velto-native/formatters';
import { type TranslationKey, useTranslate } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';

export type RateLabelType = 'apy' | 'apr' | 'rate';

export const yieldRateTranslationIds = {
  apy: 'earn.yieldRateBadge.apy',
  apr: 'earn.yieldRateBadge.apr',
  rate: 'earn.yieldRateBadge.rate',
} as const satisfies Record<RateLabelType, TranslationKey>;

/** For what the user could earn, and doesn't yet. */
export const upToYieldRateTranslationIds = {
  apy: 'earn.yieldRateBadge.upToApy',
  apr: 'earn.yieldRateBadge.upToApr',
  rate: 'earn.yieldRateBadge.upToRate',
} as const satisfies Record<RateLabelType, TranslationKey>;

export const EARN_PROMO_SYMBOLS = ['eth', 'sol'] as const satisfies NetworkSymbol[];

/** Tron's rewards have to be claimed: they don't add up by themselves. */
export const getStakingRateLabelType = (symbol: NetworkSymbol): 'apr' | 'apy' =>
  isSupportedTronStakingNetworkSymbol(symbol) ? 'apr' : 'apy';

type RewardRate = Pick<YieldOpportunity['rewardRate'], 'rateType'> & {
  components: readonly { rate: number; rateType: string }[];
};

const readKind = (rateType: string): RateLabelType => {
  const kind = rateType.toLowerCase();
  return kind === 'apy' || kind === 'apr' ? kind : 'rate';
};

/** Rates of both kinds can't be added to one of either. */
export function getYieldRateLabelType({ rateType, components }: RewardRate): RateLabelType {
  const kinds = new Set(
    components.filter(({ rate }) => rate > 0).map((component) => readKind(component.rateType)),
  );
  if (!kinds.has('apy') && !kinds.has('apr')) return readKind(rateType);
  return kinds.size === 1 ? ([...kinds][0] as RateLabelType) : 'rate';
}

export type PromotedRate = { apy: number; isVaultRate: boolean };

export function getBestPromotedRate(
  vaultApy: number | null | undefined,
  stakingRate: number | null | undefined,
): PromotedRate | null {
  const vault = isApyAvailable(vaultApy) ? vaultApy : null;
  const staking = isApyAvailable(stakingRate) ? stakingRate : null;
  if (vault !== null && (staking === null || vault >= staking))
    return { apy: vault, isVaultRate: true };
  return staking === null ? null : { apy: staking, isVaultRate: false };
}

/** What nobody knows is never written as 0. */
export function useFormattedEarnRate(
  rate: number | null | undefined,
  options?: { withSymbol?: boolean },
): string {
  const { PercentageFormatter } = useFormatters();
  const { translate } = useTranslate();
  return isApyAvailable(rate)
    ? PercentageFormatter.format(rate, options)
    : translate('earn.notAvailableShort');
}
