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

type Seen = { inputs: string[]; received: number; total: number };

/** Walks to the end of the outputs; `at` counts digits, two for a byte. */
function walk(
  { txid, hex }: RawTransaction,
  isOwn: (script: string) => boolean,
  onOwnOutput: (txid: string, index: number, value: number) => void,
): Seen {
  let at = 8;
  const readSize = () => {
    const first = byteAt(hex, at);
    at += 2;
    if (first < 0xfd) return first;
    const size = uint32At(hex, at);
    at += first === 0xfd ? 4 : first === 0xfe ? 8 : 16;
    return first === 0xfd ? size & 0xffff : size;
  };
  if (byteAt(hex, at) === 0) at += 4;

  const inputs: string[] = [];
  for (let count = readSize(); count > 0; count--) {
    inputs.push(hex.slice(at, at + 72));
    at += 72;
    const size = readSize();
    at += size * 2 + 8;
  }
  let received = 0;
  let total = 0;
  const outputCount = readSize();
  for (let index = 0; index < outputCount; index++) {
    const value = uint32At(hex, at) + uint32At(hex, at + 8) * 2 ** 32;
    at += 16;
    const size = readSize();
    total += value;
    if (isOwn(hex.slice(at, at + size * 2))) {
      received += value;
      onOwnOutput(txid, index, value);
    }
    at += size * 2;
  }
  if (at > hex.length) throw new Error(`The transaction ${txid} is incomplete`);
  return { inputs, received, total };
}

function reverseBytes(hex: string): string {
  let reversed = '';
  for (let at = hex.length - 2; at >= 0; at -= 2) reversed += hex[at]! + hex[at + 1]!;
  return reversed;
}

/** As an input names it: the id reversed, then the index. */
const outpoint = (txid: string, index: number) =>
  reverseBytes(txid) + reverseBytes(index.toString(16).padStart(8, '0'));

function typeOf(ownInputs: number, { inputs, received, total }: Seen): Movement['type'] {
  if (ownInputs === 0) return received ? 'recv' : 'unknown';
  if (ownInputs < inputs.length) return 'joint';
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
  const coins = new Map<string, number>();
  const seen = transactions.map((transaction) =>
    walk(
      transaction,
      (script) => ownScripts.has(script),
      (txid, index, value) => coins.set(outpoint(txid, index), value),
    ),
  );
  return seen.map((one, index) => {
    let spent = 0;
    let ownInputs = 0;
    for (const input of one.inputs) {
      const value = coins.get(input);
      if (value === undefined) continue;
      spent += value;
      ownInputs++;
    }
    const type = typeOf(ownInputs, one);
    const { received, total } = one;
    const { txid } = transactions[index]!;
    const isPaidAlone = type === 'sent' || type === 'self';
    return { txid, type, spent, received, ...(isPaidAlone && { fee: spent - total }) };
  });
}
