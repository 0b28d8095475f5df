/**
 * Signs that no display shows, or that turn the writing round: with them a text reads as another one. By their
 * numbers, as the phone's engine lacks some classes of signs. Those that join letters and pictures are no danger.
 */
function isUnseen(sign: string): boolean {
  const code = sign.codePointAt(0) ?? 0;
  return (
    (code < 0x20 && sign !== '\n' && sign !== '\t') ||
    (code > 0x7e && code < 0xa0) ||
    [0xad, 0x61c, 0x115f, 0x1160, 0x180e, 0x200b, 0x200e, 0x200f, 0x3164, 0xfeff].includes(code) ||
    (code >= 0x2028 && code <= 0x202e) ||
    (code >= 0x2060 && code <= 0x206f) ||
    (code >= 0xd800 && code <= 0xdfff) ||
    (code >= 0xe0000 && code <= 0xe0fff)
  );
}

export const hasUnseenSigns = (text: string): boolean => [...text].some(isUnseen);

/** Writes them by their numbers, so that they are seen and do nothing. */
export const spellUnseenSigns = (text: string): string =>
  hasUnseenSigns(text)
    ? [...text]
        .map((sign) =>
          isUnseen(sign)
            ? `[U+${(sign.codePointAt(0) ?? 0).toString(16).toUpperCase().padStart(4, '0')}]`
            : sign,
        )
        .join('')
    : text;
