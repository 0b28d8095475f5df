/*
 * Runs the simulated device through whole signing sessions and checks the results with other
 * implementations. `sign` plays the host: it starts a session, answers each request from the
 * test's data and collects the serialized bytes until the device finishes or fails. The tests then
 * parse those bytes, compute the digest apart from the device and verify the signature against a
 * key derived here. One test skips the session and compares a digest with a published vector. The
 * wallet here and the device must hold the same keys, or no signature would verify.
 */
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { networks, Transaction as ReadTransaction } from '@korvel/utxo';
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import * as bitcoinjs from 'bitcoinjs-lib';
import { describe, expect, it } from 'vitest';
import { createDevice } from '../..';
import { parsePath } from '../../keys/path';
import { createWallet } from '../../keys/wallet';
import { TEST_MNEMONIC } from '../../state';
import { plugIntoHost } from '../../testing';
import { hash160, keyHashAddress, taprootOutputKey } from '../addresses';
import { COINS } from '../coins';
import { payToKeyHash, scriptOfAddress, scriptOfKey } from './scripts';
import { digestOf, type Transaction, zcashDigest } from './transaction';

type Fields = Record<string, unknown>;
type TxRequest = {
  request_type: string;
  details: { request_index: number; tx_hash: string };
  serialized?: { serialized_tx?: string };
};
/**
 * `previous` holds raw transactions in hex, which `sign` looks up by id when the device asks about
 * a coin's origin.
 */
type Request = { inputs: Fields[]; outputs: Fields[]; options?: Fields; previous?: string[] };

const wallet = createWallet(TEST_MNEMONIC, '');
/**
 * The digests are already hashed, and signatures in scripts and witnesses are in DER form.
 */
const DER = { prehash: false, format: 'der' } as const;
const FOREIGN = '1BpEi6DfDAUFd7GtittLSdBeYJvcoaVggu';

/** Makes a transaction that pays to the device, from nowhere. */
function payTo(script: Uint8Array, amount: number) {
  // An output of 0 comes first, so the coin for the device sits at index 1. Inputs that spend it
  // therefore need `prev_index: 1`, and a mix-up of indexes would not go unnoticed.
  const tx = new bitcoinjs.Transaction();
  tx.version = 2;
  tx.addInput(Buffer.alloc(32, 7), 3, 0xfffffffe, Buffer.from('51', 'hex'));
  tx.addOutput(Buffer.from('6a00', 'hex'), 0);
  tx.addOutput(Buffer.from(script), amount);
  return tx;
}

/** Serves the device's questions from a request, as the library does. */
async function sign(
  { inputs, outputs, options, previous = [] }: Request,
  simulated = createDevice(),
) {
  const host = plugIntoHost(simulated);
  // The ids are in the readable order, the same in which the device names a transaction in
  // `tx_hash`.
  const known = new Map(
    previous.map((hex) => {
      const tx = bitcoinjs.Transaction.fromHex(hex);
      return [tx.getId(), tx];
    }),
  );
  let serialized = '';
  // `options` is spread last so that a test can override the defaults, as the Zcash test does with
  // version 5.
  let answer = await host.call('SignTx', {
    inputs_count: inputs.length,
    outputs_count: outputs.length,
    version: 2,
    ...options,
  });
  for (;;) {
    // Any other answer ends the session. The bytes collected so far are returned too, so that a
    // test can prove that none came out before a refusal.
    if (answer.type !== 'TxRequest')
      return { failure: answer.message, device: simulated, serialized };
    const { request_type, details, serialized: piece } = answer.message as TxRequest;
    // Bytes are added before the check for the end, because the last answer can carry a piece as
    // well.
    serialized += piece?.serialized_tx ?? '';
    if (request_type === 'TXFINISHED') return { serialized, device: simulated };
    const { request_index: index, tx_hash } = details;
    // This is undefined when the request names no `tx_hash`. Only the branches for an earlier
    // transaction read it.
    const tx = known.get(tx_hash)!;
    const ack = () => {
      if (request_type === 'TXMETA')
        return {
          prev_tx: {
            version: tx.version,
            lock_time: tx.locktime,
            inputs_count: tx.ins.length,
            outputs_count: tx.outs.length,
          },
        };
      // The same request type serves two purposes: with a `tx_hash` it asks for an input of an
      // earlier transaction, without one for an input of the transaction being signed. This case
      // has to come first, or the next line would answer both.
      if (request_type === 'TXINPUT' && tx_hash) {
        const { hash, index: prev_index, script, sequence } = tx.ins[index]!;
        const prev_hash = bytesToHex(hash.reverse());
        return { prev_input: { prev_hash, prev_index, script_sig: bytesToHex(script), sequence } };
      }
      if (request_type === 'TXINPUT') return { input: inputs[index] };
      // From here on only outputs are left, and again `tx_hash` tells the earlier transaction from
      // the new one.
      if (!tx_hash) return { output: outputs[index] };
      const { value, script } = tx.outs[index]!;
      return { prev_output: { amount: value, script_pubkey: bytesToHex(script) } };
    };
    answer = await host.call('TxAck', ack());
  }
}

