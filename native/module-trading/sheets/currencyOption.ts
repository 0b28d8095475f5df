import { baseCurrencies, isBaseCurrencyCode } from '@korvel/blockchain-link-types';
import type { CurrencyOption } from '@velto-common/wallet-types';
import { isBaseCurrencyWithSats } from '@velto-common/wallet-utils';

/** A row of the currency picker, such as "EUR · Euro". */
export function buildCurrencyLongOption({
  currency,
  areSatsDisplayed,
}: {
  currency: string;
  areSatsDisplayed: boolean;
}): CurrencyOption {
  if (!isBaseCurrencyCode(currency)) return { value: '', label: '' };
  const label =
    isBaseCurrencyWithSats(currency) && areSatsDisplayed
      ? 'sat · Satoshis'
      : `${currency.toUpperCase()} · ${baseCurrencies[currency].label}`;
  return { value: currency, label };
}
