// Long histories straight from a node: raw transactions by the thousand, of which an account needs two
// sums each. So the hexadecimal text is walked as it is; nothing is decoded that nobody asks for.

export type RawTransaction = { txid: string; hex: string };

export type Movement = {
  txid: string;
  type: 'sent' | 'recv' | 'self' | 'joint' | 'unknown';
  /** Satoshi that came out of the account's coins, and those that went to its addresses. */
  spent: number;
  received: number;
  /** Known when all coins were the account's. */
  fee?: number;
};

const DIGITS = new Uint8Array(128);
for (const [value, digit] of [...'0123456789abcdef'].entries()) {
  DIGITS[digit.charCodeAt(0)] = value;
  DIGITS[digit.toUpperCase().charCodeAt(0)] = value;
}

const byteAt = (hex: string, at: number) =>
  (DIGITS[hex.charCodeAt(at)]! << 4) | DIGITS[hex.charCodeAt(at + 1)]!;

const uint32At = (hex: string, at: number) =>
  (byteAt(hex, at) |
    (byteAt(hex, at + 2) << 8) |
    (byteAt(hex, at + 4) << 16) |
    (byteAt(hex, at + 6) << 24)) >>>
  0;

/** Six bytes as a number: enough to find what they belong to, which is then compared whole. */
const sixBytesAt = (hex: string, at: number) =>
  uint32At(hex, at) + (byteAt(hex, at + 8) | (byteAt(hex, at + 10) << 8)) * 2 ** 32;

/** Where in a script those six bytes are taken: inside its hash. */
const SCRIPT_MARK = 20;

function groupBy<T>(items: Iterable<T>, keyOf: (item: T) => number): Map<number, T[]> {
  const groups = new Map<number, T[]>();
  for (const item of items) {
    const key = keyOf(item);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return groups;
}

class Cursor {
  /** Counts digits, two for a byte. */
  at = 0;

  constructor(readonly hex: string) {}

  size(): number {
    const { hex, at } = this;
    const first = byteAt(hex, at);
    this.at += first < 0xfd ? 2 : first === 0xfd ? 6 : first === 0xfe ? 10 : 18;
    if (first < 0xfd) return first;
    const size = uint32At(hex, at + 2);
    return first === 0xfd ? size & 0xffff : size;
  }

  /** Stops at each input; there stand the id it spends from, reversed, and the output's index. */
  eachInput(visit: (at: number) => void): number {
    this.at = byteAt(this.hex, 8) === 0 ? 12 : 8;
    const count = this.size();
    for (let input = 0; input < count; input++) {
      visit(this.at);
      this.at += 72;
      const length = this.size();
      this.at += length * 2 + 8;
    }
    return count;
  }

  /** To be called behind the inputs. */
  eachOutput(visit: (index: number, value: number, script: number, length: number) => void): void {
    const { hex } = this;
    const count = this.size();
    for (let index = 0; index < count; index++) {
      const value = uint32At(hex, this.at) + uint32At(hex, this.at + 8) * 2 ** 32;
      this.at += 16;
      const length = this.size() * 2;
      visit(index, value, this.at, length);
      this.at += length;
    }
  }
}

type OwnCoin = { txid: string; index: number; value: number };

/** Whether an input names this coin. Ids stand there the other way round. */
function isSpentAt({ txid, index }: OwnCoin, hex: string, at: number): boolean {
  if (uint32At(hex, at + 64) !== index) return false;
  for (let byte = 0; byte < 32; byte++)
    if (byteAt(txid, 62 - 2 * byte) !== byteAt(hex, at + 2 * byte)) return false;
  return true;
}

function typeOf(inputs: number, own: number, received: number, total: number): Movement['type'] {
  if (own === 0) return received ? 'recv' : 'unknown';
  if (own < inputs) return 'joint';
  return received === total ? 'self' : 'sent';
}

/**
 * What each transaction of an account's whole history did to it, in the order given. The scripts are
 * the account's own, in lower-case hexadecimal.
 */
export function readMovements(
  transactions: readonly RawTransaction[],
  ownScripts: ReadonlySet<string>,
): Movement[] {
  const scripts = groupBy(ownScripts, (script) => sixBytesAt(script, script.length - SCRIPT_MARK));
  const coins: OwnCoin[] = [];
  const outputs = transactions.map(({ txid, hex }) => {
    const cursor = new Cursor(hex);
    let received = 0;
    let total = 0;
    cursor.eachInput(() => {});
    cursor.eachOutput((index, value, at, length) => {
      total += value;
      if (length < SCRIPT_MARK) return;
      const alike = scripts.get(sixBytesAt(hex, at + length - SCRIPT_MARK));
      if (!alike?.some((own) => own.length === length && hex.startsWith(own, at))) return;
      received += value;
      coins.push({ txid, index, value });
    });
    if (cursor.at > hex.length) throw new Error(`The transaction ${txid} is incomplete`);
    return { received, total };
  });

  // The last bytes of an id stand first where an input names it, the other way round.
  const coinsById = groupBy(coins, ({ txid }) => Number.parseInt(txid.slice(-12), 16));
  return transactions.map(({ txid, hex }, index) => {
    const { received, total } = outputs[index]!;
    let spent = 0;
    let own = 0;
    const count = new Cursor(hex).eachInput((at) => {
      const coin = coinsById.get(sixBytesAt(hex, at))?.find((one) => isSpentAt(one, hex, at));
      if (!coin) return;
      spent += coin.value;
      own++;
    });
    const type = typeOf(count, own, received, total);
    const isPaidAlone = type === 'sent' || type === 'self';
    return { txid, type, spent, received, ...(isPaidAlone && { fee: spent - total }) };
  });
}
