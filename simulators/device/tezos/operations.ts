// Tezos operations are shown to the user, and written as the network reads them.
import type { MessagesSchema } from '@korvel/messages';
import { concatBytes, hexToBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { createBase58check } from '@scure/base';
import { inGroups } from '../accounts';
import { inUnits } from '../amounts';
import type { Call } from '../call';
import type { Line } from '../display';
import { ensure } from '../failure';

type Request = MessagesSchema.TezosSignTx;

const PREFIX = {
  tz1: [6, 161, 159],
  tz2: [6, 161, 161],
  tz3: [6, 161, 164],
  KT1: [2, 90, 121],
  edpk: [13, 15, 37, 217],
  edsig: [9, 245, 205, 134, 18],
  o: [5, 116],
};
const ACCOUNTS = ['tz1', 'tz2', 'tz3'] as const;
const TAGS = { reveal: 107, transaction: 108, origination: 109, delegation: 110 };

const base58check = createBase58check(sha256);
export const write = (prefix: keyof typeof PREFIX, bytes: Uint8Array) =>
  base58check.encode(concatBytes(Uint8Array.from(PREFIX[prefix]), bytes));

/** Writes seven bits a byte, the lowest first. */
function number(value: string | number): Uint8Array {
  const groups: number[] = [];
  let rest = BigInt(value);
  for (; rest > 127n; rest >>= 7n) groups.push(Number(rest & 127n) | 128);
  return Uint8Array.of(...groups, Number(rest));
}

function bytes(hex: string, length: number): Uint8Array {
  const content = hexToBytes(hex);
  ensure(content.length === length, 'Invalid operation');
  return content;
}

const optional = (hex: string | undefined) =>
  hex ? concatBytes(Uint8Array.of(0xff), hexToBytes(hex)) : Uint8Array.of(0);

type Common = Pick<
  NonNullable<Request['delegation']>,
  'source' | 'fee' | 'counter' | 'gas_limit' | 'storage_limit'
>;
const common = (tag: number, { source, fee, counter, gas_limit, storage_limit }: Common) =>
  concatBytes(
    Uint8Array.of(tag),
    bytes(source, 21),
    ...[fee, counter, gas_limit, storage_limit].map(number),
  );

const isOriginated = ({ tag }: { tag: string | number }) => tag === 1 || tag === 'Originated';

export function encodeOperation(request: Request): Uint8Array {
  const { reveal, transaction, origination, delegation, proposal, ballot } = request;
  ensure(
    [transaction, origination, delegation].filter(Boolean).length === 1 && !proposal && !ballot,
    'Invalid operation',
  );
  const parts = [bytes(request.branch, 32)];
  // Only keys of the newest kind prove that they are no forgery.
  const noProof = Uint8Array.of(0);
  if (reveal) parts.push(common(TAGS.reveal, reveal), bytes(reveal.public_key, 33), noProof);
  if (transaction) {
    const { amount, destination, parameters } = transaction;
    ensure(!transaction.parameters_manager, 'Calls of old contracts are not supported');
    parts.push(
      common(TAGS.transaction, transaction),
      number(amount),
      Uint8Array.of(Number(isOriginated(destination))),
      bytes(destination.hash, 21),
      optional(parameters),
    );
  }
  if (origination)
    parts.push(
      common(TAGS.origination, origination),
      number(origination.balance),
      optional(origination.delegate),
      hexToBytes(origination.script),
    );
  if (delegation) parts.push(common(TAGS.delegation, delegation), optional(delegation.delegate));
  return concatBytes(...parts);
}

function writeAccount(hash: string): string {
  const [kind = 0, ...content] = hexToBytes(hash);
  const prefix = ACCOUNTS[kind];
  ensure(prefix, 'Invalid address');
  return write(prefix, Uint8Array.from(content));
}

const inTez = (amount: string | number) => inUnits(BigInt(amount), 6, 'XTZ');

export async function reviewOperation(call: Call, request: Request): Promise<void> {
  const { reveal, transaction, origination, delegation, chunkify } = request;
  const show = (address: string) => (chunkify ? inGroups(address) : address);
  const confirm = (title: string, lines: Line[]) =>
    call.confirm({
      code: 'ButtonRequest_ConfirmOutput',
      name: 'confirm_output',
      title,
      lines,
      yes: 'Continue',
    });
  if (transaction) {
    const { destination, amount } = transaction;
    const recipient = isOriginated(destination)
      ? write('KT1', hexToBytes(destination.hash).subarray(0, 20))
      : writeAccount(destination.hash);
    await confirm('Send', [
      { label: 'Recipient', text: show(recipient) },
      { label: 'Amount', text: inTez(amount) },
    ]);
  }
  if (origination)
    await confirm('Create a contract', [{ label: 'Balance', text: inTez(origination.balance) }]);
  if (delegation)
    await confirm('Delegate', [{ label: 'To', text: show(writeAccount(delegation.delegate)) }]);
  const fees = [reveal, transaction, origination, delegation].map((one) => BigInt(one?.fee ?? 0));
  await call.confirm({
    code: 'ButtonRequest_SignTx',
    name: 'confirm_total',
    title: 'Sign?',
    lines: [{ label: 'Fee', text: inTez(fees.reduce((sum, fee) => sum + fee, 0n).toString()) }],
    yes: 'Hold to sign',
  });
}
