// @vitest-environment jsdom
import type { DeviceButtonRequest } from '@velto-common/device';
import type { TransactionReviewOutput } from '@velto-common/wallet-types';
import { expect, it } from 'vitest';
import { markReviewOutputs } from './reviewProgress';

const outputs: TransactionReviewOutput[] = [
  { type: 'destination-tag', value: '4711' },
  { type: 'address', value: 'rPT1' },
  { type: 'amount', value: '7' },
];
const confirm = { code: 'ButtonRequest_ConfirmOutput' } as DeviceButtonRequest;
const sum = { code: 'ButtonRequest_SignTx' } as DeviceButtonRequest;
const pin = { code: 'ButtonRequest_PinEntry' } as DeviceButtonRequest;

it.each<[string, DeviceButtonRequest[], boolean, (string | undefined)[]]>([
  ['nothing before the device asks', [], false, [undefined, undefined, undefined]],
  ['nothing for a PIN', [pin], false, [undefined, undefined, undefined]],
  ['what stands on the display', [pin, confirm], false, ['active', undefined, undefined]],
  ['what is confirmed', [confirm, confirm], false, ['success', 'active', undefined]],
  // Some devices ask about recipient and amount at once.
  ['the rest with the sum', [confirm, confirm, sum], false, ['success', 'success', 'active']],
  ['all that is signed', [confirm, sum], true, ['success', 'success', 'success']],
])('marks %s', (_what, requests, isSigned, states) => {
  expect(markReviewOutputs(outputs, requests, isSigned).map(({ state }) => state)).toEqual(states);
});
