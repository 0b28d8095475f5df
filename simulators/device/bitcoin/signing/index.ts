// To sign a transaction, the device asks for it piece by piece, checks what it can check by itself, shows
// where the money goes, and signs only what it has shown. Shared wallets and coinjoins are still to come.
import { AmountUnit, type MessagesSchema } from '@korvel/messages';
import { bytesToHex, concatBytes, equalBytes, getChunkSize, hexToBytes } from '@korvel/utils';
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToNumberBE, numberToBytesBE } from '@noble/curves/utils.js';
import { inGroups } from '../../accounts';
import { inUnits } from '../../amounts';
import type { Call, Handler } from '../../call';
import { ensure, Failure } from '../../failure';
import type { Wallet } from '../../keys/wallet';
import { confirmPaymentRequest } from '../../paymentRequests';
import { hash160 } from '../addresses';
import type { Coin } from '../coins';
import { findCoin } from '../paths';
import { reversed, uint32, uint64, withLength } from './bytes';
import {
  ask,
  kindOf,
  type OwnInput,
  type OwnOutput,
  ownInput,
  ownOutput,
  type Replaced,
  type Serialized,
} from './pieces';
import { checkReplaced } from './replaced';
import { payToKeyHash, payToWitness } from './scripts';
import { digestOf, type Signed, sha256d, type Transaction, writeSigned } from './transaction';

const ZCASH_VERSION = 5;

async function readInput(
  call: Call,
  coin: Coin,
  wallet: Wallet,
  { index, serialized }: { index: number; serialized?: Serialized },
): Promise<OwnInput & Replaced> {
  const details = { request_index: index };
  const input = await ask(call, 'input', { type: 'TXINPUT', details, serialized });
  const { orig_hash, orig_index } = input;
  return { ...(await ownInput(call, coin, wallet, input)), orig_hash, orig_index };
}

type Output = OwnOutput & Replaced & { payment_req_index?: number };

async function readOutput(
  call: Call,
  coin: Coin,
  wallet: Wallet,
  { index, inputs }: { index: number; inputs: readonly OwnInput[] },
): Promise<Output> {
  const asked = { type: 'TXOUTPUT', details: { request_index: index } };
  const output = call.device.lies.mishearOutput(await ask(call, 'output', asked));
  const { orig_hash, orig_index, payment_req_index } = output;
  const own = await ownOutput(call, coin, wallet, { output, inputs });
  return { ...own, orig_hash, orig_index, payment_req_index };
}

/** The amount of an input is believed only when the transaction that made it says the same. */
async function checkPrevious(call: Call, hash: string, spending: readonly OwnInput[]) {
  const details = { tx_hash: hash };
  const meta = await ask(call, 'prev_tx', { type: 'TXMETA', details });
  const inputs: Uint8Array[] = [];
  for (let index = 0; index < meta.inputs_count; index++) {
    const request = { type: 'TXINPUT', details: { ...details, request_index: index } };
    const input = await ask(call, 'prev_input', request);
    inputs.push(
      reversed(hexToBytes(input.prev_hash)),
      uint32(input.prev_index),
      withLength(hexToBytes(input.script_sig)),
      uint32(input.sequence),
    );
  }
  const outputs: Uint8Array[] = [];
  for (let index = 0; index < meta.outputs_count; index++) {
    const request = { type: 'TXOUTPUT', details: { ...details, request_index: index } };
    const output = await ask(call, 'prev_output', request);
    const script = hexToBytes(output.script_pubkey);
    outputs.push(uint64(BigInt(output.amount)), withLength(script));
    for (const input of spending)
      if (input.previousIndex === index)
        ensure(
          input.amount === BigInt(output.amount) && equalBytes(input.script, script),
          'Invalid amount specified',
        );
  }
  ensure(
    spending.every(({ previousIndex }) => previousIndex < meta.outputs_count),
    'Not enough outputs in previous transaction',
  );
  const written = concatBytes(
    uint32(meta.version),
    getChunkSize(meta.inputs_count),
    ...inputs,
    getChunkSize(meta.outputs_count),
    ...outputs,
    uint32(meta.lock_time),
  );
  ensure(bytesToHex(reversed(sha256d(written))) === hash, 'Encountered invalid prevhash');
}

