import { concatBytes, getChunkSize } from '@korvel/utils';

export type TransactionInput = {
  /** The id of the transaction it spends from, in the order of the hash, not as explorers show it. */
  hash: Uint8Array;
  index: number;
  script: Uint8Array;
  sequence: number;
  witness: Uint8Array[];
};

export type TransactionOutput = { value: bigint; script: Uint8Array };

/** Reads little-endian fields one after another; throws where the bytes end too early. */
export class ByteReader {
  position = 0;
  private readonly view: DataView;

  constructor(readonly bytes: Uint8Array) {
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  }

  private advance(count: number): number {
    const start = this.position;
    if (start + count > this.bytes.length)
      throw new Error(
        `The transaction ends at byte ${this.bytes.length}, in the middle of a field`,
      );
    this.position += count;
    return start;
  }

  get left(): number {
    return this.bytes.length - this.position;
  }

  uint8 = () => this.view.getUint8(this.advance(1));
  uint32 = () => this.view.getUint32(this.advance(4), true);
  int32 = () => this.view.getInt32(this.advance(4), true);
  uint64 = () => this.view.getBigUint64(this.advance(8), true);

  /** A count of one to nine bytes. */
  size(): number {
    const first = this.uint8();
    if (first < 0xfd) return first;
    if (first === 0xfd) return this.view.getUint16(this.advance(2), true);
    if (first === 0xfe) return this.uint32();
    const size = Number(this.uint64());
    if (!Number.isSafeInteger(size)) throw new Error('A field of the transaction is too long');
    return size;
  }

  slice(count: number): Uint8Array {
    const start = this.advance(count);
    return this.bytes.slice(start, start + count);
  }

  /** Bytes after their own count. */
  sized = () => this.slice(this.size());

  list<T>(read: () => T, count = this.size()): T[] {
    const items: T[] = [];
    for (let index = 0; index < count; index++) items.push(read());
    return items;
  }
}

export function littleEndian(value: number | bigint, byteCount: 4 | 8): Uint8Array {
  const bytes = new Uint8Array(byteCount);
  const view = new DataView(bytes.buffer);
  if (byteCount === 8) view.setBigUint64(0, BigInt(value), true);
  else view.setUint32(0, Number(value), true);
  return bytes;
}

export const withSize = (bytes: Uint8Array): Uint8Array =>
  concatBytes(getChunkSize(bytes.length), bytes);

export const sizedList = (items: Uint8Array[]): Uint8Array =>
  concatBytes(getChunkSize(items.length), ...items);

export const writeOutpoint = ({ hash, index }: Pick<TransactionInput, 'hash' | 'index'>) =>
  concatBytes(hash, littleEndian(index, 4));

export const writeInput = (input: TransactionInput): Uint8Array =>
  concatBytes(writeOutpoint(input), withSize(input.script), littleEndian(input.sequence, 4));

export const writeOutput = ({ value, script }: TransactionOutput): Uint8Array =>
  concatBytes(littleEndian(value, 8), withSize(script));
