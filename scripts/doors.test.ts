import { expect, it } from 'vitest';
import { listOffered, listTaken } from './doors.mjs';

it('reads what a door offers', () => {
  const door = `// Amounts
export { parseAmount, type Amount as BigAmount } from './amounts';
export type { Rate } from './rates';
import { hidden } from './hidden';`;
  expect(listOffered(door)).toEqual(['parseAmount', 'BigAmount', 'Rate']);
});

it.each([
  ["import { send as pay, type Fee } from '@velto-common/send';", ['send', 'Fee']],
  ["export { send } from '@velto-common/send';", ['send']],
  ["const { send } = await import('@velto-common/send');", ['send']],
  ["import * as sending from '@velto-common/send';\nsending.cancel();", ['cancel']],
  ["import { load } from '@velto-common/send/loader';\n(await load()).later();", ['later']],
  ["import { send } from '@velto-common/send/testing';", []],
  ["import { send } from './send';", []],
])('finds what is taken by %s', (text, names) => {
  const taken = listTaken('native/module-home', text);
  for (const name of names) expect(taken).toContain(`common/send ${name}`);
  if (!names.length) expect(taken.size).toBe(0);
  expect(listTaken('common/send', text).size).toBe(0);
});
