import { BigNumber } from '@korvel/utils';
import { useNavigation } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import { getNetworkReserve } from '@velto-common/send';
import { getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import { selectIsNetworkReserveEnabled } from '@velto-common/wallet-settings';
import { BannerInline } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { RootStackRoutes, SettingsStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';

type Asset = { symbol: NetworkSymbol; contractAddress?: string };

/** Says why not all of the coin can be sent. */
export function NetworkReserveBanner({ symbol, contractAddress }: Asset) {
  const navigation = useNavigation();
  const isEnabled = useSelector(selectIsNetworkReserveEnabled);
  const amount = getNetworkReserve({ symbol, contractAddress, isEnabled });
  if (!amount) return null;
  const openSetting = () =>
    navigation.navigate(RootStackRoutes.SettingsScreenStack, {
      screen: SettingsStackRoutes.SettingsAdvanced,
      params: undefined,
    });
  return (
    <BannerInline
      intent="info"
      title={
        <Translation
          id="transactionManagement.networkReserveBanner.title"
          values={{ amount, displaySymbol: getNetworkDisplaySymbol(symbol) }}
        />
      }
      buttonLabel={<Translation id="transactionManagement.networkReserveBanner.buttonTitle" />}
      onButtonPress={openSetting}
    />
  );
}

type TypedAmount = Partial<Asset> & {
  /** All in whole coins. */
  amount?: string;
  balance?: string;
  maxAmount?: string;
};

/** Whether the amount reaches into what is to stay in the account. */
export function useIsNetworkReserveBannerVisible({
  symbol,
  contractAddress,
  amount,
  balance,
  maxAmount,
}: TypedAmount): boolean {
  const isEnabled = useSelector(selectIsNetworkReserveEnabled);
  const reserve = symbol && getNetworkReserve({ symbol, contractAddress, isEnabled });
  if (!reserve || !amount || !balance) return false;
  const mostWithoutReserve = maxAmount ?? new BigNumber(balance).minus(reserve);
  const typed = new BigNumber(amount);
  return typed.gte(mostWithoutReserve) && typed.gt(0) && typed.lte(balance);
}
