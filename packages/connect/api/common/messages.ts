import { bytesToHex, hexToBytes, isHex, utf8ToBytes } from '@korvel/utils';
import type { Device } from '../../device/Device';
import { TypedError } from '../../errors';

/** What a device of the first generation has room for. */
const QA10_MAX_MESSAGE_BYTES = 1024;

/** A message given as hex, as the device takes it. Half a byte too many is a mistake, not a message. */
export function messageToHex(message: string): string {
  const digits = message.replace(/^0x/i, '');
  if (digits.length % 2 || !isHex(digits, { prefix: 'prohibited', allowEmpty: true }))
    throw TypedError('Method_InvalidParameter', 'Message is not hexadecimal');
  return digits.toLowerCase();
}

/** For the eyes of the user: what is no text stays in hex. */
export function hexToText(hex: string): string {
  const digits = messageToHex(hex);
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(hexToBytes(digits));
  } catch {
    return digits;
  }
}

export const getMessageHex = ({ message, hex }: { message: string; hex?: boolean }): string =>
  hex ? messageToHex(message) : bytesToHex(utf8ToBytes(message));

export function validateZenta1MessageSize(device: Device, messageHex: string): void {
  if (device.features?.internal_model === 'QA10' && messageHex.length > QA10_MAX_MESSAGE_BYTES * 2)
    throw TypedError('Method_InvalidParameter', 'Message is too long for this device');
}
