// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { getBestPromotedRate, getYieldRateLabelType } from './rateLabels';

it('names a rate by its kind only where all of its parts are of that kind', () => {
  const name = (rateType: string, ...components: [rate: number, rateType: string][]) =>
    getYieldRateLabelType({
      rateType,
      components: components.map(([rate, kind]) => ({ rate, rateType: kind })),
    });
  expect([
    name('APY', [0.03, 'APY'], [0.01, 'APY']),
    name('APY', [0.03, 'APY'], [0.01, 'APR']),
    name('APY', [0.03, 'APR'], [0, 'APY']),
    name('APR'),
    name('fixed', [0.03, 'fixed']),
  ]).toEqual(['apy', 'rate', 'apr', 'apr', 'rate']);
});

it('promotes the better of a vault and staking, and nothing that is unknown', () => {
  expect(getBestPromotedRate(4.5, 3)).toEqual({ apy: 4.5, isVaultRate: true });
  expect(getBestPromotedRate(2, 3)).toEqual({ apy: 3, isVaultRate: false });
  expect(getBestPromotedRate(undefined, 3)).toEqual({ apy: 3, isVaultRate: false });
  expect(getBestPromotedRate(null, null)).toBeNull();
});
