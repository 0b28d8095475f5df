// The device asks for typed data (EIP-712) piece by piece: for the types by name, then for each value by its
// path. A path begins with 0 for the domain or 1 for the message, and goes on with the place of each member in
// its struct, and of each element in its array. The value of an array itself is its length, in 2 bytes. Numbers
// come big-endian in the size of their type, texts as UTF-8, truth as one byte.
import { MessagesSchema } from '@korvel/messages';
import { bytesToHex, bytesToUtf8, concatBytes, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { checkCoinPath, inGroups } from '../accounts';
import type { Call, Handler } from '../call';
import { ensure } from '../failure';
import { checksumAddress, keccakAddress } from './addresses';
import { coinTypes, networkFrom } from './networks';
import { asBytes, signHash } from './signatures';

type FieldType = MessagesSchema.EthereumFieldType;
type Members = MessagesSchema.EthereumStructMember[];
type Kind = keyof typeof MessagesSchema.EthereumDataType;

const MAX_DEPTH = 16;
const DOMAIN = 'EIP712Domain';

const kindOf = ({ data_type }: FieldType) =>
  (typeof data_type === 'number' ? MessagesSchema.EthereumDataType[data_type] : data_type) as Kind;

function typeName(type: FieldType): string {
  const { size, entry_type, struct_name } = type;
  switch (kindOf(type)) {
    case 'ARRAY':
      ensure(entry_type, 'An array without a type');
      return `${typeName(entry_type)}[${size ?? ''}]`;
    case 'STRUCT':
      ensure(struct_name, 'A struct without a name');
      return struct_name;
    case 'BYTES':
      return `bytes${size ?? ''}`;
    case 'UINT':
    case 'INT':
      ensure(size && size <= 32, 'Invalid size of a number');
      return `${kindOf(type).toLowerCase()}${size * 8}`;
    default:
      return kindOf(type).toLowerCase();
  }
}

const innermost = (type: FieldType): FieldType =>
  kindOf(type) === 'ARRAY' && type.entry_type ? innermost(type.entry_type) : type;

class TypedData {
  private readonly structs = new Map<string, Members>();
  /** The user gets to see these lines. */
  readonly lines: { label: string; text: string }[] = [];

  constructor(private readonly call: Call) {}

  async loadStruct(name: string): Promise<void> {
    if (this.structs.has(name)) return;
    const { members = [] } = await this.call.exchange(
      'EthereumTypedDataStructRequest',
      { name },
      'EthereumTypedDataStructAck',
    );
    this.structs.set(name, members);
    for (const { type } of members) {
      const inner = innermost(type);
      if (kindOf(inner) === 'STRUCT') await this.loadStruct(typeName(inner));
    }
  }

  private dependencies(name: string, found = new Set<string>()): Set<string> {
    if (found.has(name)) return found;
    found.add(name);
    for (const { type } of this.structs.get(name) ?? []) {
      const inner = innermost(type);
      if (kindOf(inner) === 'STRUCT') this.dependencies(typeName(inner), found);
    }
    return found;
  }

  private typeHash(name: string): Uint8Array {
    const others = [...this.dependencies(name)].filter((other) => other !== name).sort();
    const written = [name, ...others].map((struct) => {
      const members = this.structs.get(struct) ?? [];
      return `${struct}(${members.map((member) => `${typeName(member.type)} ${member.name}`)})`;
    });
    return keccak_256(utf8ToBytes(written.join('')));
  }

  private async value(path: readonly number[]): Promise<Uint8Array> {
    const request = { member_path: [...path] };
    const answer = await this.call.exchange(
      'EthereumTypedDataValueRequest',
      request,
      'EthereumTypedDataValueAck',
    );
    return hexToBytes(answer.value);
  }

  async hashStruct(name: string, path: readonly number[]): Promise<Uint8Array> {
    ensure(path.length <= MAX_DEPTH, 'Nested too deeply');
    const members = this.structs.get(name) ?? [];
    const parts = [this.typeHash(name)];
    for (const [index, { type, name: label }] of members.entries())
      parts.push(await this.encode(type, [...path, index], label));
    return keccak_256(concatBytes(...parts));
  }

  private async encode(type: FieldType, path: number[], label: string): Promise<Uint8Array> {
    const kind = kindOf(type);
    if (kind === 'STRUCT') return this.hashStruct(typeName(type), path);
    const value = await this.value(path);
    if (kind === 'ARRAY') {
      ensure(value.length === 2, 'The length of an array has 2 bytes');
      const length = (value[0]! << 8) | value[1]!;
      ensure(type.size === undefined || type.size === length, 'Wrong length of an array');
      const elements: Uint8Array[] = [];
      for (let index = 0; index < length; index++)
        elements.push(
          await this.encode(type.entry_type!, [...path, index], `${label} ${index + 1}`),
        );
      return keccak_256(concatBytes(...elements));
    }
    return this.encodePlain(type, value, label);
  }

  private encodePlain(type: FieldType, value: Uint8Array, label: string): Uint8Array {
    const kind = kindOf(type);
    const show = (text: string) => this.lines.push({ label, text });
    const padded = (filler = 0, isLeft = true) => {
      const word = new Uint8Array(32).fill(filler);
      word.set(value, isLeft ? 32 - value.length : 0);
      return word;
    };
    switch (kind) {
      case 'STRING':
        show(bytesToUtf8(value));
        return keccak_256(value);
      case 'BYTES':
        show(`0x${bytesToHex(value)}`);
        if (type.size === undefined) return keccak_256(value);
        ensure(value.length === type.size, 'Wrong length of bytes');
        return padded(0, false);
      case 'ADDRESS':
        ensure(value.length === 20, 'Invalid address');
        show(checksumAddress(value));
        return padded();
      case 'BOOL':
        ensure(value.length === 1 && value[0]! <= 1, 'Neither true nor false');
        show(value[0] ? 'Yes' : 'No');
        return padded();
      default: {
        ensure(value.length === type.size, 'Wrong length of a number');
        const isNegative = kind === 'INT' && value[0]! >= 0x80;
        const number = BigInt(`0x${bytesToHex(value)}`);
        show(`${isNegative ? number - (1n << BigInt(value.length * 8)) : number}`);
        return padded(isNegative ? 0xff : 0);
      }
    }
  }
}

const signedHash = (domain: Uint8Array, message?: Uint8Array) =>
  keccak_256(concatBytes(Uint8Array.of(0x19, 0x01), domain, message ?? new Uint8Array()));

async function keyFor(call: Call, path: readonly number[], encodedNetwork?: string) {
  const wallet = await call.wallet();
  await checkCoinPath(call, path, coinTypes(networkFrom(encodedNetwork)));
  const { privateKey, publicKey } = wallet.node(path);
  return { privateKey: privateKey!, address: checksumAddress(keccakAddress(publicKey!)) };
}

export const signTypedData: Handler<'EthereumSignTypedData'> = async (call, message) => {
  const { address_n: path = [], primary_type, metamask_v4_compat = true, definitions } = message;
  ensure(metamask_v4_compat, 'Only the fourth version of typed data is supported');
  const { privateKey, address } = await keyFor(call, path, definitions?.encoded_network);
  const data = new TypedData(call);
  await data.loadStruct(DOMAIN);
  await data.loadStruct(primary_type);
  const domain = await data.hashStruct(DOMAIN, [0]);
  const isDomainAlone = primary_type === DOMAIN;
  const content = isDomainAlone ? undefined : await data.hashStruct(primary_type, [1]);
  await call.confirm({
    name: 'confirm_typed_data',
    title: `Sign ${primary_type}?`,
    lines: [{ label: 'Account', text: inGroups(address) }, ...data.lines],
    yes: 'Sign',
  });
  const signature = bytesToHex(asBytes(signHash(signedHash(domain, content), privateKey)));
  return ['EthereumTypedDataSignature', { signature, address }];
};

/** A first-generation device sees the two hashes alone. */
export const signTypedHash: Handler<'EthereumSignTypedHash'> = async (call, message) => {
  const { address_n: path = [], domain_separator_hash, message_hash } = message;
  const { privateKey, address } = await keyFor(call, path, message.encoded_network);
  const hashes = [domain_separator_hash, ...(message_hash ? [message_hash] : [])];
  ensure(
    hashes.every((hash) => hash.length === 64),
    'Invalid hash',
  );
  await call.confirm({
    name: 'confirm_typed_hash',
    title: 'Sign typed data?',
    lines: hashes.map((text, index) => ({ label: index ? 'Message' : 'Domain', text })),
    yes: 'Sign',
  });
  const [domain, content] = hashes.map((hash) => hexToBytes(hash));
  const signature = bytesToHex(asBytes(signHash(signedHash(domain!, content), privateKey)));
  return ['EthereumTypedDataSignature', { signature, address }];
};
