import { expect, it } from 'vitest';
import { computeBandwidthFeeLevel } from './tronBandwidth';

it('charges bandwidth that no allowance covers whole', () => {
  const fee = (availableStakedBandwidth: number, availableFreeBandwidth: number) =>
    computeBandwidthFeeLevel({ availableStakedBandwidth, availableFreeBandwidth, bytes: 300 })
      .feePerTx;
  expect([fee(0, 300), fee(300, 0), fee(200, 200)]).toEqual(['0', '0', '300000']);
});
