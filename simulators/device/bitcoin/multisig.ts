import type { MessagesSchema } from '@korvel/messages';
import { bytesToHex, concatBytes, hexToBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { HDKey } from '@scure/bip32';
import { ensure } from '../failure';
import { hash160, scriptHashAddress, witnessAddress } from './addresses';
import type { Coin } from './coins';

type Multisig = MessagesSchema.MultisigRedeemScriptType;

const childKey = (node: MessagesSchema.HDNodeType, path: readonly number[]) => {
  const parent = new HDKey({
    publicKey: hexToBytes(node.public_key),
    chainCode: hexToBytes(node.chain_code),
  });
  return path.reduce((key, index) => key.deriveChild(index), parent).publicKey!;
};

/** Derives all keys of a shared wallet, in the order of its script. */
export function sharedKeys({
  pubkeys = [],
  nodes = [],
  address_n = [],
  pubkeys_order,
}: Multisig): Uint8Array[] {
  const keys = nodes.length
    ? nodes.map((node) => childKey(node, address_n))
    : pubkeys.map(({ node, address_n: path }) => childKey(node, path));
  return pubkeys_order === 'LEXICOGRAPHIC'
    ? keys.sort((a, b) => (bytesToHex(a) < bytesToHex(b) ? -1 : 1))
    : keys;
}

export function redeemScript(multisig: Multisig, ownKey: Uint8Array): Uint8Array {
  const keys = sharedKeys(multisig);
  ensure(keys.length >= 1 && keys.length <= 15, 'Invalid number of keys');
  ensure(multisig.m >= 1 && multisig.m <= keys.length, 'Invalid number of signatures');
  const isOwn = keys.some((key) => bytesToHex(key) === bytesToHex(ownKey));
  ensure(isOwn, 'Pubkey not found in multisig script');
  return concatBytes(
    Uint8Array.of(0x50 + multisig.m),
    ...keys.flatMap((key) => [Uint8Array.of(key.length), key]),
    Uint8Array.of(0x50 + keys.length, 0xae),
  );
}

export function sharedAddress(
  coin: Coin,
  scriptType: MessagesSchema.InternalInputScriptType,
  script: Uint8Array,
): string {
  if (scriptType === 'SPENDMULTISIG' || scriptType === 'SPENDADDRESS')
    return scriptHashAddress(coin, hash160(script));
  ensure(coin.bech32 && scriptType !== 'SPENDTAPROOT', 'Unsupported script type');
  const program = sha256(script);
  if (scriptType === 'SPENDWITNESS') return witnessAddress(coin.bech32, 0, program);
  return scriptHashAddress(coin, hash160(concatBytes(Uint8Array.of(0, 32), program)));
}
