// @vitest-environment jsdom
import type { KorvelDevice } from '@velto-common/wallet-types';
import { expect, it } from 'vitest';
import { judgeFlowDevice } from './flowDevice';

const read = { connected: true, features: {} };
const first = { id: 'A', path: '1' };
const unnamed = { id: null, path: '1' };

it.each([
  ['the same connection', first, { ...read, ...first }, 'here'],
  ['the same device, plugged in again', first, { ...read, id: 'A', path: '2' }, 'here'],
  ['a device that has told its name by now', unnamed, { ...read, id: 'A', path: '1' }, 'here'],
  ['the first device of all', undefined, { ...read, id: 'B', path: '2' }, 'here'],
  ['nothing', first, undefined, 'away'],
  ['a wallet without its device', first, { ...read, id: 'B', path: '', connected: false }, 'away'],
  ['a device that is still locked', first, { connected: true, path: '2' }, 'away'],
  ['another device', first, { ...read, id: 'B', path: '2' }, 'replaced'],
  ['a wiped device, which is a new one', first, { ...read, id: 'B', path: '1' }, 'replaced'],
  ['one that tells no name, after another', first, { ...read, id: null, path: '2' }, 'replaced'],
  ['one of two without a name', unnamed, { ...read, id: null, path: '2' }, 'replaced'],
])('takes %s for what it is', (_, begunWith, device, status) => {
  expect(
    judgeFlowDevice(
      begunWith as Parameters<typeof judgeFlowDevice>[0],
      device as KorvelDevice | undefined,
    ),
  ).toBe(status);
});
