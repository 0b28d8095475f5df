import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { buildYieldClaimRewardTokens, type ClaimableRewardToken } from '@velto-common/earn';
import {
  useExtendMerklRewardsWithFiat,
  useGetMerklRewards,
  useGetMerklRewardsQueryEntries,
  usePairRewardsWithAccounts,
} from '@velto-common/earn-staking-api';
import { selectCurrentFiatRates, useMissingRateTickersQuery } from '@velto-common/fiat-rates';
import { useSelector } from '@velto-common/redux-utils';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import type { Account, BaseCurrencyAmount } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { useMemo } from 'react';

/** An item is what one account may claim. */
export type ClaimItem = {
  account: Account;
  summary: {
    accountKey: string;
    networkSymbol: NetworkSymbol;
    tokens: ClaimableRewardToken[];
    fiatAmount: BaseCurrencyAmount;
    /** The price of each token is known. */
    isFiatAmountComplete: boolean;
  };
};

export function useClaimableRewards(): ClaimItem[] {
  const accounts = useSelector(selectVisibleDeviceAccounts);
  const baseCurrency = useSelector(selectBaseCurrency);
  const currentFiatRates = useSelector(selectCurrentFiatRates);
  const { data: chainsRewards } = useGetMerklRewards(useGetMerklRewardsQueryEntries(accounts));
  const { chainsRewardsWithFiat, missingRateTickers } = useExtendMerklRewardsWithFiat({
    chainsRewards,
    baseCurrency,
    currentFiatRates,
  });
  useMissingRateTickersQuery({ missingRateTickers, baseCurrencyCode: baseCurrency });
  const paired = usePairRewardsWithAccounts({ accounts, chainsRewardsWithFiat });
  return useMemo(
    () =>
      paired.map(({ account, rewards, ...total }) => ({
        account,
        summary: {
          accountKey: account.key,
          networkSymbol: account.symbol,
          tokens: buildYieldClaimRewardTokens(
            account.symbol,
            rewards.filter(({ claimable }) => claimable.gt(0)),
          ),
          fiatAmount: total.totalClaimableFiatAmount,
          isFiatAmountComplete: total.isTotalClaimableFiatAmountComplete,
        },
      })),
    [paired],
  );
}
