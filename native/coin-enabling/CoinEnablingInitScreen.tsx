import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { selectEnabledNetworks } from '@velto-common/wallet-settings';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { AnimatedView, Button, ScreenFooterGradient } from '@velto-native/atoms';
import { Form, useForm } from '@velto-native/forms';
import { Translation } from '@velto-native/intl';
import {
  AppTabsRoutes,
  DynamicScreenHeader,
  RootStackRoutes,
  Screen,
} from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import { useCallback } from 'react';
import { SlideInDown, SlideOutDown } from 'react-native-reanimated';
import { enableCoinsThunk } from './enableCoins';
import {
  type CoinEnablingValues,
  coinEnablingFormValidationSchema,
  getEnabledCoinFieldName,
  getEnabledCoinsFromNetworkSymbols,
  getNetworkSymbolsFromEnabledCoins,
  useHasEnabledCoin,
} from './enabledCoins';
import { NetworkChoice } from './NetworkChoice';
import { selectOfferedNetworks } from './offeredNetworks';

const CoinEnablingInitFooter = ({ onSubmit }: { onSubmit: () => void }) => (
  <AnimatedView entering={SlideInDown} exiting={SlideOutDown}>
    <ScreenFooterGradient />
    <Button isFullWidth onPress={onSubmit} testID="@coin-enabling/button-save">
      <Translation id="generic.buttons.confirm" />
    </Button>
  </AnimatedView>
);

/** The first choice of networks: nothing is switched on, or looked for, before it is confirmed. */
export function CoinEnablingInitScreen() {
  const enabledNetworks = useSelector(selectEnabledNetworks);
  const { mainnets, testnets } = useSelector(selectOfferedNetworks);
  const form = useForm<CoinEnablingValues>({
    defaultValues: { enabledCoins: getEnabledCoinsFromNetworkSymbols(enabledNetworks) },
    validation: coinEnablingFormValidationSchema,
  });
  const { setValue } = form;
  const toggle = useCallback(
    (symbol: NetworkSymbol, isEnabled: boolean) =>
      setValue(getEnabledCoinFieldName(symbol), isEnabled),
    [setValue],
  );
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const confirm = form.handleSubmit(({ enabledCoins }) => {
    const chosen = getNetworkSymbolsFromEnabledCoins(enabledCoins, [...mainnets, ...testnets]);
    dispatch(enableCoinsThunk(chosen));
    analytics.report({
      type: events.coinEnablingInitStateEvent.name,
      payload: { enabledNetworks: chosen },
    });
    navigation.navigate(
      RootStackRoutes.AppTabs,
      { screen: AppTabsRoutes.HomeStack },
      { pop: true },
    );
  });
  const canConfirm = useHasEnabledCoin(form.control);
  return (
    <Screen
      header={
        <DynamicScreenHeader
          closeActionType="close"
          title={<Translation id="moduleSettings.networks.firstChoice.title" />}
          subtitle={<Translation id="moduleSettings.networks.firstChoice.subtitle" />}
        />
      }
      footer={canConfirm && <CoinEnablingInitFooter onSubmit={confirm} />}
    >
      <Form form={form}>
        <NetworkChoice onToggle={toggle} />
      </Form>
    </Screen>
  );
}
