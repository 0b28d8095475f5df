// What libraries of others say about the same bytes.
import {
  Address,
  BigNum,
  Transaction as CardanoTransaction,
  FixedTransaction,
  TransactionBody,
  TransactionHash,
  TransactionInput,
  TransactionInputs,
  TransactionOutput,
  TransactionOutputs,
  TransactionWitnessSet,
  Value,
} from '@emurgo/cardano-serialization-lib-nodejs';
import { createLegacyTx } from '@ethereumjs/tx';
import { encodeBroadcastTransaction } from '@korvel/tron';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { base58 } from '@scure/base';
import { Account, Asset, Keypair, Operation, TransactionBuilder } from '@stellar/stellar-sdk/base';
import { Transaction as BitcoinTransaction } from 'bitcoinjs-lib';
import { utils as tronUtils } from 'tronweb';
import { expect, it } from 'vitest';
import { hashes, Wallet } from 'xrpl';
import { asCoinSymbol } from '../../data/coinInfo';
import { readSignedTransaction } from './readSignedTransaction';

/** Epochs of 432,000 seconds, the first of which began with this slot on 29 July 2020 at 21:44:51. */
const TTL = 4_492_800 + 92 * 432_000;
const EXPIRATION = 1_798_812_345_678;
const MAX_TIME = 1_798_812_345;

function makeBitcoin() {
  const transaction = new BitcoinTransaction();
  transaction.addInput(Buffer.alloc(32, 7), 1);
  transaction.setWitness(0, [Buffer.alloc(64, 1)]);
  transaction.addOutput(Buffer.from(`0014${'ab'.repeat(20)}`, 'hex'), 5000);
  return { hex: transaction.toHex(), txid: transaction.getId() };
}

function makeEthereum() {
  const transaction = createLegacyTx({ nonce: 7, gasLimit: 21_000, gasPrice: 9, value: 5 });
  const signed = transaction.sign(new Uint8Array(32).fill(3));
  return { hex: bytesToHex(signed.serialize()), txid: `0x${bytesToHex(signed.hash())}` };
}

function makeTron() {
  const owner_address = '41cd2a3d9f938e13cd947ec05abc7fe734df8dd826';
  const { transaction } = tronUtils;
  const json = {
    raw_data: {
      contract: [
        {
          type: 'TransferContract',
          parameter: {
            type_url: 'type.googleapis.com/protocol.TransferContract',
            value: { owner_address, to_address: owner_address, amount: 7 },
          },
        },
      ],
      ref_block_bytes: '1234',
      ref_block_hash: '0011223344556677',
      expiration: EXPIRATION,
      timestamp: EXPIRATION - 60_000,
    },
  };
  const message = transaction.txJsonToPb(json);
  const raw = transaction.txPbToRawDataHex(message).replace(/^0x/, '');
  const txid = transaction.txPbToTxID(message).replace(/^0x/, '');
  return { hex: encodeBroadcastTransaction(raw, 'ab'.repeat(65)), txid };
}

function makeRipple() {
  const { tx_blob } = Wallet.fromEntropy(new Uint8Array(16)).sign({
    TransactionType: 'Payment',
    Account: Wallet.fromEntropy(new Uint8Array(16)).classicAddress,
    Destination: 'rPT1Sjq2YGrBMTttX4GZHjKu9dyfzbpAYe',
    DestinationTag: 4711,
    Amount: '7',
    Fee: '12',
    Sequence: 5,
    LastLedgerSequence: 91_234_567,
  });
  return { hex: tx_blob, txid: hashes.hashSignedTx(tx_blob) };
}

function makeCardano() {
  const inputs = TransactionInputs.new();
  inputs.add(TransactionInput.new(TransactionHash.from_hex('07'.repeat(32)), 3));
  const outputs = TransactionOutputs.new();
  const address = Address.from_hex(`61${'ab'.repeat(28)}`);
  outputs.add(TransactionOutput.new(address, Value.new(BigNum.from_str('1500000'))));
  const body = TransactionBody.new_tx_body(inputs, outputs, BigNum.from_str('170000'));
  body.set_ttl(BigNum.from_str(`${TTL}`));
  const hex = CardanoTransaction.new(body, TransactionWitnessSet.new()).to_hex();
  return { hex, txid: FixedTransaction.from_hex(hex).transaction_hash().to_hex() };
}

/** One signer, and a message of two accounts without instructions. */
function makeSolana() {
  const signature = Array.from({ length: 64 }, (_, index) => index * 3);
  const message = [1, 0, 1, 2, ...new Uint8Array(64).fill(9), ...new Uint8Array(32).fill(8), 0];
  const hex = bytesToHex(Uint8Array.from([1, ...signature, ...message]));
  return { hex, txid: base58.encode(Uint8Array.from(signature)) };
}

/** The protocol hashes the network's name, the kind of envelope, and the transaction without signatures. */
function makeStellar() {
  const network = 'Public Global Stellar Network ; September 2015';
  const keys = Keypair.fromRawEd25519Seed(Buffer.alloc(32, 5));
  const payment = { destination: keys.publicKey(), asset: Asset.native(), amount: '1' };
  const transaction = new TransactionBuilder(new Account(keys.publicKey(), '5'), {
    fee: '100',
    networkPassphrase: network,
    timebounds: { minTime: 0, maxTime: MAX_TIME },
  })
    .addOperation(Operation.payment(payment))
    .build();
  const envelope = hexToBytes(transaction.toEnvelope().toXdr('hex'));
  transaction.sign(keys);
  const hex = transaction.toEnvelope().toXdr('hex');
  // The kind stands before it, and an empty list of signatures behind.
  const hashed = concatBytes(sha256(utf8ToBytes(network)), envelope.slice(0, -4));
  return { hex, txid: bytesToHex(sha256(hashed)) };
}

it.each([
  ['btc', makeBitcoin, undefined],
  ['eth', makeEthereum, undefined],
  ['trx', makeTron, { time: EXPIRATION }],
  ['xrp', makeRipple, { height: 91_234_567 }],
  ['ada', makeCardano, { time: Date.UTC(2020, 6, 29 + 92 * 5, 21, 44, 51) }],
  ['sol', makeSolana, undefined],
  ['xlm', makeStellar, { time: MAX_TIME * 1000 }],
])('reads id and limit of a payment on %s from its bytes', async (symbol, make, validUntil) => {
  const { hex, txid } = make();
  const facts = await readSignedTransaction(asCoinSymbol(symbol), hex);
  expect(facts).toEqual({ txid, validUntil });
});
