type Notation = { point: string; whole: Intl.NumberFormat };

const notations = new Map<string, Notation>();

function notationOf(locale: string): Notation {
  const known = notations.get(locale);
  if (known) return known;
  // Amounts are compared with the device's screen, which writes these figures.
  const whole = new Intl.NumberFormat(locale, {
    maximumFractionDigits: 0,
    numberingSystem: 'latn',
  });
  const example = new Intl.NumberFormat(locale, {
    minimumFractionDigits: 1,
    numberingSystem: 'latn',
  }).format(0.1);
  const notation = { point: example.replace(/\d/g, ''), whole };
  notations.set(locale, notation);
  return notation;
}

type Options = { locale: string; maximumDecimals?: number; isEllipsisAppended?: boolean };

/**
 * A decimal text in the locale's notation with every digit it has. Number formats take doubles on the
 * phone, and the last digits of an amount of ether would be wrong.
 */
export function writeExactNumber(
  value: string,
  { locale, maximumDecimals = Number.POSITIVE_INFINITY, isEllipsisAppended = false }: Options,
): string {
  const { point, whole } = notationOf(locale);
  const isNegative = value.startsWith('-');
  const [integer = '0', fraction = ''] = (isNegative ? value.slice(1) : value).split('.');
  const kept = fraction.slice(0, maximumDecimals).replace(/0+$/, '');
  const isCut = /[1-9]/.test(fraction.slice(maximumDecimals));
  const number = integer.length > 15 ? BigInt(integer) : Number(integer);
  const sign = isNegative && (number !== 0 || kept) ? '-' : '';
  const text = `${sign}${whole.format(number)}${kept && point + kept}`;
  return isCut && isEllipsisAppended ? `${text}…` : text;
}
