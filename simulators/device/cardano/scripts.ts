// These scripts are no more than a list of keys and times.
import { MessagesSchema } from '@korvel/messages';
import { type CborValue, encodeCbor } from '@korvel/network-cardano-coin-selection/cbor';
import { bytesToHex, concatBytes, hexToBytes } from '@korvel/utils';
import { blake2b } from '@noble/hashes/blake2.js';
import { bech32 } from '@scure/base';
import type { Call } from '../call';
import { dataError, ensure } from '../failure';
import { keyHash } from './addresses';

type Script = MessagesSchema.CardanoNativeScript;
const { CardanoNativeScriptType: Kind } = MessagesSchema;

async function encodeScript(call: Call, script: Script): Promise<CborValue> {
  const kind = typeof script.type === 'number' ? script.type : Kind[script.type];
  const parts = async () => {
    const list: CborValue[] = [];
    for (const part of script.scripts ?? []) list.push(await encodeScript(call, part));
    return list;
  };
  switch (kind) {
    case Kind.PUB_KEY:
      return [
        kind,
        script.key_hash ? hexToBytes(script.key_hash) : await keyHash(call, script.key_path),
      ];
    case Kind.ALL:
    case Kind.ANY:
      return [kind, await parts()];
    case Kind.N_OF_K: {
      const list = await parts();
      const count = script.required_signatures_count ?? 0;
      ensure(count <= list.length, 'Invalid native script');
      return [kind, count, list];
    }
    case Kind.INVALID_BEFORE:
      return [kind, BigInt(script.invalid_before ?? 0)];
    case Kind.INVALID_HEREAFTER:
      return [kind, BigInt(script.invalid_hereafter ?? 0)];
    default:
      throw dataError('Invalid native script');
  }
}

const NATIVE = Uint8Array.of(0);

export const getScriptHash = async (call: Call, script: Script): Promise<Uint8Array> =>
  blake2b(concatBytes(NATIVE, encodeCbor(await encodeScript(call, script))), { dkLen: 28 });

export async function showScriptHash(
  call: Call,
  hash: Uint8Array,
  format: MessagesSchema.EnumCardanoNativeScriptHashDisplayFormat,
): Promise<void> {
  const { CardanoNativeScriptHashDisplayFormat: Format } = MessagesSchema;
  const wanted = typeof format === 'number' ? format : Format[format];
  if (wanted === Format.HIDE) return;
  const isPolicy = wanted === Format.POLICY_ID;
  await call.confirm({
    code: 'ButtonRequest_Other',
    name: 'verify_script',
    title: isPolicy ? 'Policy ID' : 'Script hash',
    lines: [{ text: isPolicy ? bytesToHex(hash) : bech32.encode('script', bech32.toWords(hash)) }],
  });
}
