import { describe, expect, it } from 'vitest';
import { applyRequestCompatibility, applyResponseCompatibility } from './call/compatibility';
import { toDecimalNonce } from './flows/evmFlows';
import { readGivenAllowance, readSignedAllowances } from './flows/readAllowance';
import { readMessage } from './flows/readMessage';
import { readTypedData } from './flows/readTypedData';
import type { CallPayload, ConnectPopupCall } from './state/callSource';
import { canonicalizePermissionCoins, groupPermissionsByCoin } from './state/permissions';

const call = (method: string, payload: unknown, npmVersion?: string): ConnectPopupCall => ({
  source: {
    type: 'deeplink',
    origin: 'https://shop.example',
    manifest: { appName: '', npmVersion },
  },
  method,
  payload: payload as CallPayload,
});

describe('callers with an older library', () => {
  const account = {
    path: 'm/84',
    utxo: [],
    addresses: { change: [{ address: 'a', path: 'p', transfers: 0 }] },
  };

  it.each([
    ['getPublicKey', { path: 'm' }, '9.4.0', 'getPublicKey', { path: 'm', _v9_compat: true }],
    ['getPublicKey', { path: 'm' }, '10.0.1', 'getPublicKey', { path: 'm' }],
    ['getPublicKey', { path: 'm' }, 9, 'getPublicKey', { path: 'm' }],
    ['composeTransaction', { outputs: [] }, undefined, 'sendTransaction', { outputs: [] }],
    ['composeTransaction', { account: null }, undefined, 'sendTransaction', { account: null }],
    [
      'composeTransaction',
      { account, path: 'm' },
      undefined,
      'composeTransaction',
      { account, path: 'm' },
    ],
    [
      'composeTransaction',
      { coin: 'btc', account },
      undefined,
      'composeTransaction',
      { coin: 'btc', path: 'm/84', utxo: [], changeAddress: account.addresses.change[0] },
    ],
    [
      'composeTransaction',
      { account: { addresses: { change: ['a'] } } },
      undefined,
      'composeTransaction',
      { account: { addresses: { change: ['a'] } } },
    ],
    [
      'composeTransaction',
      { account: { addresses: { change: [{}] } } },
      undefined,
      'composeTransaction',
      { account: { addresses: { change: [{}] } } },
    ],
  ])('%s with %j of version %s runs %s', (method, payload, version, expected, params) => {
    const adapted = applyRequestCompatibility(call(method, payload, version as string));
    expect(adapted).toMatchObject({ method: expected });
    expect(adapted.payload).toEqual(params);
  });

  it('find the key of a Cardano account where it once was', () => {
    const answer = { success: true, payload: [{ xpub: 'x', publicKey: 'old' }] } as const;
    const asked = call('cardanoGetPublicKey', {}, '9.1.0');
    expect(applyResponseCompatibility(asked, answer)).toEqual({
      success: true,
      payload: [{ xpub: 'x', publicKey: 'x' }],
    });
    expect(applyResponseCompatibility(call('cardanoGetPublicKey', {}), answer)).toBe(answer);
  });
});

it('keeps each permission once, and none that a wider one covers', () => {
  const permissions = [
    { permission: 'sign', coin: 'ETH' },
    { permission: 'read_address', coin: 'btc' },
    { permission: 'sign', coin: 'eth' },
    { permission: 'read_address' },
  ] as const;
  expect(canonicalizePermissionCoins(permissions)).toEqual([
    { permission: 'read_address' },
    { permission: 'sign', coin: 'eth' },
  ]);
  expect(groupPermissionsByCoin(permissions).map(({ coin }) => coin)).toEqual([undefined, 'eth']);
});

const LOGIN = 'Log in to the shop';