/** Computes the private key behind a taproot address without scripts. */
function tweakedKey(privateKey: Uint8Array): Uint8Array {
  const order = secp256k1.Point.Fn.ORDER;
  const point = secp256k1.Point.BASE.multiply(bytesToNumberBE(privateKey));
  const even = point.y % 2n ? order - bytesToNumberBE(privateKey) : bytesToNumberBE(privateKey);
  const tweak = schnorr.utils.taggedHash('TapTweak', numberToBytesBE(point.x, 32));
  return numberToBytesBE((even + bytesToNumberBE(tweak)) % order, 32);
}

function signInput(
  tx: Transaction,
  index: number,
  { coin, wallet, input }: { coin: Coin; wallet: Wallet; input: OwnInput },
): Signed & { signature: Uint8Array } {
  const { privateKey, publicKey } = wallet.node(input.path);
  const kind = kindOf(coin, input.scriptType);
  const keyHash = hash160(publicKey!);
  const digest = digestOf(tx, index, kind, payToKeyHash(keyHash));
  if (kind === 'taproot') {
    const signature = schnorr.sign(digest, tweakedKey(privateKey!));
    return { signature, scriptSig: new Uint8Array(), witness: [signature] };
  }
  const signature = secp256k1.sign(digest, privateKey!, { prehash: false, format: 'der' });
  const marked = concatBytes(signature, Uint8Array.of(kind === 'bitcoin cash' ? 0x41 : 0x01));
  if (kind !== 'segwit')
    return { signature, scriptSig: concatBytes(withLength(marked), withLength(publicKey!)) };
  const isNested = input.scriptType === 'SPENDP2SHWITNESS';
  const scriptSig = isNested ? withLength(payToWitness(0, keyHash)) : new Uint8Array();
  return { signature, scriptSig, witness: [marked, publicKey!] };
}

/** Amounts are written in the unit that the host asks for. */
const getWriter =
  ({ decimals, shortcut }: Coin, unit: MessagesSchema.SignTx['amount_unit']) =>
  (amount: bigint) =>
    unit === 'SATOSHI' || unit === AmountUnit.SATOSHI
      ? `${amount} sat`
      : inUnits(amount, decimals, shortcut);

/** The device asks once for each line that the host shows as well: address, amount, and the total at the end. */
async function review(
  call: Call,
  coin: Coin,
  {
    tx,
    outputs,
    chunkify,
    unit,
    requests,
  }: {
    tx: Transaction;
    outputs: readonly Output[];
    chunkify: boolean;
    unit: MessagesSchema.SignTx['amount_unit'];
    requests: readonly MessagesSchema.PaymentRequest[];
  },
) {
  const inCoins = getWriter(coin, unit);
  const sum = (list: readonly { amount: bigint }[]) =>
    list.reduce((total, { amount }) => total + amount, 0n);
  const fee = sum(tx.inputs) - sum(tx.outputs);
  if (fee < 0n) throw new Failure('Failure_NotEnoughFunds', 'Not enough funds');
  const shown = outputs.filter(({ isChange }) => !isChange);
  const confirmOutput = (title: string, text: string) =>
    call.confirm({
      code: 'ButtonRequest_ConfirmOutput',
      name: 'confirm_output',
      title,
      lines: [{ text }],
      yes: 'Continue',
    });
  for (const [place, request] of requests.entries()) {
    const asked = shown.filter(({ payment_req_index }) => payment_req_index === place);
    await confirmPaymentRequest(call, request, {
      slip44: coin.slip44,
      outputs: asked.map(({ shown: address = '', amount }) => ({ address, amount })),
      write: inCoins,
    });
  }
  const others = shown.filter(
    ({ payment_req_index = requests.length }) => !requests[payment_req_index],
  );
  for (const { shown: text = '', amount } of others) {
    await confirmOutput('Send to', chunkify && !text.includes(' ') ? inGroups(text) : text);
    if (amount) await confirmOutput('Amount', inCoins(amount));
  }
  if (tx.lockTime && tx.inputs.some(({ sequence }) => sequence < 0xfffffffe))
    await call.confirm({
      name: 'confirm_locktime',
      title: 'Locked until',
      lines: [{ text: `${tx.lockTime}` }],
    });
  const size = BigInt(tx.inputs.length * 68 + tx.outputs.length * 34 + 10);
  if (fee * 1000n > BigInt(coin.highFeePerKb) * size)
    await call.confirm({
      code: 'ButtonRequest_FeeOverThreshold',
      name: 'fee_over_threshold',
      title: 'Unusually high fee. Continue?',
      lines: [{ text: inCoins(fee) }],
    });
  await call.confirm({
    code: 'ButtonRequest_SignTx',
    name: 'confirm_total',
    title: 'Send?',
    lines: [
      { label: 'Total amount', text: inCoins(sum(shown) + fee) },
      { label: 'Including fee', text: inCoins(fee) },
    ],
    yes: 'Hold to sign',
  });
}

