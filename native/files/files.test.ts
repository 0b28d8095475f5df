import { expect, it } from 'vitest';
import { toReason } from './saveFile';

it.each([
  ['fileSavingNotSupported', new Error('fileSavingNotSupported')],
  [
    'cancelled',
    Object.assign(new Error('The user has closed it'), { code: 'ERR_PICKER_CANCELLED' }),
  ],
  ['exportFailed', new Error('fileSavingNotSupported here')],
  ['exportFailed', null],
])('says "%s" of %s', (reason, error) => {
  expect(toReason(error)).toBe(reason);
});
