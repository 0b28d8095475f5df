import { bytesToUtf8, hexToBytes } from '@korvel/utils';
import type { CallPayload } from '../state/callSource';

/**
 * Whether a display shows every sign: the control characters, those without a width and those that turn the
 * writing round make another text of it. By their numbers, as the phone's engine lacks some classes of signs.
 */
const isReadable = (text: string): boolean =>
  [...text].every((sign) => {
    const code = sign.codePointAt(0) ?? 0;
    const isControl =
      (code < 0x20 && sign !== '\n' && sign !== '\t') || (code > 0x7e && code < 0xa0);
    const isUnseen =
      (code >= 0x200b && code <= 0x200f) ||
      (code >= 0x2028 && code <= 0x202e) ||
      (code >= 0x2060 && code <= 0x206f) ||
      code === 0xfeff ||
      code === 0xfffd;
    return !isControl && !isUnseen;
  });

function decode(hex: string): string {
  try {
    const text = bytesToUtf8(hexToBytes(hex.replace(/^0x/i, '')));
    return text && isReadable(text) ? text : hex;
  } catch {
    return hex;
  }
}

/** What is to be signed, in full: as the text that it is, or else all that was sent. */
export function readMessage(payload: CallPayload): string {
  const { message, hex, payload: cardano } = payload;
  if (typeof message === 'string') return hex ? decode(message) : message;
  if (typeof cardano === 'string') return decode(cardano);
  return JSON.stringify(payload, null, 2);
}
