// What contracts are called with, for people to read.
import { bytesToHex } from '@korvel/utils';
import { Address, scValToBigInt, type xdr } from '@stellar/stellar-sdk/base';

export type DecodedScValue =
  | { type: 'bool'; value: boolean }
  | { type: 'void' }
  /** Decimal. */
  | { type: 'integer'; value: string }
  /** Hexadecimal. */
  | { type: 'bytes'; value: string }
  | { type: 'string' | 'symbol'; value: string }
  | { type: 'address'; value: string; isContract: boolean }
  | { type: 'vec'; items: DecodedScValue[] }
  | { type: 'map'; entries: { key: DecodedScValue; value: DecodedScValue }[] }
  | { type: 'unsupported'; name: string };

export type DisplayArgument = { kind: 'account' | 'contract' | 'text'; value: string };

type XdrString = xdr.XdrString;

/** The text, or the bytes in hex when they are none. */
export function readText(text: XdrString): string {
  const content = text.asStringOrBytes();
  return typeof content === 'string' ? content : bytesToHex(content);
}

function decodeAddress(address: xdr.ScAddress): DecodedScValue {
  try {
    const isContract = /^scAddressType(Muxed)?Contract$/.test(address.type);
    return { type: 'address', value: Address.fromScAddress(address).toString(), isContract };
  } catch {
    return { type: 'unsupported', name: address.type };
  }
}

export function decodeScValue(value: xdr.ScVal): DecodedScValue {
  switch (value.type) {
    case 'scvBool':
      return { type: 'bool', value: value.b };
    case 'scvVoid':
      return { type: 'void' };
    case 'scvU32':
    case 'scvI32':
    case 'scvU64':
    case 'scvI64':
    case 'scvTimepoint':
    case 'scvDuration':
    case 'scvU128':
    case 'scvI128':
    case 'scvU256':
    case 'scvI256':
      return { type: 'integer', value: scValToBigInt(value).toString() };
    case 'scvBytes':
      return { type: 'bytes', value: bytesToHex(value.bytes.toBytes()) };
    case 'scvString':
      return { type: 'string', value: readText(value.str) };
    case 'scvSymbol':
      return { type: 'symbol', value: readText(value.sym) };
    case 'scvAddress':
      return decodeAddress(value.address);
    case 'scvVec':
      return { type: 'vec', items: (value.vec ?? []).map(decodeScValue) };
    case 'scvMap':
      return {
        type: 'map',
        entries: (value.map ?? []).map(({ key, val }) => ({
          key: decodeScValue(key),
          value: decodeScValue(val),
        })),
      };
    default:
      return { type: 'unsupported', name: value.type };
  }
}

function write(value: DecodedScValue): string {
  switch (value.type) {
    case 'bool':
      return String(value.value);
    case 'void':
      return 'void';
    case 'bytes':
      return `0x${value.value}`;
    case 'vec':
      return `[${value.items.map(write).join(', ')}]`;
    case 'map':
      return `{${value.entries.map((entry) => `${write(entry.key)}: ${write(entry.value)}`).join(', ')}}`;
    case 'unsupported':
      return value.name;
    default:
      return value.value;
  }
}

export const toDisplayArgument = (value: DecodedScValue): DisplayArgument =>
  value.type === 'address'
    ? { kind: value.isContract ? 'contract' : 'account', value: value.value }
    : { kind: 'text', value: write(value) };