it.each([
  ['signMessage', { message: 'Hello' }, 'Hello'],
  ['ethereumSignMessage', { message: '0x48656c6c6f', hex: true }, 'Hello'],
  ['cardanoSignMessage', { payload: '48656c6c6f' }, 'Hello'],
  // Turned round by a sign that nobody sees, "Pay 10" would read as something else.
  ['signMessage', { message: '50617920e280ae3031', hex: true }, '50617920e280ae3031'],
  ['signMessage', { message: 'ff00', hex: true }, 'ff00'],
  ['nostrSignEvent', { event: { kind: 1 } }, '{\n  "event": {\n    "kind": 1\n  }\n}'],
  // Words that aren't signed stand for nothing.
  ['cardanoSignMessage', { payload: '48656c6c6f', message: LOGIN }, 'Hello'],
  ['rippleSignTransaction', { message: LOGIN }, `{\n  "message": "${LOGIN}"\n}`],
])('reads what %s signs of %j', (method, payload, text) => {
  expect(readMessage(method, payload)).toBe(text);
});

it.each([
  ['0x1a', '26'],
  ['26', '38'],
  ['0x', '0'],
  [undefined, ''],
])('reads the number %s of a payment', (nonce, expected) => {
  expect(toDecimalNonce(nonce)).toBe(expected);
});

const word = (hex: string) => hex.padStart(64, '0');
const THIEF = 'de'.repeat(20);

it.each([
  [`0x095ea7b3${word(THIEF)}${'f'.repeat(64)}`, { spender: `0x${THIEF}` }],
  [`095EA7B3${word(THIEF)}${word('ff')}00`, { spender: `0x${THIEF}`, limit: '255' }],
  [`0xa22cb465${word(THIEF)}${word('1')}`, { spender: `0x${THIEF}` }],
  // Taken back, and another call.
  [`0x095ea7b3${word(THIEF)}${word('0')}`, undefined],
  [`0xa9059cbb${word(THIEF)}${word('ff')}`, undefined],
])('reads who may take tokens after %s', (data, allowance) => {
  expect(readGivenAllowance(data)).toEqual(allowance);
});

const [USDT, DAI] = ['0xdAC17F958D2ee523a2206206994597C13D831ec7', '0x6B17'];
const permit = (primaryType: string, message: object) => ({
  primaryType,
  domain: { verifyingContract: USDT },
  message: { spender: THIEF, ...message },
});

it.each([
  [permit('Permit', { value: '0x0f' }), [{ contract: USDT, limit: '15' }]],
  [permit('Permit', { value: 0 }), []],
  [permit('Permit', { allowed: true }), [{ contract: USDT }]],
  [
    permit('PermitSingle', { details: { token: DAI, amount: '7' } }),
    [{ contract: DAI, limit: '7' }],
  ],
  [
    permit('PermitBatchTransferFrom', {
      permitted: [
        { token: DAI, amount: (2n ** 160n - 1n).toString() },
        { token: USDT, amount: 'all' },
      ],
    }),
    [{ contract: DAI }, { contract: USDT }],
  ],
  [permit('Order', { value: '5' }), []],
  [{ primaryType: 'Permit' }, []],
])('reads who may take tokens by the signature of %j', (data, allowances) => {
  const expected = allowances.map((one) => ({ limit: undefined, spender: THIEF, ...one }));
  expect(readSignedAllowances(data)).toEqual(expected);
});

it('reads of typed data what their types name, and nothing else', () => {
  const text = readTypedData({
    types: {
      EIP712Domain: [{ name: 'chainId', type: 'uint256' }],
      Order: [
        { name: 'items', type: 'Item[]' },
        { name: 'to', type: 'address' },
        { name: 'memo', type: 'string' },
      ],
      Item: [
        { name: 'amount', type: 'uint256' },
        { name: 'inner', type: 'Item' },
      ],
      // Devices sign such values as what they are, whatever else is called so.
      address: [],
      uint256: [{ name: 'nothing', type: 'string' }],
    },
    primaryType: 'Order',
    domain: { chainId: 137 },
    message: {
      to: '0xabc',
      items: [{ amount: '5', inner: { amount: '6' } }],
      note: 'a harmless login',
      memo: 'Hi\n  to: 0xfriend',
    },
  });
  expect(text.replaceAll(/\s+/g, ' ')).toBe(
    'Order items: 1: amount: 5 inner: amount: 6 inner: undefined to: 0xabc memo: Hi↵ to: 0xfriend EIP712Domain chainId: 137',
  );
  // A value can't pass for another field.
  expect(text.match(/^\s*to:/gm)).toHaveLength(1);
});
