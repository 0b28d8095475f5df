type HexOptions = { prefix?: 'allowed' | 'required' | 'prohibited'; allowEmpty?: boolean };

export function isHex(
  text: unknown,
  { prefix = 'allowed', allowEmpty = false }: HexOptions = {},
): text is string {
  if (typeof text !== 'string') return false;
  const hasPrefix = /^0x/i.test(text);
  if (hasPrefix ? prefix === 'prohibited' : prefix === 'required') return false;
  const digits = hasPrefix ? text.slice(2) : text;
  return digits ? /^[0-9a-f]+$/i.test(digits) : allowEmpty;
}

// biome-ignore lint/suspicious/noControlCharactersInRegex: ASCII begins with them
export const isAscii = (text: string): boolean => /^[\x00-\x7f]*$/.test(text);

export const countBytesInString = (text: string): number => new TextEncoder().encode(text).length;

/** Both the query and the searched text go through it: "Žluťoučký " is found by "zlutoucky". */
export const normalizeForSearch = (text: string): string =>
  text.normalize('NFKD').replace(/\p{M}/gu, '').toLowerCase().replace(/\s+/g, ' ').trim();

/** A text that every file system takes as a name, or nothing when nothing usable remains. */
export function sanitizeFilename(text: string): string | undefined {
  const safe = text
    .normalize('NFC')
    // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go
    .replace(/[\x00-\x1f\x7f<>:"/\\|?*\u202a-\u202e\u2066-\u2069]/g, '')
    .replace(/\s+/g, '_')
    .replace(/^[._]+|[._]+$/g, '');
  if (!safe || /^(con|prn|aux|nul|com\d|lpt\d)$/i.test(safe)) return undefined;
  return Array.from(safe).slice(0, 80).join('');
}

export function parseJSON<T = unknown>(
  text: string,
  reviver?: (key: string, value: unknown) => unknown,
): T | undefined {
  try {
    return JSON.parse(text, reviver) as T;
  } catch {
    return undefined;
  }
}

const LONG_WORD = /[0-9A-Za-z]{24,}/g;

/**
 * Extended keys, addresses, transaction ids and whatever else names somebody's money are long words with
 * figures in them; nothing that helps to find a fault is.
 */
export const hideIdentifiers = (text: string): string =>
  text.replace(LONG_WORD, (word) => (/\d/.test(word) ? '(hidden)' : word));
