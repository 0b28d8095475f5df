import { expect, it } from 'vitest';
import { getPollIntervalMs } from './pollInterval';

it('asks twice a block, but not more often than every two seconds', () => {
  expect([12, 1, undefined].map(getPollIntervalMs)).toEqual([6000, 2000, 3000]);
});
