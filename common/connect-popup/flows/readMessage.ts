import { bytesToUtf8, hasUnseenSigns, hexToBytes } from '@korvel/utils';
import type { CallPayload } from '../state/callSource';

/** What bytes that are no text turn into. */
const UNREADABLE = '\ufffd';

function decode(hex: string): string {
  try {
    const text = bytesToUtf8(hexToBytes(hex.replace(/^0x/i, '')));
    return text && !text.includes(UNREADABLE) && !hasUnseenSigns(text) ? text : hex;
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
