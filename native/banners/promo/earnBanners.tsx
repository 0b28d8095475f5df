// Offers to earn with a coin, at the account or the asset that holds it.
import { useNavigation } from '@react-navigation/native';
import { useDispatch } from '@velto-common/redux-utils';
import { getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { BannerFull, Button, HStack, IconButton } from '@velto-native/atoms';
import {
  useFormattedEarnRate,
  useNativeYieldVault,
  useStakingRate,
} from '@velto-native/earn-rates';
import { Translation, useTranslate } from '@velto-native/intl';
import { AppTabsRoutes, EarnStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import type { ReactNode } from 'react';
import { setIsEarnBannerClosed } from '../bannersSlice';

type EarnPromoBannerProps = {
  symbol: NetworkSymbol;
  title: ReactNode;
  description: ReactNode;
  /** By default it leads to the earn tab. */
  onExplore?: () => void;
  /** By default the banner never comes back for this network. */
  onClose?: () => void;
};

export function EarnPromoBanner({
  symbol,
  title,
  description,
  onExplore,
  onClose,
}: EarnPromoBannerProps) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const openEarn = () =>
    navigation.navigate(
      RootStackRoutes.AppTabs,
      { screen: AppTabsRoutes.EarnStack, params: { screen: EarnStackRoutes.Earn } },
      { pop: true },
    );
  return (
    <BannerFull
      intent="brand"
      iconName="piggyBank"
      title={title}
      description={description}
      testID={`@banner/earn/${symbol}`}
    >
      <HStack alignItems="center" spacing="sp8">
        <Button
          size="small"
          onPress={onExplore ?? openEarn}
          testID={`@banner/earn/${symbol}/explore`}
        >
          <Translation id="earn.promoStakeBanner.exploreButton" />
        </Button>
        <IconButton
          size="small"
          priority="secondary"
          iconName="x"
          accessibilityLabel={translate('generic.buttons.close')}
          onPress={onClose ?? (() => dispatch(setIsEarnBannerClosed(symbol)))}
          testID={`@banner/earn/${symbol}/close`}
        />
      </HStack>
    </BannerFull>
  );
}

type PromoOfCoinProps = {
  symbol: 'eth' | 'sol';
  account: Account;
  rate: number | null;
  onExplore?: () => void;
};

function PromoOfCoin({ symbol: kind, account, rate, onExplore }: PromoOfCoinProps) {
  const symbol = getNetworkDisplaySymbol(account.symbol);
  const apy = useFormattedEarnRate(rate);
  return (
    <EarnPromoBanner
      symbol={account.symbol}
      title={
        <Translation
          id={`earn.promoStakeBanner.${rate === null ? 'titleWithoutRate' : 'title'}`}
          values={{ apy, symbol }}
        />
      }
      description={
        <Translation id={`earn.promoStakeBanner.${kind}.description`} values={{ symbol }} />
      }
      onExplore={onExplore}
    />
  );
}

/** With the better of what a vault and staking pay. */
export function EthEarnPromoBanner({
  account,
  onExplore,
}: {
  account: Account;
  onExplore?: () => void;
}) {
  const { bestVault } = useNativeYieldVault(account);
  const staking = useStakingRate({ symbol: account.symbol, accountKey: account.key });
  const rate = Math.max(bestVault?.apy ?? 0, staking.rate ?? 0) || null;
  return <PromoOfCoin symbol="eth" account={account} rate={rate} onExplore={onExplore} />;
}

export function SolEarnPromoBanner({ account }: { account: Account }) {
  const { rate } = useStakingRate({ symbol: account.symbol, accountKey: account.key });
  return <PromoOfCoin symbol="sol" account={account} rate={rate} />;
}
