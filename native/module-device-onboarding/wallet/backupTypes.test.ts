import { expect, it } from 'vitest';
import { getBackupType } from './backupTypes';

it.each([
  ['24-words', ['shamir-single', '12-words', '24-words'], '24-words'],
  ['shamir-single', ['12-words', '24-words'], '12-words'], // chosen for a newer device
  [undefined, ['shamir-single', '12-words'], 'shamir-single'],
] as const)('after %s asks a device that knows %j for %s', (chosen, offered, type) => {
  expect(getBackupType(chosen, offered)).toBe(type);
});
