import type { MessagesSchema } from '@korvel/messages';
import { bytesToHex } from '@korvel/utils';
import { TypedError } from '../../errors';

type PaymentRequest = MessagesSchema.PaymentRequest;

/** Amounts in wei are longer than the 8 bytes that suffice elsewhere. */
export const PAYMENT_REQUEST_AMOUNT_BYTES = { DEFAULT: 8, EVM: 32 } as const;

/** Callers give the amount as a decimal number; the device takes little-endian bytes, as SLIP-24 does. */
export function encodePaymentRequestAmount(
  request: PaymentRequest,
  byteCount: number,
): PaymentRequest {
  const { amount } = request;
  if (amount === undefined) return request;
  if (!/^\d+$/.test(amount) || BigInt(amount) >> BigInt(byteCount * 8))
    throw TypedError('Method_InvalidParameter', 'The amount of the payment request is not valid');
  const bytes = new Uint8Array(byteCount);
  for (let index = 0, rest = BigInt(amount); rest; index++, rest >>= 8n)
    bytes[index] = Number(rest & 0xffn);
  return { ...request, amount: bytesToHex(bytes) };
}