/**
 * Each row ties an input type to a path of the matching purpose and to the output type that sends
 * change back to the same kind of script.
 */
const KINDS = [
  ['SPENDADDRESS', "m/44'/0'/0'/0/0", 'PAYTOADDRESS'],
  ['SPENDP2SHWITNESS', "m/49'/0'/0'/0/0", 'PAYTOP2SHWITNESS'],
  ['SPENDWITNESS', "m/84'/0'/0'/0/0", 'PAYTOWITNESS'],
  ['SPENDTAPROOT', "m/86'/0'/0'/0/0", 'PAYTOTAPROOT'],
] as const;

describe.each(KINDS)('%s', (script_type, path, changeType) => {
  const address_n = parsePath(path);
  const { publicKey } = wallet.node(address_n);
  const script = scriptOfKey(script_type, publicKey!);
  const previous = payTo(script, 100_000);
  const input = {
    address_n,
    script_type,
    prev_hash: previous.getId(),
    prev_index: 1,
    amount: 100_000,
  };
  // Replacing the last two levels keeps the account: m/84'/0'/0'/0/0 becomes m/84'/0'/0'/1/5. With
  // the matching script type, `ownOutput` takes it for change.
  const change = { address_n: [...address_n.slice(0, -2), 1, 5], script_type: changeType };
  // The fee is what the outputs leave over: 100,000 - 60,000 - 39,000 = 1,000.
  const request: Request = {
    inputs: [input],
    outputs: [
      { address: FOREIGN, amount: 60_000 },
      { ...change, amount: 39_000 },
    ],
    previous: [previous.toHex()],
  };

  it('signs what it has shown, for an independent judge', async () => {
    const { serialized, device } = await sign(request);
    const tx = bitcoinjs.Transaction.fromHex(serialized);
    expect(tx.outs.map(({ value }) => value)).toEqual([60_000, 39_000]);
    // Only the foreign output leads to questions about an output; its address and amount appear
    // among the lines below, and the change does not.
    expect(device.asked).toEqual(['confirm_output', 'confirm_output', 'confirm_total']);
    const told = device.shown.flatMap(({ lines = [] }) => lines.map(({ text }) => text));
    // The total is the payment with its fee, 60,000 + 1,000 = 61,000 or 0.00061 BTC, and the fee
    // follows by itself.
    expect(told).toEqual([FOREIGN, '0.0006 BTC', '0.00061 BTC', '0.00001 BTC']);

    const [{ witness, script: scriptSig }] = tx.ins as [bitcoinjs.TxInput];
    if (script_type === 'SPENDTAPROOT') {
      // Taproot signs the scripts and amounts of all inputs, so both are passed as lists. Type 0
      // is the default, for which the signature has no type byte to cut off.
      const hash = tx.hashForWitnessV1(0, [Buffer.from(script)], [100_000], 0);
      expect(schnorr.verify(witness[0]!, hash, taprootOutputKey(publicKey!))).toBe(true);
      return;
    }
    // This one script serves both remaining ways of hashing: it is the script that a legacy input
    // spends, and the script code that BIP-143 uses for a key hash, nested or not.
    const keyHash = Buffer.from(payToKeyHash(bitcoinjs.crypto.hash160(Buffer.from(publicKey!))));
    const isPlain = script_type === 'SPENDADDRESS';
    // Signature and key are two pushes in the script of a legacy input, but two witness items in a
    // segwit input.
    const [signature, key] = isPlain
      ? (bitcoinjs.script.decompile(scriptSig) as [Buffer, Buffer])
      : (witness as [Buffer, Buffer]);
    // Type 1 signs everything. The amount of 100,000 enters only the segwit hash; a legacy hash
    // does not cover it.
    const hash = isPlain
      ? tx.hashForSignature(0, keyHash, 1)
      : tx.hashForWitnessV0(0, keyHash, 100_000, 1);
    // The last byte is the signature type, which has to go before the DER form is read.
    expect(secp256k1.verify(signature.subarray(0, -1), hash, key, DER)).toBe(true);
    expect(bytesToHex(key)).toBe(bytesToHex(publicKey!));
  });
});

