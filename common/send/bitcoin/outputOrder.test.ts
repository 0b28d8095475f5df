import { expect, it } from 'vitest';
import { type ReplacedOutput, restoreOrigOutputsOrder } from './outputOrder';

it('puts the outputs of a replacement where the replaced ones stood', () => {
  const replaced: ReplacedOutput[] = [
    { type: 'payment', address: 'bob' },
    { type: 'opreturn' },
    { type: 'change' },
    { type: 'payment', address: 'bob' },
  ];
  const outputs = [
    { amount: '1', address_n: [0] },
    { amount: '2', address: 'carol' },
    { amount: '3', address: 'bob' },
    { amount: '4', address: 'bob' },
    { amount: '0', script_type: 'PAYTOOPRETURN', op_return_data: 'aa' },
  ];
  const order = restoreOrigOutputsOrder(outputs, replaced, 'old');
  expect(order.map(({ amount, ...output }) => [amount, output])).toMatchObject([
    ['3', { orig_index: 0, orig_hash: 'old' }],
    ['0', { orig_index: 1, orig_hash: 'old' }],
    ['1', { orig_index: 2, orig_hash: 'old' }],
    ['4', { orig_index: 3, orig_hash: 'old' }],
    ['2', {}],
  ]);
  expect(order[4]).not.toHaveProperty('orig_index');
});
