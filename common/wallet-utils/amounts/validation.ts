import { COMPOSE_ERROR_TYPES } from '@velto-common/wallet-constants';

/** "0.5", "12", "12." and the like: no sign, exponent or leading zero, no decimals too many. */
export const isDecimalsValid = (text: string, decimals: number): boolean =>
  new RegExp(`^(?:0|0\\.\\d{0,${decimals}}|[1-9]\\d*(?:\\.\\d{0,${decimals}})?)$`).test(text);

export const isInteger = (text: string): boolean => /^(?:0|[1-9]\d*)$/.test(text);

/** Whole bytes in hexadecimal. After a prefix, a leading zero may be missing. */
export function isHexValid(text: string, prefix?: string): boolean {
  const hasPrefix = prefix !== undefined && prefix !== '' && text.startsWith(prefix);
  const digits = hasPrefix ? text.slice(prefix.length) : text;
  const bytes = hasPrefix && digits.length % 2 ? `0${digits}` : digits;
  return bytes.length % 2 === 0 && /^[0-9a-f]+$/i.test(bytes);
}

const COMPOSE_ERRORS: readonly unknown[] = Object.values(COMPOSE_ERROR_TYPES);

/** The fields of a form whose errors came from composing, such as "outputs.1.amount". */
export function findComposeErrors(errors: unknown, prefix?: string): string[] {
  if (typeof errors !== 'object' || errors === null) return [];
  return Object.entries(errors).flatMap(([field, error]) => {
    if (!error) return [];
    if (Array.isArray(error))
      return error.flatMap((output, index) => findComposeErrors(output, `outputs.${index}`));
    if (!COMPOSE_ERRORS.includes(error.type)) return [];
    return prefix ? `${prefix}.${field}` : field;
  });
}
