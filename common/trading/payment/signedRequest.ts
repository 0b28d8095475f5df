// A provider signs who is paid, how much, where, and what comes back for it (SLIP-24).
import type { PROTO } from '@korvel/connect';
import { settings } from '@korvel/settings';
import { concatBytes, getChunkSize, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { sha256 } from '@noble/hashes/sha2.js';

export type PaymentRequest = PROTO.PaymentRequest;
type Memo = NonNullable<PaymentRequest['memos']>[number];

/** The request has to be about this payment. Its amount is in the smallest unit. */
export type RequestedPayment = {
  /** SLIP-44 numbers the coins. */
  coinType: number;
  address: string;
  amount: string;
  /** Amounts have so many bytes: those in wei are longer. */
  amountSize: 8 | 32;
};

const MAGIC = Uint8Array.of(0x53, 0x4c, 0, 0x24);

const writeText = (text = '') => {
  const bytes = utf8ToBytes(text);
  return concatBytes(getChunkSize(bytes.length), bytes);
};

const writeNumber = (value: number | string, size = 4): Uint8Array =>
  Uint8Array.from({ length: size }, (_, place) =>
    Number((BigInt(value) >> BigInt(8 * place)) & 0xffn),
  );

function writeMemo(memo: Memo): Uint8Array {
  const { text_memo: text, refund_memo: refund, coin_purchase_memo: purchase } = memo;
  if (text) return concatBytes(writeNumber(1), writeText(text.text));
  if (refund) return concatBytes(writeNumber(2), writeText(refund.address));
  if (purchase) {
    const { coin_type, amount, address } = purchase;
    const texts = [amount, address].map(writeText);
    return concatBytes(writeNumber(3), writeNumber(coin_type), ...texts);
  }
  const { title, text: details } = memo.text_details_memo ?? {};
  return concatBytes(writeNumber(4), writeText(title), writeText(details));
}

export function isPaymentRequestSigned(
  { nonce = '', recipient_name, memos = [], signature }: PaymentRequest,
  { coinType, address, amount, amountSize }: RequestedPayment,
): boolean {
  const challenge = hexToBytes(nonce);
  const outputs = concatBytes(writeNumber(amount, amountSize), writeText(address));
  const digest = sha256(
    concatBytes(
      MAGIC,
      getChunkSize(challenge.length),
      challenge,
      writeText(recipient_name),
      getChunkSize(memos.length),
      ...memos.map(writeMemo),
      writeNumber(coinType),
      sha256(outputs),
    ),
  );
  try {
    const key = hexToBytes(settings.paymentRequestKey);
    return secp256k1.verify(hexToBytes(signature), digest, key, { prehash: false });
  } catch {
    // A signature that can't be read is as wrong as another one.
    return false;
  }
}
