import { toLatinNotation } from '@korvel/utils';
import { dateFormatterOptions } from '@velto-common/wallet-constants';
import { format as formatDate } from 'date-fns/format';
import type { FormattersConfig } from './config';
import { makeFormatter } from './makeFormatter';

type Moment = Date | number;

export const prepareTimeFormatter = ({
  is24HourFormat,
}: Pick<FormattersConfig, 'is24HourFormat'>) =>
  makeFormatter<Moment>(
    (value) => formatDate(value, is24HourFormat ? 'HH:mm' : 'hh:mm a'),
    'TimeFormatter',
  );

const HEBREW_OR_ARABIC = /[\u05d0-\u05ea\u0620-\u064a]/;

/** The phone's language can be one that the app lacks: its date then stands within a line of ours. */
function writeDate(format: Intl.DateTimeFormat, value: Moment): string {
  const text = toLatinNotation(format.format(value));
  return HEBREW_OR_ARABIC.test(text) ? `\u2067${text}\u2069` : text;
}

type DateStyle = 'long' | 'short';

export function prepareDateTimeFormatter({
  is24HourFormat,
}: Pick<FormattersConfig, 'is24HourFormat'>) {
  // Making one is slow, writing with it is not; a list of transactions asks for hundreds.
  const made = new Map<DateStyle, Intl.DateTimeFormat>();
  const formatOf = (style: DateStyle) => {
    const known = made.get(style);
    if (known) return known;
    const created = new Intl.DateTimeFormat(undefined, {
      ...dateFormatterOptions,
      month: style === 'long' ? 'long' : '2-digit',
      day: style === 'long' ? 'numeric' : '2-digit',
      hour: '2-digit',
      minute: '2-digit',
      numberingSystem: 'latn',
      // Without a cycle the hour after midnight would be the 24th.
      ...(is24HourFormat ? { hourCycle: 'h23' } : { hour12: true }),
    });
    made.set(style, created);
    return created;
  };
  return makeFormatter<Moment | null | undefined, { dateStyle?: DateStyle }, string | null>(
    (value, { dateStyle }) =>
      value ? writeDate(formatOf(dateStyle === 'long' ? 'long' : 'short'), value) : null,
    'DateTimeFormatter',
  );
}

export function prepareDateFormatter({ locale }: Pick<FormattersConfig, 'locale'>) {
  let made: Intl.DateTimeFormat | undefined;
  return makeFormatter<Moment>((value) => {
    made ??= new Intl.DateTimeFormat(locale, { dateStyle: 'medium', numberingSystem: 'latn' });
    return writeDate(made, value);
  }, 'DateFormatter');
}

export const MonthNameFormatter = makeFormatter<Moment>(
  (value) => formatDate(value, 'MMMM yyyy'),
  'MonthNameFormatter',
);
