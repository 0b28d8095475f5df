import { randomBytes } from '@noble/hashes/utils.js';

/** An unpredictable whole number from `minimum` up to, not including, `maximum`. */
export function getRandomInt(minimum: number, maximum: number): number {
  const range = maximum - minimum;
  if (!(range >= 1 && range <= 2 ** 32))
    throw new RangeError(`no range from ${minimum} to ${maximum}`);
  const limit = 2 ** 32 - (2 ** 32 % range);
  for (;;) {
    const [a = 0, b = 0, c = 0, d = 0] = randomBytes(4);
    const value = ((a << 24) | (b << 16) | (c << 8) | d) >>> 0;
    // Values above the last full range would make small numbers more likely.
    if (value < limit) return minimum + (value % range);
  }
}

export const getRandomString = (length: number, alphabet: string): string =>
  Array.from({ length }, () => alphabet[getRandomInt(0, alphabet.length)]).join('');

/** Predictable, for ids and spreading load: never for anything secret. */
export const getWeakRandomInt = (minimum: number, maximum: number): number =>
  Math.floor(Math.random() * (maximum - minimum)) + minimum;

export const getWeakRandomId = (length: number): string =>
  Array.from({ length }, () => getWeakRandomInt(0, 36).toString(36)).join('');

/** Always the same number from 0 to `bound` - 1 for a text, spread evenly over texts. */
export function getIntegerInRangeFromString(text: string, bound: number): number {
  let hash = 0x811c9dc5;
  for (const byte of new TextEncoder().encode(text)) hash = Math.imul(hash ^ byte, 0x01000193);
  // FNV-1a alone leaves patterns in the low digits; this mixes them.
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b);
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35);
  return ((hash ^ (hash >>> 16)) >>> 0) % bound;
}
