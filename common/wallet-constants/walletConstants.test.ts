import { AmountUnit } from '@korvel/messages';
import type { FormState } from '@velto-common/wallet-types';
import { expect, it } from 'vitest';
import {
  BTC_LOCKTIME_VALUE,
  DEFAULT_PAYMENT,
  DEFAULT_VALUES,
  FormDraftPrefixKeyValues,
  UNIT_ABBREVIATIONS,
} from '.';
import { DEFAULT_OPRETURN } from './sendForm';

it('names bitcoin units by the numbers of the device', () => {
  const { BITCOIN, MICROBITCOIN, MILLIBITCOIN, SATOSHI } = AmountUnit;
  const units = [BITCOIN, MICROBITCOIN, MILLIBITCOIN, SATOSHI];
  expect(units.map((unit) => UNIT_ABBREVIATIONS[unit])).toEqual(['BTC', 'μBTC', 'mBTC', 'sat']);
});

it('gives forms their empty values', () => {
  const form: FormState = { ...DEFAULT_VALUES, outputs: [DEFAULT_PAYMENT, DEFAULT_OPRETURN] };
  expect(form.options).toEqual(['broadcast']);
  expect(FormDraftPrefixKeyValues).toHaveLength(8);
  expect(FormDraftPrefixKeyValues.at(-1)).toBe('stellar-token');
  // The last second in which a locktime could be a time: 1985.
  expect(new Date(BTC_LOCKTIME_VALUE * 1000).getUTCFullYear()).toBe(1985);
});
