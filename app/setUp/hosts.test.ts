import { expect, it } from 'vitest';
// @ts-expect-error: the package has no types
import { URL as PhoneUrl } from 'whatwg-url-without-unicode';
import { completeUrl } from './hosts';

// The very class that a phone gets.
const Completed = completeUrl(PhoneUrl);

it.each([
  'https://PAY.Example:8443/A?b=C#D',
  'https://ＥＸample。com/',
  'https://\u0430pple.com/',
  'https://exa\u00admple.com/',
  'https://faß.de/x',
  'wss://user:pw@Relay.Example/',
  'http://[::1]:21325/',
  'korvelvelto://Connect/?a=1',
  'wc:AbC@2?relay-protocol=irn',
])('reads %s on a phone as a browser does', (address) => {
  expect(new Completed(address).href).toBe(new URL(address).href);
});

it('takes a base, and refuses what a browser refuses', () => {
  expect(new Completed('/b', 'https://A.example/c').href).toBe('https://a.example/b');
  for (const address of ['https://bank.example\u2100.evil.example', 'no address'])
    expect(() => new Completed(address)).toThrow();
});
