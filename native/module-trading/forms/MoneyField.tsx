import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useTranslate } from '@velto-native/intl';
import { useState } from 'react';
import { CurrencySheet } from '../sheets/CurrencySheet';
import { AmountField } from './amountInputs';
import { type MoneyTrade, useMoneyFields } from './moneyForm';
import { Picker } from './Picker';

const FIAT_DECIMALS = 2;

/** Purchases and sales have an amount in a currency of states. */
export function MoneyField({ tradingType }: { tradingType: MoneyTrade }) {
  const [isOpen, setIsOpen] = useState(false);
  const { translate } = useTranslate();
  const { analytics } = useServices(injectNativeAnalytics);
  const { names, fiat, fiatCurrency, typeFiat, chooseCurrency } = useMoneyFields(tradingType);
  const code = fiatCurrency.toUpperCase();
  return (
    <>
      <AmountField
        name={names.fiat}
        label={translate(`moduleTrading.form.${tradingType === 'buy' ? 'youPay' : 'youGet'}`)}
        value={fiat}
        decimals={FIAT_DECIMALS}
        onChange={typeFiat}
        picker={
          <Picker
            accessibilityLabel={translate('moduleTrading.form.chooseCurrency', { name: code })}
            onPress={() => setIsOpen(true)}
            testID="@trading/currency"
          >
            {code}
          </Picker>
        }
        testID="@trading/fiat-amount"
      />
      <CurrencySheet
        tradingType={tradingType}
        selected={fiatCurrency}
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        onSelect={(chosen) => {
          chooseCurrency(chosen);
          analytics.report({
            type: events.tradingParameterChangedEvent.name,
            payload: { type: tradingType, parameter: 'fiat' },
          });
        }}
      />
    </>
  );
}
