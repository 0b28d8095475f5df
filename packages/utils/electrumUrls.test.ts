import { expect, it } from 'vitest';
import { parseElectrumUrl } from '.';

it.each([
  ['electrum.example:50002:s', { host: 'electrum.example', port: 50002, protocol: 's' }],
  ['electrum://127.0.0.1:50001:T ', { host: '127.0.0.1', port: 50001, protocol: 't' }],
  ['[::1]:50001:t', { host: '::1', port: 50001, protocol: 't' }],
  ['electrum.example:50002', undefined],
  ['electrum.example:0:s', undefined],
  ['electrum.example:99999:s', undefined],
  ['https://electrum.example', undefined],
  ['', undefined],
])('reads "%s"', (text, expected) => {
  expect(parseElectrumUrl(text)).toEqual(expected);
});
