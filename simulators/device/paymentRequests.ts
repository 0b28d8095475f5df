// In a payment request (SLIP-24) the recipient asks in signed words: the device names who is paid and what comes
// back for it, in place of an address that nobody can check.
import type { MessagesSchema } from '@korvel/messages';
import { bytesToHex, concatBytes, getChunkSize, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import type { Call } from './call';
import { dataError, ensure } from './failure';
import { symmetricKey } from './keys/symmetric';
import type { Wallet } from './keys/wallet';

/** The firmware believes requests that this key has signed. Its private half is in `simulators/services/trading`. */
const KEY = '020745f3d277c1651ee4d4e11f88366b4affae1dee9d9c0e5c37224ff0d6f3bc0d';
const MAGIC = Uint8Array.of(0x53, 0x4c, 0, 0x24);
const MEMOS = { text: 1, refund: 2, purchase: 3, details: 4 } as const;

type Request = MessagesSchema.PaymentRequest;
type Memo = MessagesSchema.PaymentRequestMemo;
/** `amountSize` counts bytes. Amounts in wei are longer than the eight that suffice elsewhere. */
export type Paid = {
  slip44: number;
  amountSize?: number;
  outputs: readonly { amount: bigint; address: string }[];
};

const text = (value = '') => {
  const bytes = utf8ToBytes(value);
  return concatBytes(getChunkSize(bytes.length), bytes);
};

function littleEndian(value: bigint | number, size = 4): Uint8Array {
  const bytes = new Uint8Array(size);
  for (let index = 0, rest = BigInt(value); rest; index++, rest >>= 8n)
    bytes[index] = Number(rest & 0xffn);
  return bytes;
}

function writeMemo({
  text_memo,
  refund_memo,
  coin_purchase_memo: purchase,
  text_details_memo,
}: Memo): Uint8Array {
  if (text_memo) return concatBytes(littleEndian(MEMOS.text), text(text_memo.text));
  if (refund_memo) return concatBytes(littleEndian(MEMOS.refund), text(refund_memo.address));
  if (purchase)
    return concatBytes(
      littleEndian(MEMOS.purchase),
      littleEndian(purchase.coin_type),
      text(purchase.amount),
      text(purchase.address),
    );
  if (!text_details_memo) throw dataError('Unrecognized memo type in payment request memo');
  const { title, text: details } = text_details_memo;
  return concatBytes(littleEndian(MEMOS.details), text(title), text(details));
}

/** Hashes what the recipient signs. */
export function digestOfPaymentRequest(
  { nonce = '', recipient_name, memos = [] }: Pick<Request, 'nonce' | 'recipient_name' | 'memos'>,
  { slip44, amountSize = 8, outputs }: Paid,
): Uint8Array {
  const paid = outputs.map(({ amount, address }) =>
    concatBytes(littleEndian(amount, amountSize), text(address)),
  );
  const known = hexToBytes(nonce);
  return sha256(
    concatBytes(
      MAGIC,
      concatBytes(getChunkSize(known.length), known),
      text(recipient_name),
      getChunkSize(memos.length),
      ...memos.map(writeMemo),
      littleEndian(slip44),
      sha256(concatBytes(...paid)),
    ),
  );
}

/** Makes the mark by which the device recognises an address of its own later. */
export function addressMac({ seed }: Wallet, slip44: number, address: string): string {
  const key = symmetricKey(seed, ['SLIP-0024', 'Address MAC key']);
  return bytesToHex(hmac(sha256, key, concatBytes(littleEndian(slip44), text(address))));
}

function checkMemos(wallet: Wallet, slip44: number, memos: readonly Memo[]): void {
  for (const { refund_memo: refund, coin_purchase_memo: purchase } of memos) {
    const own = purchase ?? refund;
    const coinType = purchase?.coin_type ?? slip44;
    const isOwn = !own || own.mac === addressMac(wallet, coinType, own.address);
    ensure(isOwn, 'Invalid address MAC');
  }
}

function isSigned(request: Request, paid: Paid): boolean {
  try {
    const signature = hexToBytes(request.signature);
    const digest = digestOfPaymentRequest(request, paid);
    return secp256k1.verify(signature, digest, hexToBytes(KEY), { prehash: false });
  } catch {
    return false;
  }
}

/** Says what comes back, where the request tells it. */
const describe = ({ coin_purchase_memo: purchase, text_details_memo, text_memo }: Memo) => {
  if (purchase)
    return [
      { label: 'You get', text: purchase.amount },
      { label: 'At your address', text: purchase.address },
    ];
  if (text_details_memo)
    return [{ label: text_details_memo.title ?? '', text: text_details_memo.text ?? '' }];
  return text_memo ? [{ text: text_memo.text }] : [];
};

/** Refuses what isn't signed word for word; then the user sees it. */
export async function confirmPaymentRequest(
  call: Call,
  request: Request,
  { write, ...paid }: Paid & { write: (amount: bigint) => string },
): Promise<void> {
  const { nonce, memos = [], recipient_name, amount } = request;
  const expected = call.device.nonce;
  call.device.nonce = undefined;
  ensure(nonce || !memos.length, 'Missing nonce in payment request');
  ensure(!nonce || nonce === expected, 'Invalid nonce in payment request');
  checkMemos(await call.wallet(), paid.slip44, memos);
  const sum = paid.outputs.reduce((total, output) => total + output.amount, 0n);
  const isRight =
    amount === undefined || amount === bytesToHex(littleEndian(sum, paid.amountSize ?? 8));
  ensure(isRight, 'Invalid amount in payment request');
  ensure(isSigned(request, paid), 'Invalid signature in payment request');
  await call.confirm({
    name: 'confirm_payment_request',
    title: 'Provider',
    lines: [{ text: recipient_name }],
    yes: 'Continue',
  });
  await call.confirm({
    name: 'confirm_trade',
    title: 'Trade',
    lines: [{ label: 'You send', text: write(sum) }, ...memos.flatMap(describe)],
    yes: 'Continue',
  });
}
