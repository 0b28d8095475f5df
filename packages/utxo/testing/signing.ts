// Signs and checks transactions with keys that lie open: for simulated chains, simulated devices and
// tests. The app itself never holds a private key.

import { concatBytes, equalBytes, hexToBytes } from '@korvel/utils';
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { isNetworkType } from '../networks';
import { hash160, hash256, p2pkhScript, p2shScript, readScript, witnessScript } from '../scripts';
import {
  littleEndian,
  type TransactionOutput,
  withSize,
  writeOutpoint,
  writeOutput,
} from '../serialization';
import { Transaction } from '../transactions';
import { outputsDigest, sequencesDigest, zcashHash, zcashTreeHash } from '../zcashIds';

const ALL = 0x01;
/** Tells the signatures of Bitcoin Cash from Bitcoin's. */
const FORK_ID = 0x40;

const toNumber = (bytes: Uint8Array) => BigInt(`0x${Buffer.from(bytes).toString('hex')}`);
const toBytes32 = (value: bigint) => hexToBytes(value.toString(16).padStart(64, '0'));

/** Before segwit: the transaction itself, with the spent script in the place of the signature. */
export function legacyHash(transaction: Transaction, index: number, scriptCode: Uint8Array) {
  const { version, locktime, ins, outs } = transaction;
  const bare = new Transaction(
    {
      version,
      locktime,
      outs,
      ins: ins.map((input, at) => ({
        ...input,
        witness: [],
        script: at === index ? scriptCode : new Uint8Array(),
      })),
    },
    transaction.network,
  );
  return hash256(concatBytes(bare.toBytes(), littleEndian(ALL, 4)));
}

/** BIP-143. */
export function segwitHash(
  { version, locktime, ins, outs }: Transaction,
  index: number,
  scriptCode: Uint8Array,
  value: bigint,
  hashType = ALL,
) {
  const input = ins[index]!;
  return hash256(
    concatBytes(
      littleEndian(version >>> 0, 4),
      hash256(concatBytes(...ins.map(writeOutpoint))),
      hash256(concatBytes(...ins.map(({ sequence }) => littleEndian(sequence, 4)))),
      writeOutpoint(input),
      withSize(scriptCode),
      littleEndian(value, 8),
      littleEndian(input.sequence, 4),
      hash256(concatBytes(...outs.map(writeOutput))),
      littleEndian(locktime, 4),
      littleEndian(hashType, 4),
    ),
  );
}

/** BIP-341, spending by key, every output signed. */
export function taprootHash(
  { version, locktime, ins, outs }: Transaction,
  index: number,
  spent: TransactionOutput[],
  hashType = 0,
) {
  return schnorr.utils.taggedHash(
    'TapSighash',
    Uint8Array.of(0, hashType),
    littleEndian(version >>> 0, 4),
    littleEndian(locktime, 4),
    sha256(concatBytes(...ins.map(writeOutpoint))),
    sha256(concatBytes(...spent.map(({ value }) => littleEndian(value, 8)))),
    sha256(concatBytes(...spent.map(({ script }) => withSize(script)))),
    sha256(concatBytes(...ins.map(({ sequence }) => littleEndian(sequence, 4)))),
    sha256(concatBytes(...outs.map(writeOutput))),
    Uint8Array.of(0),
    littleEndian(index, 4),
  );
}

/** ZIP-244: version 5 of Zcash. */
export function zcashSignatureHash(
  transaction: Transaction,
  index: number,
  spent: TransactionOutput[],
) {
  const input = transaction.ins[index]!;
  return zcashTreeHash(
    transaction,
    zcashHash(
      'ZTxIdTranspaHash',
      Uint8Array.of(ALL),
      zcashHash('ZTxIdPrevoutHash', ...transaction.ins.map(writeOutpoint)),
      zcashHash('ZTxTrAmountsHash', ...spent.map(({ value }) => littleEndian(value, 8))),
      zcashHash('ZTxTrScriptsHash', ...spent.map(({ script }) => withSize(script))),
      sequencesDigest(transaction),
      outputsDigest(transaction),
      zcashHash(
        'Zcash___TxInHash',
        writeOutpoint(input),
        littleEndian(spent[index]!.value, 8),
        withSize(spent[index]!.script),
        littleEndian(input.sequence, 4),
      ),
    ),
  );
}

/** What the owner of a key hash signs; the network decides. */
function keyHashMessage(transaction: Transaction, index: number, spent: TransactionOutput[]) {
  const { script, value } = spent[index]!;
  if (isNetworkType('zcash', transaction.network))
    return { hashType: ALL, message: zcashSignatureHash(transaction, index, spent) };
  if (isNetworkType('bitcoinCash', transaction.network)) {
    const hashType = ALL | FORK_ID;
    return { hashType, message: segwitHash(transaction, index, script, value, hashType) };
  }
  return { hashType: ALL, message: legacyHash(transaction, index, script) };
}

const ORDER = secp256k1.Point.Fn.ORDER;

