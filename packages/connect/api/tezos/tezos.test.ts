import { bytesToHex } from '@korvel/utils';
import { localForger } from '@taquito/local-forging';
import { getPkhfromPk, verifySignature } from '@taquito/utils';
import { expect, it } from 'vitest';
import { payloadOf, withDevice } from '../../testing';
import { publicKeyHash2buffer } from './operations';

const path = "m/44'/1729'/0'";
const branch = 'BLGUkzwvguFu8ei8eLW3KgCbdtrMmv1UCqMvUpHHTGq1UPxypHS';
const RECIPIENT = 'tz1KqTpEZ7Yob7QbPE4Hy4Wo8fHG8LhKxZSx';
const CONTRACT = 'KT1PWx2mnDueood7fEmfbBDKx1D9BAnnXitn';

it('reads addresses of every kind', () => {
  const hash = '02298c03ed7d454a101eb7022bc95f7e5f41ac78';
  const read = (address: string) => {
    const buffer = publicKeyHash2buffer(address);
    return [buffer.originated, bytesToHex(buffer.hash)];
  };
  expect(read(RECIPIENT)).toEqual([0, `00${hash}`]);
  expect(read('tz2TSvNTh2epDMhZHrw73nV9piBX7kLZ9K9m')[1]).toMatch(/^01/);
  expect(read(CONTRACT)).toEqual([1, expect.stringMatching(/^.{40}00$/)]);
  expect(() => read('tz4HVR6aty9KwsQFHh81C1G7gBdhxT8kuytm')).toThrow(
    'Wrong Tezos publicKeyHash address',
  );
});

it('has the device sign what the network reads alike', () =>
  withDevice({}, async ({ connect, device }) => {
    const { publicKey } = payloadOf(await connect.tezosGetPublicKey({ path })) as {
      publicKey: string;
    };
    const { address: source } = payloadOf(await connect.tezosGetAddress({ path })) as {
      address: string;
    };
    expect(getPkhfromPk(publicKey)).toBe(source);
    const costs = { source, fee: '1300', counter: '200', gas_limit: '1040', storage_limit: '300' };
    const sign = async (operation: object) => {
      const signed = payloadOf(await connect.tezosSignTransaction({ path, branch, operation }));
      const contents = signed.sig_op_contents.slice(0, -128);
      expect(verifySignature(contents, publicKey, signed.signature, new Uint8Array([3]))).toBe(
        true,
      );
      expect(signed.operation_hash).toMatch(/^o/);
      return localForger.parse(contents);
    };

    const payment = { ...costs, amount: '2500000', destination: RECIPIENT };
    expect(await sign({ transaction: payment })).toEqual({
      branch,
      contents: [{ kind: 'transaction', ...payment }],
    });
    expect(device.shown.at(-2)?.lines).toEqual([
      { label: 'Recipient', text: RECIPIENT },
      { label: 'Amount', text: '2.5 XTZ' },
    ]);
    const reveal = { ...costs, public_key: publicKey };
    expect((await sign({ reveal, transaction: payment })).contents).toHaveLength(2);
    const call = { ...costs, amount: '0', destination: CONTRACT };
    expect((await sign({ transaction: call })).contents).toMatchObject([{ destination: CONTRACT }]);
    expect((await sign({ delegation: { ...costs, delegate: RECIPIENT } })).contents).toEqual([
      { kind: 'delegation', ...costs, delegate: RECIPIENT },
    ]);
    expect(await connect.tezosSignTransaction({ path, branch, operation: {} })).toMatchObject({
      success: false,
      error: { message: 'Invalid operation' },
    });
  }));
