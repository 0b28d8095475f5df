import { getNetwork } from '@velto-common/wallet-config';
import type { ComposeOutput } from '@velto-common/wallet-types';
import { createAccount, createForm } from '@velto-common/wallet-utils/testing';
import { describe, expect, it } from 'vitest';
import { getBitcoinComposeOutputs, getExternalComposeOutput } from './composeOutputs';

describe('what a form gives to a composer', () => {
  const paid = { address: 'a', amount: '0.5' };
  it.each<[string, Parameters<typeof createForm>, ComposeOutput[]]>([
    ['a payment', [[paid]], [{ type: 'payment', address: 'a', amount: '50000000' }]],
    ['an amount alone', [[{ amount: '1' }]], [{ type: 'payment-noaddress', amount: '100000000' }]],
    [
      'everything',
      [[paid, { address: 'b' }], { setMaxOutputId: 1 }],
      [
        { type: 'payment', address: 'a', amount: '50000000' },
        { type: 'send-max', address: 'b' },
      ],
    ],
    [
      'a second output that is not complete',
      [[paid, { address: 'b' }]],
      [{ type: 'payment-noaddress', address: 'a', amount: '50000000' }],
    ],
    ['a contract call', [[paid], { transactionData: '00' }], []],
  ])('turns %s into outputs', (_, form, outputs) => {
    expect(getBitcoinComposeOutputs(createForm(...form), 'btc', false)).toEqual(outputs);
  });
  it('takes satoshis as they are', () => {
    const [output] = getBitcoinComposeOutputs(createForm([{ amount: '7' }]), 'btc', true);
    expect(output).toMatchObject({ amount: '7' });
  });

  it('pays the address behind a name, in the units of the token', () => {
    const token = { standard: 'ERC20', contract: '0xAb', decimals: 6 };
    const account = createAccount('eth', { tokens: [token] });
    const output = { address: 'me.eth', resolvedAddress: '0x1', amount: '1.5', token: '0xaB' };
    const compose = (overrides = {}) =>
      getExternalComposeOutput(createForm([output], overrides), account, getNetwork('eth'));
    expect(compose()).toEqual({
      output: { type: 'payment', address: '0x1', amount: '1500000' },
      tokenInfo: token,
      decimals: 6,
    });
    expect(compose({ setMaxOutputId: 0 })?.output.type).toBe('send-max');
    const withoutToken = createAccount('eth', { tokens: [] });
    expect(
      getExternalComposeOutput(createForm([output]), withoutToken, getNetwork('eth')),
    ).toBeUndefined();
    expect(getExternalComposeOutput(createForm([{}]), account, getNetwork('eth'))).toBeUndefined();
  });
});
