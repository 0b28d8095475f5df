export const MAX_NAME_LENGTH = 100;

/** Names are shown on the device. One that is too long is refused, never cut: a cut name may mislead. */
export function sanitizeName(name: string, maxLength?: number): string | undefined {
  const clean = name
    // Tabs and line ends count as white space.
    // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go
    .replace(/[\x00-\x08\x0e-\x1f\x7f]/g, '')
    .replace(/\s+/g, ' ')
    .trim();
  return clean && (maxLength === undefined || clean.length <= maxLength) ? clean : undefined;
}