describe('refuses', () => {
  const address_n = parsePath("m/84'/0'/0'/0/0");
  const script = scriptOfKey('SPENDWITNESS', wallet.node(address_n).publicKey!);
  const previous = payTo(script, 100_000);
  const input = {
    address_n,
    script_type: 'SPENDWITNESS',
    prev_hash: previous.getId(),
    prev_index: 1,
    amount: 100_000,
  };
  const output = { address: FOREIGN, amount: 90_000 };
  // Unchanged, this request is valid and leaves a fee of 10,000. Each refused case alters one
  // field of it, so the failure can be put down to that field.
  const base = { inputs: [input], outputs: [output], previous: [previous.toHex()] };

  // The values sit just past what is valid: the previous transaction has outputs 0 and 1 only,
  // 100,001 is one more than the input holds, and the last address differs from a good one in its
  // final letter.
  it.each<[string, Request, string]>([
    [
      'an amount that the previous transaction denies',
      { ...base, inputs: [{ ...input, amount: 200_000 }] },
      'Failure_DataError',
    ],
    [
      'an output that does not exist',
      { ...base, inputs: [{ ...input, prev_index: 4 }] },
      'Failure_DataError',
    ],
    [
      'more than there is',
      { ...base, outputs: [{ ...output, amount: 100_001 }] },
      'Failure_NotEnoughFunds',
    ],
    [
      'an address of another coin',
      { ...base, outputs: [{ ...output, address: 'ltc1qw508d6qejxtdg4y5r3zarvary0c5xw7kgmn4n9' }] },
      'Failure_DataError',
    ],
    [
      'a wrong checksum',
      { ...base, outputs: [{ ...output, address: `${FOREIGN.slice(0, -1)}v` }] },
      'Failure_DataError',
    ],
  ])('%s', async (_, request, code) => {
    const { failure, serialized } = await sign(request);
    expect(failure?.code).toBe(code);
    // A refusal must come before any part of the transaction has left the device.
    expect(serialized).toBe('');
  });

  it('nothing when somebody tampered with it: the host has to see that', async () => {
    const device = createDevice();
    // The device is told to put 1 in place of the amount of 90,000. It still finishes the session,
    // and the change can be seen only by reading the result.
    device.willSwapOutput({ amount: 1 });
    const { serialized } = await sign(base, device);
    expect(bitcoinjs.Transaction.fromHex(serialized).outs[0]?.value).toBe(1);
  });

  it('shows a change address of another account', async () => {
    // The input is from account 0' and this output goes to account 1'. The chain and index would
    // pass for change, so the account alone makes the difference.
    const path = parsePath("m/84'/0'/1'/1/0");
    const outputs = [{ address_n: path, script_type: 'PAYTOWITNESS', amount: 90_000 }];
    const { device } = await sign({ ...base, outputs });
    expect(device.asked).toContain('confirm_output');
  });
});

it('hashes a segwit input as BIP-143 prints it', () => {
  const tx = bitcoinjs.Transaction.fromHex(
    '0100000001db6b1b20aa0fd7b23880be2ecbd4a98130974cf4748fb66092ac4d3ceb1a54770100000000feffffff02b8b4eb0b000000001976a914a457b684d7f0d539a46a45bbc043f35b59d0d96388ac0008af2f000000001976a914fd270b1ee6abcaea97fea7ad0402e8bd8ad6d77c88ac92040000',
  );
  // The ids are taken as the parser holds them, already in the order that is hashed. `script` can
  // stay empty because the segwit digest reads the script code instead. One amount is given to all
  // inputs, but only that of input 0 is hashed here.
  const own: Transaction = {
    version: tx.version,
    lockTime: tx.locktime,
    inputs: tx.ins.map(({ hash, index, sequence }) => ({
      previousHash: hash,
      previousIndex: index,
      sequence,
      amount: 1_000_000_000n,
      script: new Uint8Array(),
    })),
    outputs: tx.outs.map(({ value, script }) => ({ amount: BigInt(value), script })),
  };
  // The script code goes in without its length byte, since `segwitDigest` writes the length
  // itself.
  const code = hexToBytes('76a91479091972186c449eb1ded22b78e40d009bdf008988ac');
  expect(bytesToHex(digestOf(own, 0, 'segwit', code))).toBe(
    '64f3b0f4dd2bb3aa1ce8566d220cc74dda9df97d8490cc81d89d735c92e59fb6',
  );
});

