import { expect, it } from 'vitest';
import { parseTransactionDateKey } from './groupKeys';

it('reads the day of a group as it is called here', () => {
  const day = parseTransactionDateKey('2024-05-01');
  expect([day.getFullYear(), day.getMonth(), day.getDate()]).toEqual([2024, 4, 1]);
});
