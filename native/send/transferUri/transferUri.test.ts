import { expect, it } from 'vitest';
import { isAmountPresent, parseTransferUri } from '.';

const SCHEMES = ['bitcoin', 'ethereum', 'ripple', 'solana'];
const parse = (text: string) => parseTransferUri(text, (scheme) => SCHEMES.includes(scheme));

// The first two are from the examples of ERC-681; the bitcoin ones below from those of BIP-321.
const TOKEN = '0x89205a3a3b2a69de6dbf7f01ed13b2108b2c43e7';
const TO = '0x8e23ee67d1332ad560396262c48ffbb01f93d052';

it.each<[string, object]>([
  [`ethereum:${TO}`, { address: TO, scheme: 'ethereum' }],
  [`ethereum://${TO}@1`, { address: TO, networkSymbol: 'eth', scheme: 'eth' }],
  [
    `ethereum:${TOKEN}/transfer?address=${TO}&uint256=1`,
    { token: TOKEN, address: TO, tokenAmount: '1' },
  ],
  [
    `ethereum:${TOKEN}@137/transfer/?address=${TO}`,
    { token: TOKEN, address: TO, networkSymbol: 'pol' },
  ],
])('reads the transfer %s', (text, expected) => {
  const result = parse(text);
  expect(result).toMatchObject({ success: true, payload: { format: 'erc681', ...expected } });
});

// Whatever we can't follow to the letter ends as a recipient that no form takes.
it.each([
  [`ethereum:${TO}@137?value=1`, `${TO}@137`],
  [`ethereum:${TO}@99999999`, `${TO}@99999999`],
  [`ethereum:${TOKEN}/transfer?address=${TO}&uint256=1e18`, `${TOKEN}/transfer`],
  [`ethereum:${TOKEN}/transfer?address=me.eth&uint256=1`, `${TOKEN}/transfer`],
  [`ethereum:${TOKEN}/approve?address=${TO}&uint256=1`, `${TOKEN}/approve`],
  [`ethereum:pay-${TO}`, `pay-${TO}`],
  [`ethereum:${TO}0`, `${TO}0`],
])('leaves %s without a usable recipient', (text, address) => {
  expect(parse(text)).toMatchObject({ success: true, payload: { format: 'bip321', address } });
});

const ADDRESS = '175tWpb8K1S7NmH4Zx6rewF9WQrcZv245W';
it.each<[string, object]>([
  [`bitcoin:${ADDRESS}`, { address: ADDRESS }],
  [
    `bitcoin:${ADDRESS}?amount=20.3&label=Luke-Jr`,
    { address: ADDRESS, amount: '20.3', label: 'Luke-Jr' },
  ],
  [`bitcoin:${ADDRESS}?label=a+b%20c&later=1`, { label: 'a+b c' }],
  [
    'BITCOIN:BC1QUFGY354J3KMVUCH987XE4S40836X3H0LG8F5NQ?AMOUNT=1',
    { address: 'BC1QUFGY354J3KMVUCH987XE4S40836X3H0LG8F5NQ', amount: '1', scheme: 'bitcoin' },
  ],
  [
    'bitcoin:?bc=bc1qufgy354j3kmvuch987xe4s40836x3h0lg8f5nq',
    { address: 'bc1qufgy354j3kmvuch987xe4s40836x3h0lg8f5nq' },
  ],
  [`ethereum:${TO}?value=2.014e18`, { address: TO, amount: undefined }],
  // Each family's wallets write links of their own: five tokens are not five coins.
  [`solana:${ADDRESS}?amount=5&spl-token=EPjF`, { amount: '5', token: 'EPjF' }],
  [`ripple:${ADDRESS}?amount=5&dt=4711`, { amount: '5', tag: '4711' }],
])('reads the request %s', (text, expected) => {
  expect(parse(text)).toMatchObject({ success: true, payload: { format: 'bip321', ...expected } });
});

it.each([
  [ADDRESS, 'INVALID_URI'],
  ['Doge:DH5yaieqoZN36fDVciNyRueRGvGLR3mr7L', 'UNKNOWN_SCHEME'],
  [`bitcoin:${ADDRESS}?req-somethingyoudontunderstand=50`, 'UNKNOWN_REQUIRED_PARAMETER'],
  [`bitcoin:${ADDRESS}?amount=42&amount=10`, 'REPEATED_PARAMETER'],
  [`bitcoin:${ADDRESS}?label=Luke-Jr&label=Matt`, 'REPEATED_PARAMETER'],
  [`bitcoin:${ADDRESS}?amount=1e8`, 'INVALID_AMOUNT'],
  [`bitcoin:${ADDRESS}?amount=-1`, 'INVALID_AMOUNT'],
  [`bitcoin:${ADDRESS}?label=%`, 'MALFORMED_URI'],
  ['bitcoin:?lno=lno1bogusoffer', 'MISSING_ADDRESS'],
  ['bitcoin:?bc=tb1qghfhmd4zh7ncpmxl3qzhmq566jk8ckq4gafnmq', 'MISSING_ADDRESS'],
])('refuses %s as %s', (text, type) => {
  expect(parse(text)).toMatchObject({ success: false, error: { type } });
});

it('tells whether an amount came along', () => {
  const has = (text: string) => {
    const result = parse(text);
    return result.success && isAmountPresent(result.payload);
  };
  expect([`ethereum:${TO}`, `bitcoin:${ADDRESS}`, `bitcoin:${ADDRESS}?amount=1`].map(has)).toEqual([
    false,
    false,
    true,
  ]);
});
