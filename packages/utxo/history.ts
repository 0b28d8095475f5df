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

// Longer numbers are left to the engine: on the phone a loop over the digits costs several times that.
const wordAt = (hex: string, at: number) => Number.parseInt(hex.slice(at, at + 8), 16);

/** The same four bytes the other way round. */
const swap = (word: number) =>
  ((word << 24) | ((word & 0xff00) << 8) | ((word >>> 8) & 0xff00) | (word >>> 24)) >>> 0;

/** Walks one transaction; `at` counts digits, two for a byte. */
class Cursor {
  at = 0;
  hex = '';

  size(): number {
    const { hex } = this;
    const start = this.at + 2;
    const first = byteAt(hex, this.at);
    this.at = start + (first < 0xfd ? 0 : first === 0xfd ? 4 : first === 0xfe ? 8 : 16);
    if (first < 0xfd) return first;
    const size = swap(wordAt(hex, start));
    return first === 0xfd ? size & 0xffff : size;
  }

  /** Answers how many inputs follow. */
  start(hex: string): number {
    this.hex = hex;
    // Behind the version may stand the mark of transactions with witnesses.
    this.at = hex.startsWith('00', 8) ? 12 : 8;
    return this.size();
  }

  passInput(): void {
    this.at += 72;
    const length = this.size() * 2;
    this.at += length + 8;
  }

  value(): number {
    const { hex, at } = this;
    this.at += 16;
    const low = swap(wordAt(hex, at));
    return hex.startsWith('00000000', at + 8) ? low : low + swap(wordAt(hex, at + 8)) * 2 ** 32;
  }
}

/**
 * The account's coins, in columns: an object for each of them would cost more than reading it. They are
 * found by the last word of their ids, which stands first where an input names them.
 */
class OwnCoins {
  private readonly newest = new Map<number, number>();
  private readonly older: number[] = [];
  private readonly txids: string[] = [];
  private readonly indexes: number[] = [];
  private readonly values: number[] = [];
  private readonly scripts: string[] = [];

  add(txid: string, index: number, value: number, script: string): void {
    const key = wordAt(txid, 56);
    this.older.push(this.newest.get(key) ?? -1);
    this.newest.set(key, this.txids.length);
    this.txids.push(txid);
    this.indexes.push(index);
    this.values.push(value);
    this.scripts.push(script);
  }

  /** An input names the bytes of an id in the other order than explorers and nodes do. */
  private isNamedAt(coin: number, hex: string, at: number): boolean {
    const txid = this.txids[coin]!;
    for (let digit = 0; digit < 64; digit += 2)
      if (
        hex.charCodeAt(at + digit) !== txid.charCodeAt(62 - digit) ||
        hex.charCodeAt(at + digit + 1) !== txid.charCodeAt(63 - digit)
      )
        return false;
    return swap(wordAt(hex, at + 64)) === this.indexes[coin];
  }

  /** The coin that the input at this place spends; -1 for a stranger's. */
  findSpent(hex: string, at: number): number {
    let coin = this.newest.get(swap(wordAt(hex, at))) ?? -1;
    while (coin >= 0 && !this.isNamedAt(coin, hex, at)) coin = this.older[coin]!;
    return coin;
  }

  valueOf = (coin: number): number | undefined => this.values[coin];
  scriptOf = (coin: number): string | undefined => this.scripts[coin];
}

function typeOf(inputs: number, own: number, received: number, total: number): Movement['type'] {
  if (own === 0) return received ? 'recv' : 'unknown';
  if (own < inputs) return 'joint';
  return received === total ? 'self' : 'sent';
}

/** Told of each coin of the account's, with the script that locks it. */
type Listeners = {
  onReceived?: (script: string, value: number) => void;
  onSpent?: (script: string, value: number) => void;
};

/**
 * What each transaction of an account's whole history did to it, in the order given. The scripts are
 * the account's own. All texts are in lower-case hexadecimal, as nodes write them.
 */
export function readMovements(
  transactions: readonly RawTransaction[],
  ownScripts: ReadonlySet<string>,
  { onReceived, onSpent }: Listeners = {},
): Movement[] {
  const coins = new OwnCoins();
  const cursor = new Cursor();
  const received = new Float64Array(transactions.length);
  const total = new Float64Array(transactions.length);
  transactions.forEach(({ txid, hex }, place) => {
    for (let left = cursor.start(hex); left > 0; left--) cursor.passInput();
    const count = cursor.size();
    for (let index = 0; index < count; index++) {
      const value = cursor.value();
      const length = cursor.size() * 2;
      total[place]! += value;
      const script = hex.slice(cursor.at, cursor.at + length);
      if (ownScripts.has(script)) {
        received[place]! += value;
        coins.add(txid, index, value, script);
        onReceived?.(script, value);
      }
      cursor.at += length;
    }
    if (!(cursor.at <= hex.length)) throw new Error(`The transaction ${txid} is incomplete`);
  });

  return transactions.map(({ txid, hex }, place) => {
    const inputs = cursor.start(hex);
    let spent = 0;
    let own = 0;
    for (let left = inputs; left > 0; left--) {
      const coin = coins.findSpent(hex, cursor.at);
      const value = coins.valueOf(coin);
      if (value !== undefined) {
        own++;
        onSpent?.(coins.scriptOf(coin)!, value);
      }
      spent += value ?? 0;
      cursor.passInput();
    }
    const type = typeOf(inputs, own, received[place]!, total[place]!);
    const fee = type === 'sent' || type === 'self' ? spent - total[place]! : undefined;
    return { txid, type, spent, received: received[place]!, fee };
  });
}
