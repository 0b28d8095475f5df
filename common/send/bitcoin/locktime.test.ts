import { expect, it } from 'vitest';
import { datetimeToLocktime } from './locktime';

it.each([
  ['1985-11-05 00:53:20', 500000000],
  ['1985-11-05T00:53:19', undefined],
  ['2106-02-07 06:28:15', 4294967295],
  ['2106-02-07 06:28:16', undefined],
  ['2025-02-30 12:00', undefined],
  ['tomorrow', undefined],
  [undefined, undefined],
])('locks until %s: %s', (text, locktime) => {
  expect(datetimeToLocktime(text)).toBe(locktime);
});
