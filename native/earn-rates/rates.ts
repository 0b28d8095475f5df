// What staking pays, and what each asset could earn.
import { selectAccountByKey } from '@velto-common/accounts';
import { selectApy } from '@velto-common/earn';
import {
  formatTronApr,
  getTronVotedApr,
  useTronStakingStats,
} from '@velto-common/earn-staking-api';
import {
  useMessageSystemStaking as useStakingMessage,
  useMessageSystemYield as useYieldMessage,
} from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { getTronVotes } from '@velto-common/staking';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { selectLocale } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import {
  EARN_PROMO_SYMBOLS,
  getBestPromotedRate,
  getStakingRateLabelType,
  getYieldRateLabelType,
  type RateLabelType,
} from './rateLabels';
import { type EarnToken, getVaultApy, useBestYieldVault, useVaultOfShares } from './vaultSelection';

type StakingRateOptions = { symbol: NetworkSymbol; accountKey?: AccountKey };

/** For an account what its own pool or representatives pay. */
export function useStakingRate({ symbol, accountKey }: StakingRateOptions): {
  rate: number | null;
} {
  const isTron = symbol === 'trx';
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const apy = useSelector((state) => selectApy(state, { networkSymbol: symbol, accountKey }));
  const { stats, maxApr } = useTronStakingStats({ enabled: isTron });
  if (!isTron) return { rate: apy };
  const votedApr = account && getTronVotedApr(stats.data, getTronVotes(account));
  return { rate: formatTronApr(votedApr ?? maxApr) };
}

export type AssetYieldRate = { apy: number; labelType: RateLabelType };

type AssetRateOptions = {
  networkSymbol: NetworkSymbol;
  /** Without one it is about the network's own coin. */
  token?: EarnToken;
  /** What the asset earns now, or what the best offer for it would bring. */
  variant: 'active' | 'inactive';
  /** Where staking is promoted. */
  stakingSymbols: readonly NetworkSymbol[];
  accountKey?: AccountKey;
};

export function useAssetYieldRate({
  networkSymbol,
  token,
  variant,
  stakingSymbols,
  accountKey,
}: AssetRateOptions): AssetYieldRate | undefined {
  const isActive = variant === 'active';
  const staking = useStakingRate({ symbol: networkSymbol, accountKey });
  const ownVault = useVaultOfShares(networkSymbol, isActive ? token?.contract : undefined);
  const bestVault = useBestYieldVault(isActive ? undefined : networkSymbol, token);
  const vault = isActive ? ownVault : bestVault;
  const isStaked = !token && stakingSymbols.includes(networkSymbol);
  const best = getBestPromotedRate(vault && getVaultApy(vault), isStaked ? staking.rate : null);
  if (!best) return undefined;
  return {
    apy: best.apy,
    labelType:
      vault && best.isVaultRate
        ? getYieldRateLabelType(vault.rewardRate)
        : getStakingRateLabelType(networkSymbol),
  };
}

export const useTokenYieldRate = ({
  account,
  token,
  variant,
}: {
  account: Account;
  token?: EarnToken;
  variant: 'active' | 'inactive';
}): AssetYieldRate | undefined =>
  useAssetYieldRate({
    networkSymbol: account.symbol,
    token,
    variant,
    stakingSymbols: EARN_PROMO_SYMBOLS,
    accountKey: account.key,
  });

export const useMessageSystemYield = (
  type: Parameters<typeof useYieldMessage>[0]['type'],
  { vaultContractAddress }: { vaultContractAddress?: string } = {},
) => useYieldMessage({ type, vaultContractAddress, locale: useSelector(selectLocale) });

export const useMessageSystemStaking = (networkSymbol: NetworkSymbol) =>
  useStakingMessage({ networkSymbol, locale: useSelector(selectLocale) });
