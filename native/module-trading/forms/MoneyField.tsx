import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useTranslate } from '@velto-native/intl';
import { useState } from 'react';
import { CurrencySheet } from '../sheets/CurrencySheet';
import { AmountField } from './amountInputs';
import { Picker } from './Picker';

const FIAT_DECIMALS = 2;

type MoneyFieldProps = {
  tradingType: 'buy' | 'sell';
  name: string;
  label: string;
  value: string;
  currency: string;
  onChange: (value: string) => void;
  onCurrencyChange: (currency: string) => void;
};

/** What is paid or comes back in a currency of states, and the choice of that. */
export function MoneyField({ tradingType, currency, onCurrencyChange, ...field }: MoneyFieldProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { translate } = useTranslate();
  const { analytics } = useServices(injectNativeAnalytics);
  const code = currency.toUpperCase();
  return (
    <>
      <AmountField
        {...field}
        decimals={FIAT_DECIMALS}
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
        selected={currency}
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        onSelect={(chosen) => {
          onCurrencyChange(chosen);
          analytics.report({
            type: events.tradingParameterChangedEvent.name,
            payload: { type: tradingType, parameter: 'fiat' },
          });
        }}
      />
    </>
  );
}