it('signs Bitcoin Cash with its own mark', async () => {
  const path = parsePath("m/44'/145'/0'/0/0");
  const publicKey = wallet.node(path).publicKey!;
  const script = payToKeyHash(hash160(publicKey));
  const previous = payTo(script, 100_000);
  const address = 'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a';
  // No `script_type` is given, so the input counts as SPENDADDRESS and its signature ends up in
  // the script, not in a witness.
  const { serialized } = await sign({
    inputs: [{ address_n: path, prev_hash: previous.getId(), prev_index: 1, amount: 100_000 }],
    outputs: [{ address, amount: 90_000 }],
    options: { coin_name: 'Bitcoin Cash' },
    previous: [previous.toHex()],
  });
  const tx = bitcoinjs.Transaction.fromHex(serialized);
  const [signature] = bitcoinjs.script.decompile(tx.ins[0]!.script) as [Buffer];
  // Bitcoin Cash hashes a plain input in the way of BIP-143, with the type 0x01 | 0x40 = 0x41. The
  // same byte must close the signature.
  const hash = tx.hashForWitnessV0(0, Buffer.from(script), 100_000, 0x41);
  expect(signature.at(-1)).toBe(0x41);
  expect(secp256k1.verify(signature.subarray(0, -1), hash, publicKey, DER)).toBe(true);
});

it('signs Zcash of version 5', async () => {
  const path = parsePath("m/44'/133'/0'/0/0");
  const publicKey = wallet.node(path).publicKey!;
  const zcash = COINS.find(({ shortcut }) => shortcut === 'ZEC')!;
  const address = keyHashAddress(zcash, new Uint8Array(20).fill(9));
  // All bytes are equal, so this id reads the same in both directions and needs no turning round
  // in the record below.
  const prev_hash = '11'.repeat(32);
  const [versionGroupId, branchId] = [0x26a7270a, 0xc2d6d0b4];
  // No previous transaction is supplied, so the session works only if the device asks for none.
  // The digest for this version covers the amounts of the inputs.
  const { serialized } = await sign({
    inputs: [{ address_n: path, prev_hash, prev_index: 0, amount: 50_000 }],
    outputs: [{ address, amount: 40_000 }],
    options: {
      version: 5,
      version_group_id: versionGroupId,
      branch_id: branchId,
      coin_name: 'Zcash',
    },
  });
  // The expected record is built by hand. Lock time and expiry are 0 because the request leaves
  // them out, and the sequence is the default that `ownInput` fills in.
  const own: Transaction = {
    version: 5,
    lockTime: 0,
    zcash: { versionGroupId, branchId, expiry: 0 },
    inputs: [
      {
        previousHash: hexToBytes(prev_hash),
        previousIndex: 0,
        sequence: 0xffffffff,
        amount: 50_000n,
        script: scriptOfKey('SPENDADDRESS', publicKey),
      },
    ],
    outputs: [{ amount: 40_000n, script: scriptOfAddress(zcash, address) }],
  };
  // The app's own reader of such transactions gives the same id.
  const read = ReadTransaction.fromHex(serialized, networks.zcash);
  // Without an index the digest is the transaction's id, turned round here into its readable
  // order.
  expect(read.getId()).toBe(bytesToHex(zcashDigest(own).reverse()));
  const { script } = read.ins[0]!;
  // The first byte is the length of the push, type byte included. Using it as the end cuts that
  // last byte off: a length of 71 gives bytes 1 to 70.
  const signature = script.subarray(1, script[0]!);
  // With an index the same function gives the digest that this input signs, which differs from the
  // id.
  expect(secp256k1.verify(signature, zcashDigest(own, 0), publicKey, DER)).toBe(true);
});
