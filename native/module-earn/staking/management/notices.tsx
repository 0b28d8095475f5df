// Networks have more to tell than amounts.
import {
  selectAccountByKey,
  selectIsCardanoStakedOutsideEverstake,
  selectIsCardanoStakedWithDiraVedividi,
} from '@velto-common/accounts';
import { selectAccountIsStakingActive } from '@velto-common/earn';
import {
  useSolanaRewardsHistory,
  useSolStakingRewardsWarning,
} from '@velto-common/earn-staking-api';
import { useSelector } from '@velto-common/redux-utils';
import { getStakingLimitsByNetworkSymbol } from '@velto-common/staking';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { formatNetworkAmount } from '@velto-common/wallet-utils';
import { BannerFull, IconCircle, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { SOLANA_EPOCH_DAYS } from '@velto-networks/solana';

const texts = 'earn.stakingManagementScreen';

export function isBalanceBelowStakingMinimum({
  symbol,
  availableBalance,
}: Pick<Account, 'symbol' | 'availableBalance'>): boolean {
  const limits = getStakingLimitsByNetworkSymbol(symbol);
  return (
    !!limits &&
    limits.MIN_AMOUNT_FOR_STAKING.plus(limits.MIN_BALANCE_FOR_FEE_BUFFER).gt(
      formatNetworkAmount(availableBalance, symbol),
    )
  );
}

type OfAccount = { accountKey: AccountKey };

function ActiveSolStakingRewardsWarning({ account }: { account: Account }) {
  const { shouldShowWarning } = useSolStakingRewardsWarning(account);
  return shouldShowWarning ? (
    <BannerFull
      intent="warning"
      title={<Translation id={`${texts}.solRewardsWarning`} />}
      testID="@staking/sol-rewards-warning"
    />
  ) : null;
}

export function SolStakingRewardsWarning({ accountKey }: OfAccount) {
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const isActive = useSelector((state) => selectAccountIsStakingActive(state, accountKey));
  return account && isActive ? <ActiveSolStakingRewardsWarning account={account} /> : null;
}

export function CardanoDelegatedOutsideBanner({ accountKey }: OfAccount) {
  const isOutside = useSelector((state) =>
    selectIsCardanoStakedOutsideEverstake(state, accountKey),
  );
  const isClosed = useSelector((state) => selectIsCardanoStakedWithDiraVedividi(state, accountKey));
  if (!isOutside || isClosed) return null;
  return (
    <BannerFull
      intent="neutral"
      iconName="puzzlePiece"
      title={<Translation id={`${texts}.cardanoDelegatedOutsideBanner.title`} />}
      description={<Translation id={`${texts}.cardanoDelegatedOutsideBanner.description`} />}
      testID="@staking/cardano-delegated-outside-banner"
    />
  );
}

export const SolanaStakingRewardsEmptyState = () => (
  <VStack alignItems="center" spacing="sp12" padding="sp16">
    <IconCircle name="arrowLineDown" intent="neutral" size={48} />
    <VStack alignItems="center" spacing="sp4">
      <Text variant="headline-sm" textAlign="center">
        <Translation id={`${texts}.rewardsList.empty.title`} />
      </Text>
      <Text color="contentSecondary" textAlign="center">
        <Translation
          id={`${texts}.rewardsList.empty.description`}
          values={{ days: SOLANA_EPOCH_DAYS }}
        />
      </Text>
    </VStack>
  </VStack>
);

/** Explains why there are no rewards: a young stake has earned nothing yet, and nothing is wrong with that. */
export function SolanaRewards({ account }: { account: Account }) {
  const isActive = useSelector((state) => selectAccountIsStakingActive(state, account.key));
  const { data } = useSolanaRewardsHistory(account, { limit: 1, offset: 0 });
  const isEmpty = isActive && data?.rewards.length === 0 && !data.notAvailableYet;
  return isEmpty ? <SolanaStakingRewardsEmptyState /> : null;
}
