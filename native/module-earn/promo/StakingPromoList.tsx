import { BigNumber } from '@korvel/utils';
import { selectVisibleDeviceAccountsByNetworkSymbol } from '@velto-common/accounts';
import { type RootState, useSelector, useServices } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { HStack, RowsCard, Text, useHideFigures, VStack } from '@velto-native/atoms';
import { getMobileStakingSupport } from '@velto-native/earn';
import { getStakingRateLabelType, useStakingRate } from '@velto-native/earn-rates';
import { useFormatters } from '@velto-native/formatters';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { TokenIcon } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { useMessageSystemEarnDashboard } from '../dashboard/useMessageSystemEarnDashboard';
import { EarnPromoDisabledBanner, PromoListHeader, PromoRow } from './parts';
import {
  EarnDesktopOnlyBottomSheet,
  EarnEnableNetworkBottomSheet,
  EarnSelectAccountBottomSheet,
} from './sheets';
import { selectStakingPromoListSymbols } from './stakingPromoSymbols';
import { useStakingPromoNavigation } from './useStakingPromoNavigation';

export const StakingPromoListProvider = () => (
  <HStack alignItems="center" justifyContent="center" spacing="sp8">
    <Icon name="info" size="medium" color="contentSecondary" />
    <Text variant="body-sm" color="contentSecondary" style={{ flexShrink: 1 }}>
      <Translation id="earn.stakingOperatedByProviders" />
    </Text>
  </HStack>
);

const selectBalance = (state: RootState, symbol: NetworkSymbol): string =>
  selectVisibleDeviceAccountsByNetworkSymbol(state, symbol)
    .reduce((sum, { formattedBalance }) => sum.plus(formattedBalance), new BigNumber(0))
    .toFixed();

function Note({ symbol }: { symbol: NetworkSymbol }) {
  const { CryptoAmountFormatter } = useFormatters();
  const hide = useHideFigures();
  const balance = useSelector((state) => selectBalance(state, symbol));
  if (getMobileStakingSupport(symbol) !== 'manage')
    return <Translation id="earn.earnScreen.promo.inDesktopApp" />;
  if (balance === '0') return null;
  const amount = CryptoAmountFormatter.format(balance, {
    symbol,
    isBalance: true,
    isEllipsisAppended: false,
    formatStyle: 'compact-balance',
  });
  return <Translation id="earn.earnScreen.promo.youHave" values={{ amount: hide(amount ?? '') }} />;
}

function StakingPromoRow({ symbol, onPress }: { symbol: NetworkSymbol; onPress: () => void }) {
  const { rate } = useStakingRate({ symbol });
  return (
    <PromoRow
      icon={<TokenIcon networkSymbol={symbol} />}
      title={getNetwork(symbol).name}
      note={<Note symbol={symbol} />}
      rate={rate}
      rateType={getStakingRateLabelType(symbol)}
      onPress={onPress}
      testID={`@earn/staking-promo/${symbol}`}
    />
  );
}

function Offers() {
  const { analytics } = useServices(injectNativeAnalytics);
  const symbols = useSelector(selectStakingPromoListSymbols);
  const promo = useStakingPromoNavigation();
  const press = (symbol: NetworkSymbol) => {
    analytics.report({
      type: events.earnTilePressedEvent.name,
      payload: { id: symbol, asset: symbol, type: 'staking' },
    });
    promo.onPress(symbol);
  };
  return (
    <>
      <RowsCard testID="@earn/staking-promo-list">
        {symbols.map((symbol) => (
          <StakingPromoRow key={symbol} symbol={symbol} onPress={() => press(symbol)} />
        ))}
      </RowsCard>
      <StakingPromoListProvider />
      <EarnSelectAccountBottomSheet
        ref={promo.accountSheetRef}
        accounts={promo.choice.accounts}
        support={promo.choice.support}
        onSelect={promo.openAccount}
      />
      <EarnEnableNetworkBottomSheet
        ref={promo.networkSheetRef}
        networkSymbol={promo.pressedSymbol}
        isForStaking
        onConfirm={promo.confirmNetwork}
        onClose={promo.onNetworkSheetClosed}
      />
      <EarnDesktopOnlyBottomSheet ref={promo.desktopSheetRef} networkSymbol={promo.pressedSymbol} />
    </>
  );
}

export function StakingPromoList() {
  const { isDisabled } = useMessageSystemEarnDashboard('staking');
  return (
    <VStack spacing="sp8">
      <PromoListHeader icon="piggyBank" title="earn.staking" />
      {isDisabled ? <EarnPromoDisabledBanner type="staking" /> : <Offers />}
    </VStack>
  );
}
