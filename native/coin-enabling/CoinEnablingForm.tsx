import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { selectEnabledNetworks } from '@velto-common/wallet-settings';
import { useToast } from '@velto-native/alerts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Form, useForm } from '@velto-native/forms';
import { useTranslate } from '@velto-native/intl';
import { changeCoinVisibilityThunk } from '@velto-native/wallet-core';
import type { NetworkSymbol } from '@velto-networks/core';
import { useCallback, useEffect } from 'react';
import {
  type CoinEnablingValues,
  coinEnablingFormValidationSchema,
  getEnabledCoinFieldName,
  getEnabledCoinsFromNetworkSymbols,
} from './enabledCoins';
import { NetworkChoice } from './NetworkChoice';

/** Each switch counts at once; the last one that is on stays on. */
export function CoinEnablingForm({ searchQuery }: { searchQuery?: string }) {
  const enabledNetworks = useSelector(selectEnabledNetworks);
  const form = useForm<CoinEnablingValues>({
    defaultValues: { enabledCoins: getEnabledCoinsFromNetworkSymbols(enabledNetworks) },
    validation: coinEnablingFormValidationSchema,
  });
  const { setValue, getValues } = form;
  // Other screens switch coins on, too.
  useEffect(
    () => setValue('enabledCoins', getEnabledCoinsFromNetworkSymbols(enabledNetworks)),
    [enabledNetworks, setValue],
  );
  const dispatch = useDispatch();
  const { showToast } = useToast();
  const { translate } = useTranslate();
  const { analytics } = useServices(injectNativeAnalytics);
  const toggle = useCallback(
    (symbol: NetworkSymbol, isEnabled: boolean) => {
      const isOtherOn = Object.entries(getValues('enabledCoins')).some(
        ([other, isOn]) => isOn && other !== symbol,
      );
      if (!isEnabled && !isOtherOn) {
        showToast({ intent: 'info', message: translate('moduleSettings.networks.oneStaysOn') });
        return;
      }
      setValue(getEnabledCoinFieldName(symbol), isEnabled);
      dispatch(changeCoinVisibilityThunk({ symbol, shouldBeVisible: isEnabled }));
      analytics.report({
        type: events.settingsChangeCoinEnabledEvent.name,
        payload: { symbol, value: isEnabled },
      });
    },
    [getValues, setValue, dispatch, analytics, showToast, translate],
  );
  return (
    <Form form={form}>
      <NetworkChoice searchQuery={searchQuery} onToggle={toggle} />
    </Form>
  );
}