/** BIP-86: the key on the chain commits to having no scripts. */
function taprootKey(privateKey: Uint8Array) {
  const point = secp256k1.Point.fromBytes(secp256k1.getPublicKey(privateKey));
  const secret = toNumber(privateKey);
  const even = point.toAffine().y % 2n === 0n ? secret : ORDER - secret;
  const tweak = schnorr.utils.taggedHash('TapTweak', point.toBytes().slice(1));
  return toBytes32((even + toNumber(tweak)) % ORDER);
}

/** The output script of each kind for one key. */
export const scriptsOfKey = (privateKey: Uint8Array) => {
  const keyHash = hash160(secp256k1.getPublicKey(privateKey));
  return {
    p2pkh: p2pkhScript(keyHash),
    p2sh: p2shScript(hash160(witnessScript(0, keyHash))),
    p2wpkh: witnessScript(0, keyHash),
    p2tr: witnessScript(1, schnorr.getPublicKey(taprootKey(privateKey))),
  };
};

/** Signs every input; the keys and the spent outputs stand in the order of the inputs. */
export function signTransaction(
  unsigned: Transaction,
  spent: TransactionOutput[],
  keys: Uint8Array[],
): Transaction {
  const signed = unsigned.ins.map((input, index) => {
    const key = keys[index]!;
    const { script, value } = spent[index]!;
    const publicKey = secp256k1.getPublicKey(key);
    const content = readScript(script);
    const sign = (message: Uint8Array, hashType: number) =>
      concatBytes(
        secp256k1.sign(message, key, { prehash: false, format: 'der' }),
        Uint8Array.of(hashType),
      );
    if (content.type === 'keyHash') {
      const { message, hashType } = keyHashMessage(unsigned, index, spent);
      const signature = sign(message, hashType);
      const push = (bytes: Uint8Array) => concatBytes(Uint8Array.of(bytes.length), bytes);
      return { ...input, script: concatBytes(push(signature), push(publicKey)) };
    }
    if (content.type === 'witness' && content.version === 1) {
      const signature = schnorr.sign(taprootHash(unsigned, index, spent), taprootKey(key));
      return { ...input, witness: [signature] };
    }
    const keyHash = hash160(publicKey);
    const message = segwitHash(unsigned, index, p2pkhScript(keyHash), value);
    const witness = [sign(message, ALL), publicKey];
    return content.type === 'scriptHash'
      ? { ...input, witness, script: withSize(witnessScript(0, keyHash)) }
      : { ...input, witness };
  });
  return unsigned.withInputs(signed);
}

const REFUSED = 'mandatory-script-verify-flag-failed';

function checkSignature(
  signature: Uint8Array | undefined,
  publicKey: Uint8Array | undefined,
  keyHash: Uint8Array,
  { message, hashType }: { message: Uint8Array; hashType: number },
): string | undefined {
  if (!signature?.length || !publicKey)
    return `${REFUSED} (Operation not valid with the current stack size)`;
  if (!equalBytes(hash160(publicKey), keyHash))
    return `${REFUSED} (Script failed an OP_EQUALVERIFY operation)`;
  try {
    const isValid =
      signature.at(-1) === hashType &&
      secp256k1.verify(signature.slice(0, -1), message, publicKey, {
        prehash: false,
        format: 'der',
        lowS: true,
      });
    if (isValid) return undefined;
  } catch {
    return `${REFUSED} (Non-canonical DER signature)`;
  }
  return `${REFUSED} (Signature must be zero for failed CHECK(MULTI)SIG operation)`;
}

/** Why a node would refuse one input, or nothing. */
export function checkInput(
  transaction: Transaction,
  index: number,
  spent: TransactionOutput[],
): string | undefined {
  const { script, witness } = transaction.ins[index]!;
  const { script: lock, value } = spent[index]!;
  const content = readScript(lock);
  const checkWitness = (keyHash: Uint8Array) =>
    checkSignature(witness[0], witness[1], keyHash, {
      hashType: ALL,
      message: segwitHash(transaction, index, p2pkhScript(keyHash), value),
    });

  if (content.type === 'keyHash') {
    const signatureLength = script[0] ?? 0;
    const signature = script.slice(1, 1 + signatureLength);
    const publicKey = script.slice(2 + signatureLength);
    const message = keyHashMessage(transaction, index, spent);
    return checkSignature(signature, publicKey, content.hash, message);
  }
  if (content.type === 'scriptHash') {
    const redeem = readScript(script.slice(1));
    if (!equalBytes(hash160(script.slice(1)), content.hash) || redeem.type !== 'witness')
      return `${REFUSED} (Script evaluated without error but finished with a false/empty top stack element)`;
    return checkWitness(redeem.program);
  }
  if (content.type === 'witness' && content.version === 0 && content.program.length === 20)
    return script.length
      ? `${REFUSED} (Witness requires empty scriptSig)`
      : checkWitness(content.program);
  if (content.type === 'witness' && content.version === 1) {
    const [signature = new Uint8Array()] = witness;
    const hashType = signature.length === 65 ? signature[64]! : 0;
    const message = taprootHash(transaction, index, spent, hashType);
    const isValid =
      (signature.length === 64 || hashType === ALL) &&
      schnorr.verify(signature.slice(0, 64), message, content.program);
    return isValid ? undefined : `${REFUSED} (Invalid Schnorr signature)`;
  }
  return `${REFUSED} (this chain cannot check such a script)`;
}
