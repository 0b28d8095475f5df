import { expect, it } from 'vitest';
import { buildCurrencyLongOption } from './currencyOption';

it('names currencies', () => {
  const label = (currency: string, areSatsDisplayed = false) =>
    buildCurrencyLongOption({ currency, areSatsDisplayed }).label;
  expect([label('eur'), label('btc'), label('btc', true), label('xyz')]).toEqual([
    'EUR · Euro',
    'BTC · Bitcoin',
    'sat · Satoshis',
    '',
  ]);
});
