// People type and paste amounts in the notation they know: "1,234.56", "1.234,56", "1 234,56". Read
// wrongly, an amount is off by a thousand; so what can be meant in two ways is refused.

import { toLatinNotation } from '@korvel/utils';

export type Separator = '.' | ',';

type Context = {
  /** How the phone's language separates decimals. */
  decimalSeparator: Separator;
  /** What the field held before. It tells typing from pasting. */
  previous?: string;
};

/** Whole groups of three, the first one shorter or equal: "1,234,567". */
const isGrouped = (text: string, separator: string): boolean => {
  const [first = '', ...groups] = text.split(separator);
  return /^[1-9]\d{0,2}$/.test(first) && groups.every((group) => /^\d{3}$/.test(group));
};

/** One figure or sign more or less than before, wherever it stands. */
export function isOneKeyAway(text: string, previous: string): boolean {
  if (Math.abs(text.length - previous.length) > 1) return false;
  let start = 0;
  while (start < previous.length && text[start] === previous[start]) start++;
  let end = 0;
  while (end < previous.length - start && text.at(-1 - end) === previous.at(-1 - end)) end++;
  return previous.length - start - end <= 1 && text.length - start - end <= 1;
}

const count = (text: string, separator: string) => text.split(separator).length - 1;

type Parts = { whole: string; fraction?: string };

/** Undefined when it is no amount, or more than one. */
function split(text: string, { decimalSeparator, previous }: Context): Parts | undefined {
  const points = count(text, '.');
  const commas = count(text, ',');
  if (points + commas === 0) return { whole: text };

  const last = text.lastIndexOf('.') > text.lastIndexOf(',') ? '.' : ',';
  const [whole = '', fraction = ''] = [
    text.slice(0, text.lastIndexOf(last)),
    text.slice(text.lastIndexOf(last) + 1),
  ];
  if (points + commas === 1) {
    const isGroupPossible = isGrouped(text, last);
    const isTyped = previous === undefined ? last === '.' : isOneKeyAway(text, previous);
    if (!isGroupPossible || isTyped) return { whole, fraction };
    if (previous !== undefined) return undefined;
    return decimalSeparator === last ? { whole, fraction } : { whole: whole + fraction };
  }
  if (!fraction && points + commas === 2) {
    // Typed key by key, "1,234.56" passes for 1.234 at first: the next separator tells that it was more.
    const [digits = '', group = ''] = whole.split(/[.,]/);
    if (/^[1-9]/.test(digits) && group.length === 3) return { whole: digits + group, fraction };
    // Any other second separator at the end is a slip of the finger.
    return split(whole, { decimalSeparator, previous });
  }
  if (points && commas) {
    const group = last === '.' ? ',' : '.';
    const isSound = count(text, last) === 1 && isGrouped(whole, group);
    return isSound ? { whole: whole.replaceAll(group, ''), fraction } : undefined;
  }
  return isGrouped(text, last) ? { whole: text.replaceAll(last, '') } : undefined;
}

/** An amount may stand beside its unit and behind a sign: "−0.5 BTC". Letters between figures may not. */
const AMOUNT_IN_TEXT = /^[^\d.,]*([\d.,]*)[^\d]*$/;
const GROUPING_SPACES = /(?<=\d)[\s'’](?=\d{3}(?!\d))/g;

/** Also in the figures of a phone that writes Arabic, Persian, Hindi or Bengali. */
function readParts(text: string, context: Context): Parts | undefined {
  const figures = AMOUNT_IN_TEXT.exec(toLatinNotation(text).replace(GROUPING_SPACES, ''))?.[1];
  return figures === undefined ? undefined : split(figures, context);
}

const withoutLeadingZeros = (digits: string) => digits.replace(/^0+(?=\d)/, '');

/** With a point, which may be the last character while somebody is still typing. */
export function readDecimal(text: string, context: Context): string {
  const parts = readParts(text, context);
  if (!parts) return context.previous ?? '';
  const { whole, fraction } = parts;
  if (!whole && fraction === undefined) return '';
  const integer = withoutLeadingZeros(whole) || '0';
  return fraction === undefined ? integer : `${integer}.${fraction}`;
}

export function readInteger(text: string, context: Context): string {
  const parts = readParts(text, context);
  // Half a satoshi does not exist, and leaving out its point would make five of it. So the point stays
  // where it was typed, and lets no figure behind it.
  if (!parts || parts.fraction) return context.previous ?? '';
  const whole = withoutLeadingZeros(parts.whole);
  return whole && parts.fraction !== undefined ? `${whole}.` : whole;
}