const sameInput = (a: OwnInput, b: OwnInput) =>
  JSON.stringify(a, (_, value) => (typeof value === 'bigint' ? `${value}` : value)) ===
  JSON.stringify(b, (_, value) => (typeof value === 'bigint' ? `${value}` : value));

export const signTransaction: Handler<'SignTx'> = async (call, message) => {
  const coin = findCoin(call, message.coin_name);
  const isZcash = coin.shortcut === 'ZEC';
  const { inputs_count, outputs_count, version = 1, lock_time = 0 } = message;
  ensure(inputs_count >= 1 && outputs_count >= 1, 'A transaction has inputs and outputs');
  ensure(isZcash === (version === ZCASH_VERSION), 'Unsupported transaction version');
  ensure(!message.coinjoin_request, 'Coinjoins are not supported');
  const wallet = await call.wallet();

  const inputs: (OwnInput & Replaced)[] = [];
  for (let index = 0; index < inputs_count; index++)
    inputs.push(await readInput(call, coin, wallet, { index }));
  const outputs: Output[] = [];
  for (let index = 0; index < outputs_count; index++)
    outputs.push(await readOutput(call, coin, wallet, { index, inputs }));
  const tx: Transaction = { version, lockTime: lock_time, inputs, outputs };
  if (isZcash) {
    const { version_group_id: versionGroupId, branch_id: branchId, expiry = 0 } = message;
    ensure(versionGroupId && branchId, 'Version group and branch are missing');
    tx.zcash = { versionGroupId, branchId, expiry };
  }

  // Taproot and Zcash sign the amounts of all inputs: a wrong one only makes a worthless signature.
  const isCommitted = isZcash || inputs.every(({ scriptType }) => scriptType === 'SPENDTAPROOT');
  if (!isCommitted)
    for (const hash of new Set(inputs.map((input) => input.hash)))
      await checkPrevious(
        call,
        hash,
        inputs.filter((input) => input.hash === hash),
      );

  for (const hash of new Set([...inputs, ...outputs].flatMap(({ orig_hash }) => orig_hash ?? [])))
    await checkReplaced(call, { coin, wallet, hash, inputs, outputs });

  const { chunkify = false, amount_unit: unit, payment_reqs: requests = [] } = message;
  await review(call, coin, { tx, outputs, chunkify, unit, requests });

  const signed = inputs.map((input, index) => signInput(tx, index, { coin, wallet, input }));
  const pieces = writeSigned(tx, signed);
  const isWanted = message.serialize ?? true;
  const piece = (...parts: Uint8Array[]) =>
    isWanted ? bytesToHex(concatBytes(...parts)) : undefined;
  let serialized: Serialized = { serialized_tx: piece(pieces.head) };
  for (const [index, input] of inputs.entries()) {
    const again = await readInput(call, coin, wallet, { index, serialized });
    ensure(sameInput(again, input), 'Transaction has changed during signing');
    const isLast = index === inputs.length - 1;
    serialized = {
      signature_index: index,
      signature: bytesToHex(signed[index]!.signature),
      serialized_tx: piece(pieces.inputs[index]!, ...(isLast ? [pieces.tail] : [])),
    };
  }
  return ['TxRequest', { request_type: 'TXFINISHED', serialized }];
};
