export const strip = (hex: string): string => hex.replace(/^0x/i, '');

export const ensureHexPrefix = (hex?: string): string => `0x${strip(hex ?? '')}`;

/** Call data as the device takes it: with "0x", and whole bytes even where a zero was left out. */
export function sanitizeHex(hex: string): string {
  const digits = strip(hex);
  return `0x${digits.length % 2 ? '0' : ''}${digits}`;
}
