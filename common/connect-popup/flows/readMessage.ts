import { bytesToUtf8, hexToBytes } from '@korvel/utils';
import type { CallPayload } from '../state/callSource';

// Signs that a display leaves out, or that turn the writing round: with them a text reads as another one.
const UNSEEN = /[^\P{C}\n\t]/u;

function decode(hex: string): string {
  try {
    const digits = hex.replace(/^0x/i, '');
    const text = bytesToUtf8(hexToBytes(digits));
    return text && !UNSEEN.test(text) && !text.includes('\uFFFD') ? text : hex;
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
