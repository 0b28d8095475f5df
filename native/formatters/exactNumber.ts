type Notation = {
  point: string;
  group: string;
  /** From how many figures on groups are parted: Spanish writes 1234, but 12.345. */
  leastGrouped: number;
  /** For notations whose groups are not all of three figures, as in India. */
  writeWhole?: (digits: string) => string;
};

const notations = new Map<string, Notation>();

function readNotation(locale: string): Notation {
  // Amounts are compared with the device's screen, which writes these figures.
  const { format } = new Intl.NumberFormat(locale, { numberingSystem: 'latn' });
  const [, group, second] = /^1(\D+)234(\D+)567$/.exec(format(1_234_567)) ?? [];
  const isRegular = group !== undefined && group === second;
  return {
    point: format(0.1).replace(/\d/g, ''),
    group: group ?? '',
    leastGrouped: /\D/.test(format(1234)) ? 4 : 5,
    writeWhole: isRegular ? undefined : (digits) => format(BigInt(digits)),
  };
}

function notationOf(locale: string): Notation {
  const notation = notations.get(locale) ?? readNotation(locale);
  notations.set(locale, notation);
  return notation;
}

function writeWhole(digits: string, { group, leastGrouped, writeWhole: write }: Notation): string {
  if (write) return write(digits);
  if (digits.length < leastGrouped) return digits;
  let end = digits.length - 3;
  let text = digits.slice(end);
  for (; end > 3; end -= 3) text = digits.slice(end - 3, end) + group + text;
  return digits.slice(0, end) + group + text;
}

const ZERO = 48;

type Options = { locale: string; maximumDecimals?: number; isEllipsisAppended?: boolean };

/**
 * A plain decimal text in the locale's notation, with every digit it has. Number formats take doubles
 * on the phone: the last digits of an amount of ether would be wrong, and long lists slow.
 */
export function writeExactNumber(
  value: string,
  { locale, maximumDecimals = Number.POSITIVE_INFINITY, isEllipsisAppended = false }: Options,
): string {
  const notation = notationOf(locale);
  const start = value.startsWith('-') ? 1 : 0;
  const point = value.indexOf('.');
  const whole = writeWhole(value.slice(start, point < 0 ? undefined : point) || '0', notation);
  let end = value.length;
  if (point >= 0) while (value.charCodeAt(end - 1) === ZERO) end--;
  const decimals = point < 0 ? 0 : end - point - 1;
  let kept = Math.min(decimals, maximumDecimals);
  while (kept > 0 && value.charCodeAt(point + kept) === ZERO) kept--;

  const text = kept > 0 ? whole + notation.point + value.slice(point + 1, point + 1 + kept) : whole;
  const signed = start && (kept > 0 || whole !== '0') ? `-${text}` : text;
  return isEllipsisAppended && decimals > maximumDecimals ? `${signed}…` : signed;
}
