import { concatBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { bech32, bech32m, createBase58check } from '@scure/base';
import { decodeCashAddress, encodeCashAddress } from './cashAddress';
import { type Network, networkTraits } from './networks';
import { p2pkhScript, p2shScript, readScript, witnessScript } from './scripts';

export const base58check = createBase58check(sha256);

const versionBytes = (version: number) =>
  version > 0xff ? Uint8Array.of(version >> 8, version & 0xff) : Uint8Array.of(version);

const encodeHash = (version: number, hash: Uint8Array) =>
  base58check.encode(concatBytes(versionBytes(version), hash));

function readHashAddress(address: string, network: Network): Uint8Array | undefined {
  let bytes: Uint8Array;
  try {
    bytes = base58check.decode(address);
  } catch {
    return undefined;
  }
  const hash = bytes.slice(-20);
  const isVersion = (version: number) => {
    const expected = versionBytes(version);
    return (
      bytes.length === expected.length + 20 &&
      expected.every((byte, index) => byte === bytes[index])
    );
  };
  if (isVersion(network.pubKeyHash)) return p2pkhScript(hash);
  // Bitcoin writes its own the same way, most of them for segwit: coins sent there on a network without
  // it are out of everybody's reach.
  const isShared = networkTraits(network).cashAddress !== undefined;
  return isVersion(network.scriptHash) && !isShared ? p2shScript(hash) : undefined;
}

function readSegwitAddress(address: string, prefix: string): Uint8Array | undefined {
  const text = address as `${string}1${string}`;
  const old = bech32.decodeUnsafe(text);
  const found = old ?? bech32m.decodeUnsafe(text);
  if (found?.prefix !== prefix) return undefined;
  const [version = 17, ...words] = found.words;
  // The first version has the old checksum, all later ones the new.
  if (version > 16 || (old ? version > 0 : version === 0)) return undefined;
  const program = bech32.fromWordsUnsafe(words);
  if (!program || program.length < 2 || program.length > 40) return undefined;
  if (version === 0 && program.length !== 20 && program.length !== 32) return undefined;
  return witnessScript(version, program);
}

/** The output script that pays to the address, or nothing when it is none of this network. */
export function tryAddressToScript(address: string, network: Network): Uint8Array | undefined {
  const { cashAddress } = networkTraits(network);
  const cash = cashAddress && decodeCashAddress(cashAddress, address);
  if (cash) return cash.type === 'keyHash' ? p2pkhScript(cash.hash) : p2shScript(cash.hash);
  if (network.bech32) {
    const script = readSegwitAddress(address, network.bech32);
    if (script) return script;
  }
  return readHashAddress(address, network);
}

export function addressToScript(address: string, network: Network): Uint8Array {
  const script = tryAddressToScript(address, network);
  if (!script) throw new Error('The address does not belong to this network');
  return script;
}

export const isAddress = (address: string, network: Network): boolean =>
  tryAddressToScript(address, network) !== undefined;

/** Nothing for scripts that have no address: data, bare keys, anything unusual. */
export function scriptToAddress(script: Uint8Array, network: Network): string | undefined {
  const content = readScript(script);
  if (content.type === 'keyHash' || content.type === 'scriptHash') {
    const { cashAddress } = networkTraits(network);
    if (cashAddress) return encodeCashAddress(cashAddress, content);
    const version = content.type === 'keyHash' ? network.pubKeyHash : network.scriptHash;
    return encodeHash(version, content.hash);
  }
  if (content.type !== 'witness' || !network.bech32) return undefined;
  const { version, program } = content;
  const coder = version === 0 ? bech32 : bech32m;
  if (version === 0 && program.length !== 20 && program.length !== 32) return undefined;
  return coder.encode(network.bech32, [version, ...coder.toWords(program)]);
}
