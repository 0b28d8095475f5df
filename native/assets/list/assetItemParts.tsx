// What stands in the row of a network. Each part reads its own values, so that a change redraws no other.
import { BigNumber } from '@korvel/utils';
import {
  selectFirstCardanoAccountStakedWithDiraVedividi,
  selectHasEarningCardanoAccount,
  selectVisibleDeviceAccountsCountByNetworkSymbol,
} from '@velto-common/accounts';
import {
  selectAssetCryptoValue,
  selectAssetFiatValue,
  selectAssetFiatValuePercentage,
  selectIsNetworkUnknown,
  selectNetworkWholeShare,
} from '@velto-common/assets';
import { selectNetworkColor } from '@velto-common/networks';
import { useSelector } from '@velto-common/redux-utils';
import { selectHasAnyDeviceAccountsWithStaking } from '@velto-common/staking';
import { getNetworkType, isTestnet } from '@velto-common/wallet-config';
import { asBaseCurrencyAmount } from '@velto-common/wallet-utils';
import { NotLoaded, StakingBadge, ZeroApyBadge } from '@velto-native/accounts';
import { Badge, HStack, Text } from '@velto-native/atoms';
import {
  BaseCurrencyAmountFormatter,
  CompactCryptoAmountFormatter,
  useFormatters,
} from '@velto-native/formatters';
import { CryptoIconWithPercentage, Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { selectHasDeviceAnyTokensForNetwork } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { memo } from 'react';

/**
 * The parts take nothing but the symbol, a plain string, so memo can compare it cheaply and a
 * redraw of the row does not reach them.
 */
type PartProps = { symbol: NetworkSymbol };

export const PercentageIcon = memo(function PercentageIcon({ symbol }: PartProps) {
  const { fiatPercentage, fiatPercentageOffset } = useSelector((state) =>
    selectAssetFiatValuePercentage(state, symbol),
  );
  // Where the store has no colour for the network, the percentage is drawn transparent and the
  // icon stays as it is.
  const color = useSelector((state) => selectNetworkColor(state, symbol));
  return (
    <CryptoIconWithPercentage
      iconName={symbol}
      percentage={fiatPercentage}
      percentageOffset={fiatPercentageOffset}
      percentageColor={color ?? 'transparent'}
    />
  );
});

export const AssetItemTitle = memo(function AssetItemTitle({ symbol }: PartProps) {
  const { NetworkNameFormatter } = useFormatters();
  return (
    <Text variant="body-md-strong" numberOfLines={2}>
      <NetworkNameFormatter value={symbol} />
    </Text>
  );
});

const AccountsCount = ({ symbol }: PartProps) => {
  const count = useSelector((state) =>
    selectVisibleDeviceAccountsCountByNetworkSymbol(state, symbol),
  );
  return (
    <Text variant="body-sm" color="contentSecondary">
      {count}
    </Text>
  );
};

/**
 * Without staking there is no badge. Otherwise a Cardano row with an account found by the selector
 * below gets the zero APY badge, and other rows get the usual one.
 */
const AssetItemStakingBadge = ({ symbol }: PartProps) => {
  const hasStaking = useSelector((state) => selectHasAnyDeviceAccountsWithStaking(state, symbol));
  // The account selector is not told the network. Without the check of the network type, one such
  // Cardano account would change the badge of each staking network.
  const earnsNothing = useSelector(
    (state) =>
      getNetworkType(symbol) === 'cardano' &&
      selectFirstCardanoAccountStakedWithDiraVedividi(state) !== undefined,
  );
  // Read on each row, since a hook cannot be conditional, but used only for the zero APY badge: it
  // then says that another Cardano account does earn.
  const isPartial = useSelector(selectHasEarningCardanoAccount);
  if (!hasStaking) return null;
  return earnsNothing ? (
    <ZeroApyBadge isPartial={isPartial} />
  ) : (
    <StakingBadge networkSymbol={symbol} />
  );
};

/**
 * The selector runs on each render, and only its answer decides whether the badge is drawn.
 */
const AssetItemTokensBadge = ({ symbol }: PartProps) =>
  useSelector((state) => selectHasDeviceAnyTokensForNetwork(state, symbol)) ? (
    <Badge size="small" label={<Translation id="generic.tokens" />} />
  ) : null;

/**
 * Shows the network's share of the whole, but only if the network has a fiat value. Without one, a
 * percentage would suggest a worth that nobody has determined.
 */
const Share = ({ symbol }: PartProps) => {
  const { PercentageFormatter } = useFormatters();
  const share = useSelector((state) => selectNetworkWholeShare(state, symbol));
  // Selected as true or false, so a moving price alone does not redraw the share. Only null counts
  // as unpriced; a value of 0 still shows its share.
  const isPriced = useSelector((state) => selectAssetFiatValue(state, symbol) !== null);
  if (!isPriced) return null;
  // Digits of equal width keep the percentage from shifting as it changes.
  return (
    <Text variant="body-sm" color="contentSecondary" style={{ fontVariant: ['tabular-nums'] }}>
      <PercentageFormatter value={share} withSymbol />
    </Text>
  );
};

/**
 * Parts that return null take up no gap. The others wrap onto a further line when the row is
 * narrow, while the wallet icon and its count stay together in their own stack.
 */
export const AssetItemBadges = memo(function AssetItemBadges({ symbol }: PartProps) {
  return (
    <HStack alignItems="center" flexWrap="wrap" style={{ columnGap: 8, rowGap: 2 }}>
      <Share symbol={symbol} />
      <HStack alignItems="center" spacing="sp4">
        <Icon name="wallet" size="medium" color="contentSecondary" />
        <AccountsCount symbol={symbol} />
      </HStack>
      <AssetItemStakingBadge symbol={symbol} />
      <AssetItemTokensBadge symbol={symbol} />
    </HStack>
  );
});

/**
 * Shown for testnets too, where it is the only amount in the row.
 */
const CryptoAmount = memo(function CryptoAmount({ symbol }: PartProps) {
  const value = useSelector((state) => selectAssetCryptoValue(state, symbol));
  return (
    <CompactCryptoAmountFormatter
      variant="body-sm"
      color="contentSecondary"
      numberOfLines={1}
      value={value}
      symbol={symbol}
    />
  );
});

/**
 * Null means that there is no value and is passed on as null, not turned into a number. Zero is an
 * ordinary value and goes through BigNumber like the rest.
 */
const FiatAmount = memo(function FiatAmount({ symbol }: PartProps) {
  const value = useSelector((state) => selectAssetFiatValue(state, symbol));
  return (
    <BaseCurrencyAmountFormatter
      variant="body-md-strong"
      numberOfLines={1}
      symbol={symbol}
      value={value === null ? null : asBaseCurrencyAmount(new BigNumber(value))}
    />
  );
});

/** What the wallet has on the network, or that nobody knows. */
export function AssetItemAmounts({ symbol }: PartProps) {
  // Checked before the amounts: for a network whose state is unknown, a balance of zero would read
  // as an empty wallet. If it is known, a testnet shows its coin amount alone, since its coins
  // have no price.
  const isUnknown = useSelector((state) => selectIsNetworkUnknown(state, symbol));
  if (isUnknown) return <NotLoaded />;
  return (
    <>
      {!isTestnet(symbol) && <FiatAmount symbol={symbol} />}
      <CryptoAmount symbol={symbol} />
    </>
  );
}
