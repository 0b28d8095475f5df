import { bytesToHex } from '@korvel/utils';
import { Address, xdr } from '@stellar/stellar-sdk/base';

type Halves = { hi: string; lo: string };
type Quarters = { hi_hi: string; hi_lo: string; lo_hi: string; lo_lo: string };

/** A contract value. Its type is the code that the network uses; numbers beyond 32 bits are decimal. */
export type DeviceScVal = { type: number } & (
  | { b: boolean }
  | { u32: number }
  | { i32: number }
  | { u64: string }
  | { i64: string }
  | { timepoint: string }
  | { duration: string }
  | { u128: Halves }
  | { i128: Halves }
  | { u256: Quarters }
  | { i256: Quarters }
  /** In hex, and so are strings: they need not be text. */
  | { bytes: string }
  | { string: string }
  | { symbol: string }
  | { vec: DeviceScVal[] }
  | { map: { key: DeviceScVal; value: DeviceScVal }[] }
  | { address: string }
  /** Nothing, as a value. */
  | Record<never, never>
);

const writeHalves = ({ hi, lo }: { hi: bigint; lo: bigint }): Halves => ({
  hi: String(hi),
  lo: String(lo),
});

const writeQuarters = ({ hiHi, hiLo, loHi, loLo }: xdr.Uint256Parts | xdr.Int256Parts) => ({
  hi_hi: String(hiHi),
  hi_lo: String(hiLo),
  lo_hi: String(loHi),
  lo_lo: String(loLo),
});

export const writeAddress = (address: xdr.ScAddress): string =>
  Address.fromScAddress(address).toString();

function writeContent(value: xdr.ScVal) {
  switch (value.type) {
    case 'scvBool':
      return { b: value.b };
    case 'scvVoid':
      return {};
    case 'scvU32':
      return { u32: value.u32 };
    case 'scvI32':
      return { i32: value.i32 };
    case 'scvU64':
      return { u64: String(value.u64) };
    case 'scvI64':
      return { i64: String(value.i64) };
    case 'scvTimepoint':
      return { timepoint: String(value.timepoint) };
    case 'scvDuration':
      return { duration: String(value.duration) };
    case 'scvU128':
      return { u128: writeHalves(value.u128) };
    case 'scvI128':
      return { i128: writeHalves(value.i128) };
    case 'scvU256':
      return { u256: writeQuarters(value.u256) };
    case 'scvI256':
      return { i256: writeQuarters(value.i256) };
    case 'scvBytes':
      return { bytes: bytesToHex(value.bytes.toBytes()) };
    case 'scvString':
      return { string: bytesToHex(value.str.bytes) };
    case 'scvSymbol':
      return { symbol: value.sym.toStringStrict() };
    case 'scvVec':
      if (!value.vec) throw new Error('SCV_VEC with a null vector is not supported');
      return { vec: value.vec.map(toDeviceScVal) };
    case 'scvMap':
      if (!value.map) throw new Error('SCV_MAP with a null map is not supported');
      return {
        map: value.map.map(({ key, val }) => ({
          key: toDeviceScVal(key),
          value: toDeviceScVal(val),
        })),
      };
    case 'scvAddress':
      return { address: writeAddress(value.address) };
    default:
      throw new Error(`Unsupported SCVal type: ${value.type}`);
  }
}

export function toDeviceScVal(value: xdr.ScVal): DeviceScVal {
  return { type: xdr.ScValType.fromName(value.type).value, ...writeContent(value) };
}
