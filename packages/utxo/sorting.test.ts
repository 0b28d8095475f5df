import { hexToBytes } from '@korvel/utils';
import { expect, it } from 'vitest';
import type { ComposeRequest } from './composeTypes';
import { networks } from './networks';
import { createTransaction } from './sorting';

const request = (
  fields: Partial<ComposeRequest<{ txid: string; vout: number; amount: string; path: string }>>,
) => ({
  utxos: [],
  outputs: [],
  feeRate: 1,
  network: networks.bitcoin,
  changeAddress: { address: 'change', path: "m/84'/0'/0'/1/0" },
  dustThreshold: 546,
  ...fields,
});

// BIP-69 (public domain), the first example: the order that the standard prints.
const outputs = [
  { value: 400057456n, script: hexToBytes('76a9144a5fba237213a062f6f57978f796390bdcf8d01588ac') },
  { value: 40000000000n, script: hexToBytes('76a9145be32612930b8323add2212a4ec03c1562084f8488ac') },
];
const inputs = [
  ['0e53ec5dfb2cb8a71fec32dc9a634a35b7e24799295ddd5278217822e0b31f57', 0],
  ['26aa6e6d8b9e49bb0630aac301db6757c02e3619feb4ee0eea81eb1672947024', 1],
  ['28e0fdd185542f2c6ea19030b0796051e7772b6026dd5ddccd7a2f93b73e6fc2', 0],
  ['28e0fdd185542f2c6ea19030b0796051e7772b6026dd5ddccd7a2f93b73e6fc2', 1],
] as const;

it('brings inputs and outputs into the order of BIP-69', () => {
  const sorted = inputs.map(([txid, vout], index) => ({
    txid,
    vout,
    amount: '1',
    path: `${index}`,
  }));
  const shuffled = [2, 0, 3, 1].map((index) => sorted[index]!);
  const result = createTransaction(
    request({
      utxos: shuffled,
      outputs: [{ type: 'payment', address: 'recipient', amount: '40000000000' }],
    }),
    { inputs: [0, 1, 2, 3].map((i) => ({ i })), outputs: [outputs[1]!, outputs[0]!] },
  );
  expect(result.inputs).toEqual(sorted);
  expect(result.outputsPermutation).toEqual([1, 0]);
  expect(result.outputs).toEqual([
    { type: 'change', address: 'change', path: "m/84'/0'/0'/1/0", amount: '400057456' },
    { type: 'payment', address: 'recipient', amount: '40000000000' },
  ]);
});

it.each([
  ['by script bytes', [[2, 1], [1, 9], [1]], [2, 1, 0]],
  ['by script length when one is unknown', [[2, 1], 1, 3], [1, 0, 2]],
] as const)('orders outputs of one value %s', (_, scripts, expected) => {
  const { outputsPermutation } = createTransaction(request({}), {
    inputs: [],
    outputs: scripts.map((script) => ({
      value: 5n,
      script: typeof script === 'number' ? { length: script } : Uint8Array.from(script),
    })),
  });
  expect(outputsPermutation).toEqual(expected);
});

const threeOutputs = request({
  outputs: [
    { type: 'opreturn', dataHex: 'beef' },
    { type: 'send-max', address: 'recipient' },
  ],
});
const selection = {
  inputs: [],
  outputs: [0n, 7n, 3n].map((value) => ({ value, script: { length: 1 } })),
};

it('keeps the order of the form when asked to', () => {
  const result = createTransaction({ ...threeOutputs, sortingStrategy: 'none' }, selection);
  expect(result.outputsPermutation).toEqual([0, 1, 2]);
  expect(result.outputs).toEqual([
    { type: 'opreturn', dataHex: 'beef' },
    { type: 'payment', address: 'recipient', amount: '7' },
    expect.objectContaining({ type: 'change', amount: '3' }),
  ]);
});

it('hides the change anywhere among the recipients, who keep their order', () => {
  const places = new Set<number>();
  for (let round = 0; round < 200; round++) {
    const { outputsPermutation } = createTransaction(
      { ...threeOutputs, sortingStrategy: 'random' },
      selection,
    );
    expect(outputsPermutation.filter((index) => index < 2)).toEqual([0, 1]);
    places.add(outputsPermutation.indexOf(2));
  }
  expect([...places].sort()).toEqual([0, 1, 2]);
});
