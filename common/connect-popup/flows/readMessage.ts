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

type Message = (payload: CallPayload) => { text: unknown; isHex: boolean };
const plain: Message = ({ message, hex }) => ({ text: message, isHex: hex === true });

/** Where each method that signs a text looks for it. */
const messages: Record<string, Message> = {
  signMessage: plain,
  ethereumSignMessage: plain,
  solanaSignMessage: ({ message }) => ({ text: message, isHex: false }),
  cardanoSignMessage: ({ payload }) => ({ text: payload, isHex: true }),
};

/**
 * What is to be signed, in full: as the text that it is, or else all that was sent. A "message" that the method knows
 * nothing of is no part of the signature: it would stand on the screen in place of the payment.
 */
export function readMessage(method: string, payload: CallPayload): string {
  const read = Object.hasOwn(messages, method) ? messages[method] : undefined;
  const { text, isHex } = read?.(payload) ?? {};
  if (typeof text !== 'string') return JSON.stringify(payload, null, 2);
  return isHex ? decode(text) : text;
}
