import { BigNumber } from '@korvel/utils';
import { seededRandom } from '@korvel/utils/testing';
import { describe, expect, it } from 'vitest';
import {
  asAmountSubunit,
  asAmountUnit,
  convertAmountSubunitsToUnits,
  convertAmountUnitsToSubunits,
  formatNetworkAmount,
  localizePercentage,
  networkAmountToSmallestUnit,
  roundToNonZeroFractionDigits,
  subunitsToUnits,
  unitsToSubunits,
} from './amounts';

const TEN_TO_30 = `1${'0'.repeat(30)}`;

describe('conversions between whole units and the smallest', () => {
  it.each([
    ['1', 18, '0.000000000000000001'],
    ['1000000000000000000001', 18, '1000.000000000000000001'],
    [TEN_TO_30, 0, TEN_TO_30],
    [`${TEN_TO_30}1`, 30, '10.000000000000000000000000000001'],
    ['150000000', 8, '1.5'],
    ['100', 2, '1'],
    ['-150', 2, '-1.5'],
    ['0', 8, '0'],
    ['0', 1, '0'],
    ['5', 1, '0.5'],
  ])('writes %s with %i decimals as %s, and back', (subunits, decimals, units) => {
    expect(convertAmountSubunitsToUnits(subunits, decimals)).toBe(units);
    expect(convertAmountUnitsToSubunits(units, decimals)).toBe(subunits);
    const value = asAmountSubunit(new BigNumber(subunits));
    expect(subunitsToUnits({ value, decimals }).toFixed()).toBe(units);
    const back = unitsToSubunits({ value: asAmountUnit(new BigNumber(units)), decimals });
    expect(back.toFixed()).toBe(subunits);
  });

  it.each([
    ['1.0000001', 6, '1000000'],
    ['1.9999999', 6, '1999999'],
    ['0.9', 0, '0'],
    ['12.', 2, '1200'],
    ['007.5', 1, '75'],
    ['.5', 1, '5'],
    ['-1.5', 1, '-15'],
    [1e21, 2, `1${'0'.repeat(23)}`],
    // No amount: every comparison with it fails, and nothing makes calldata of it.
    ['', 8, 'NaN'],
    ['1,5', 8, 'NaN'],
    ['0x10', 8, 'NaN'],
    ['1e3', 8, 'NaN'],
    ['Infinity', 8, 'NaN'],
  ])('makes %s with %i decimals the whole number %s', (units, decimals, subunits) => {
    expect(convertAmountUnitsToSubunits(units, decimals)).toBe(subunits);
  });

  it('agrees with integer arithmetic on random amounts', () => {
    const random = seededRandom(7);
    for (let round = 0; round < 2000; round++) {
      const decimals = Math.floor(random() * 31);
      const length = 1 + Math.floor(random() * 30);
      const digits = Array.from({ length }, () => Math.floor(random() * 10)).join('');
      const subunits = BigInt(digits);
      const units = convertAmountSubunitsToUnits(subunits.toString(), decimals);
      const [whole = '', fraction = ''] = units.split('.');
      const scale = 10n ** BigInt(decimals);
      expect(BigInt(whole) * scale + BigInt(fraction.padEnd(decimals, '0') || 0)).toBe(subunits);
      expect(units).not.toMatch(/\.\d*0$|\.$|e/);
      expect(convertAmountUnitsToSubunits(units, decimals)).toBe(subunits.toString());
    }
  });

  it('takes the decimals from the network', () => {
    expect(formatNetworkAmount('123456789', 'btc')).toBe('1.23456789');
    expect(networkAmountToSmallestUnit('1.5', 'xrp')).toBe('1500000');
  });
});

it.each([
  ['0.000123456', 2, '0.00012'],
  ['0.10203', 2, '0.102'],
  ['0.5', 2, '0.5'],
  ['0.0999', 2, '0.1'],
  ['12', 1, '12'],
])('rounds %s to %i fraction digits that are not zero: %s', (value, count, expected) => {
  expect(roundToNonZeroFractionDigits(new BigNumber(value), count).toFixed()).toBe(expected);
});

it('writes a fraction as a percentage', () => {
  expect(localizePercentage({ valueInFraction: 0.1234, locale: 'en-US' })).toBe('12.3%');
  expect(localizePercentage({ valueInFraction: 0.05, locale: 'de-DE', numDecimals: 2 })).toBe(
    '5,00\u00a0%',
  );
});
