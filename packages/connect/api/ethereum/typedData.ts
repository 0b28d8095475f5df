// Typed data (EIP-712) in the pieces in which the device asks for it: the members of a struct by its
// name, then each value by its path. A path starts with 0 for the domain or 1 for the message and goes on
// with the place of each member or element.
import { MessagesSchema } from '@korvel/messages';
import { bytesToHex, utf8ToBytes } from '@korvel/utils';
import { TypedError } from '../../errors';

export type TypedData = {
  types: Record<string, { name: string; type: string }[]>;
  primaryType: string;
  domain: Record<string, unknown>;
  message: Record<string, unknown>;
};

type FieldType = MessagesSchema.EthereumFieldType;

const { EthereumDataType } = MessagesSchema;
const DOMAIN = 'EIP712Domain';

const invalid = (message: string) =>
  TypedError('Method_InvalidParameter', `Invalid typed data: ${message}`);

/** In the order that the standard fixes, for callers that leave the domain's type out. */
const DOMAIN_FIELDS = [
  { name: 'name', type: 'string' },
  { name: 'version', type: 'string' },
  { name: 'chainId', type: 'uint256' },
  { name: 'verifyingContract', type: 'address' },
  { name: 'salt', type: 'bytes32' },
];

export const completeTypes = ({ types, domain }: TypedData): TypedData['types'] => ({
  [DOMAIN]: DOMAIN_FIELDS.filter(({ name }) => domain[name] !== undefined),
  ...types,
});

function getMembers(types: TypedData['types'], name: string): TypedData['types'][string] {
  const members = Object.hasOwn(types, name) ? types[name] : undefined;
  if (!members) throw invalid(`type "${name}" is not defined`);
  return members;
}

const ARRAY = /^(.+)\[(\d*)\]$/;
const NUMBER = /^(u?int)(\d+)$/;
const FIXED_BYTES = /^bytes(\d+)$/;

function readType(type: string, types: TypedData['types']): FieldType {
  const [, entry, length] = ARRAY.exec(type) ?? [];
  if (entry)
    return {
      data_type: EthereumDataType.ARRAY,
      size: length ? Number(length) : undefined,
      entry_type: readType(entry, types),
    };
  const [, kind, bits] = NUMBER.exec(type) ?? [];
  if (kind) {
    const size = Number(bits) / 8;
    if (!Number.isInteger(size) || size < 1 || size > 32) throw invalid(`type "${type}"`);
    return { data_type: kind === 'int' ? EthereumDataType.INT : EthereumDataType.UINT, size };
  }
  const [, bytes] = FIXED_BYTES.exec(type) ?? [];
  if (bytes) {
    const size = Number(bytes);
    if (size < 1 || size > 32) throw invalid(`type "${type}"`);
    return { data_type: EthereumDataType.BYTES, size };
  }
  const plain = { bytes: 'BYTES', string: 'STRING', bool: 'BOOL', address: 'ADDRESS' } as const;
  if (Object.hasOwn(plain, type))
    return { data_type: EthereumDataType[plain[type as keyof typeof plain]] };
  getMembers(types, type);
  return { data_type: EthereumDataType.STRUCT, struct_name: type };
}

export const describeStruct = (
  types: TypedData['types'],
  name: string,
): MessagesSchema.EthereumStructMember[] =>
  getMembers(types, name).map((member) => ({
    name: member.name,
    type: readType(member.type, types),
  }));

function toWholeNumber(value: unknown): bigint | undefined {
  const isNumber = typeof value === 'bigint' || Number.isSafeInteger(value);
  const isText = typeof value === 'string' && /^(-?\d+|0x[0-9a-f]+)$/i.test(value);
  return isNumber || isText ? BigInt(value as string) : undefined;
}

/** Big-endian in so many bytes, negative ones as their complement. */
function encodeNumber(value: unknown, size: number, isSigned: boolean): string | undefined {
  const number = toWholeNumber(value);
  if (number === undefined) return undefined;
  const bits = size * 8;
  const fits = isSigned
    ? BigInt.asIntN(bits, number) === number
    : BigInt.asUintN(bits, number) === number;
  return fits
    ? BigInt.asUintN(bits, number)
        .toString(16)
        .padStart(size * 2, '0')
    : undefined;
}

function readHex(value: unknown, size?: number): string | undefined {
  const digits = typeof value === 'string' && /^0x((?:[0-9a-f]{2})*)$/i.exec(value)?.[1];
  return typeof digits === 'string' && (size === undefined || digits.length === size * 2)
    ? digits.toLowerCase()
    : undefined;
}

/** A value as the device takes it, in hex; nothing when it is none of this type. An array is its length. */
function encodeValue({ data_type, size }: FieldType, value: unknown): string | undefined {
  switch (data_type) {
    case EthereumDataType.UINT:
      return encodeNumber(value, size ?? 32, false);
    case EthereumDataType.INT:
      return encodeNumber(value, size ?? 32, true);
    case EthereumDataType.BYTES:
      return readHex(value, size);
    case EthereumDataType.ADDRESS:
      return readHex(value, 20);
    case EthereumDataType.STRING:
      return typeof value === 'string' ? bytesToHex(utf8ToBytes(value)) : undefined;
    case EthereumDataType.BOOL:
      return typeof value === 'boolean' ? (value ? '01' : '00') : undefined;
    case EthereumDataType.ARRAY:
      return Array.isArray(value) && (size === undefined || value.length === size)
        ? encodeNumber(value.length, 2, false)
        : undefined;
    default:
      return undefined;
  }
}

/** The value at a path, in hex. */
export function readValue(data: TypedData, [root, ...path]: readonly number[]): string {
  const types = completeTypes(data);
  let value: unknown = root === 0 ? data.domain : data.message;
  let name = root === 0 ? DOMAIN : data.primaryType;
  let label = name;
  for (const index of path) {
    const [, entry] = ARRAY.exec(name) ?? [];
    if (entry) {
      value = Array.isArray(value) ? value[index] : undefined;
      name = entry;
      label += `[${index}]`;
    } else {
      const member = getMembers(types, name)[index];
      if (!member) throw invalid(`${label} has no member ${index}`);
      const isRecord = typeof value === 'object' && value !== null;
      value =
        isRecord && Object.hasOwn(value as object, member.name)
          ? (value as Record<string, unknown>)[member.name]
          : undefined;
      name = member.type;
      label += `.${member.name}`;
    }
  }
  const encoded = encodeValue(readType(name, types), value);
  if (encoded === undefined) throw invalid(`${label} is no "${name}"`);
  return encoded;
}
