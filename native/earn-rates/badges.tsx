import type { Account } from '@velto-common/wallet-types';
import { HStack, Text } from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import {
  getStakingRateLabelType,
  upToYieldRateTranslationIds,
  yieldRateTranslationIds,
} from './rateLabels';
import { type AssetYieldRate, useStakingRate, useTokenYieldRate } from './rates';
import type { EarnToken } from './vaultSelection';

type Variant = 'active' | 'inactive';

/** What is earned is marked; what could be is told in words alone. */
function RateBadge({ apy, labelType, variant }: AssetYieldRate & { variant: Variant }) {
  const { PercentageFormatter } = useFormatters();
  const isActive = variant === 'active';
  const ids = isActive ? yieldRateTranslationIds : upToYieldRateTranslationIds;
  const color = 'contentBrand';
  return (
    <HStack alignItems="center" spacing="sp4" testID="@accountList/item/yieldRateBadge">
      {isActive && <Icon name="trendUp" size="medium" color={color} />}
      <Text variant="body-sm" color={color}>
        <Translation id={ids[labelType]} values={{ value: PercentageFormatter.format(apy) }} />
      </Text>
    </HStack>
  );
}

export function TokenYieldRateBadge({
  account,
  token,
  variant,
}: {
  account: Account;
  token?: EarnToken;
  variant: Variant;
}) {
  const rate = useTokenYieldRate({ account, token, variant });
  return rate ? <RateBadge {...rate} variant={variant} /> : null;
}

export function StakingApyBadge({ account }: { account: Account }) {
  const { rate } = useStakingRate({ symbol: account.symbol, accountKey: account.key });
  if (!rate) return null;
  return (
    <RateBadge apy={rate} labelType={getStakingRateLabelType(account.symbol)} variant="active" />
  );
}
