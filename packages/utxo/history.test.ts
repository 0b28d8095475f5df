import { bytesToHex } from '@korvel/utils';
import { expect, it } from 'vitest';
import { readMovements } from './history';
import { networks } from './networks';
import { inventHistory } from './testing';
import { reversedBytes, Transaction } from './transactions';

it('tells what a whole history did to an account', () => {
  const { transactions, ownScripts, balance } = inventHistory(500);
  const movements = readMovements(transactions, ownScripts);
  const sum = movements.reduce((total, { received, spent }) => total + received - spent, 0);
  expect(BigInt(sum)).toBe(balance);
  const types = movements.map(({ type }) => type);
  expect(new Set(types)).toEqual(new Set(['recv', 'sent']));
  for (const { type, fee } of movements) expect(fee).toBe(type === 'sent' ? 200 : undefined);
});

it('tells payments to oneself and with others from those to strangers', () => {
  const { transactions, ownScripts } = inventHistory(1);
  const [first] = transactions;
  const [own] = ownScripts;
  const spend = (inputs: string[], scripts: string[]) => {
    const transaction = new Transaction(
      {
        version: 1,
        locktime: 0,
        ins: inputs.map((txid) => ({
          hash: reversedBytes(txid),
          index: 0,
          script: new Uint8Array(300),
          sequence: 0,
          witness: [],
        })),
        outs: scripts.map((script) => ({
          value: 1000n,
          script: Uint8Array.from(Buffer.from(script, 'hex')),
        })),
      },
      networks.bitcoin,
    );
    return { txid: transaction.getId(), hex: bytesToHex(transaction.toBytes()) };
  };
  const read = (inputs: string[], scripts: string[]) =>
    readMovements([first!, spend(inputs, scripts)], ownScripts)[1]!;
  const stranger = '00'.repeat(32);
  expect(read([first!.txid], [own!]).type).toBe('self');
  const joint = { type: 'joint', spent: expect.any(Number), received: 1000, fee: undefined };
  expect(read([first!.txid, stranger], [own!, '6a'])).toMatchObject(joint);
  expect(read([stranger], ['6a']).type).toBe('unknown');
  expect(() => readMovements([{ ...first!, hex: first!.hex.slice(0, 150) }], ownScripts)).toThrow();
});
