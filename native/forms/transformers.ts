import { getLocales } from 'expo-localization';
import { readDecimal, readInteger, type Separator } from './readAmount';

/**
 * From the text in a field to the text that is kept. Who hands in what was kept before as well gets it
 * back when the new text could be meant in two ways; otherwise the phone's notation decides.
 */
export type AmountTransformer = (text: string, previous?: string) => string;

const getDecimalSeparator = (): Separator =>
  getLocales()[0]?.decimalSeparator === ',' ? ',' : '.';

export const decimalTransformer: AmountTransformer = (text, previous) =>
  readDecimal(text, { decimalSeparator: getDecimalSeparator(), previous });

export const integerTransformer: AmountTransformer = (text, previous) =>
  readInteger(text, { decimalSeparator: getDecimalSeparator(), previous });

/**
 * Cuts, never rounds up: the amount may be all there is. A point at the end stays where decimals may
 * follow: without it, who types "0.5" key by key would get 5.
 */
export function truncateDecimals(
  amount: string | null | undefined,
  decimals: number,
): string | undefined {
  if (!amount) return undefined;
  const [whole, fraction = ''] = amount.split('.');
  return decimals > 0 && amount.includes('.') ? `${whole}.${fraction.slice(0, decimals)}` : whole;
}
