/*
 * Checks how raw fees become those of a form, and when a fee of the user's own counts as too low.
 * Both cases start from one level of 1500000000 wei, which is 1.5 gwei.
 */
import { describe, expect, it } from 'vitest';
import { getConvertedOrDefaultFeeInfo, isCustomFeeBelowLowestLevel } from './formFees';

describe('fees', () => {
  const level = { label: 'normal' as const, blocks: 1, feePerUnit: '1500000000' };
  const feeInfo = { blockTime: 12, minFee: 1, maxFee: 9, minPriorityFee: 0, levels: [level] };

  it('are in gwei for forms, with a level for the own fee', () => {
    const converted = getConvertedOrDefaultFeeInfo({ networkType: 'ethereum', feeInfo });
    expect(converted).toMatchObject({ blockTime: 12, dustLimit: 0, feeLimit: 0 });
    expect(converted.levels).toEqual([
      { ...level, feePerUnit: '1.5' },
      { label: 'custom', blocks: -1, feePerUnit: '0' },
    ]);
    // Without an estimate the defaults have no levels at all, not even the custom one.
    expect(getConvertedOrDefaultFeeInfo({ networkType: 'bitcoin' })).toMatchObject({
      levels: [],
      minFee: 0,
    });
  });

  it('warn below the lowest offered', () => {
    const { levels } = getConvertedOrDefaultFeeInfo({ networkType: 'ethereum', feeInfo });
    const isBelow = (feePerUnit?: string) => isCustomFeeBelowLowestLevel({ feePerUnit }, levels);
    // A fee equal to the lowest is not below it, and an empty or missing one gives no warning. The
    // list also holds the custom level at 0; as 1.4 still counts as below, that level is not taken
    // for the lowest.
    expect(['1.4', '1.5', '', undefined].map(isBelow)).toEqual([true, false, false, false]);
    const capped = [
      { ...level, maxFeePerGas: '2' },
      { ...level, label: 'high' as const },
    ];
    // The 1.9 is below the maximum of 2 that the first level has.
    expect(isCustomFeeBelowLowestLevel({ feePerUnit: '0', maxFeePerGas: '1.9' }, capped)).toBe(
      true,
    );
    // With no levels there is nothing to be below.
    expect(isCustomFeeBelowLowestLevel({ feePerUnit: '1' }, [])).toBe(false);
  });
});
