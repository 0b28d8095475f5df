// The host sends a transaction in pieces, which the device turns into records of its own.
import type { MessageRecord, MessagesSchema } from '@korvel/messages';
import { bytesToHex, hexToBytes } from '@korvel/utils';
import type { Call } from '../../call';
import { dataError, ensure } from '../../failure';
import type { Wallet } from '../../keys/wallet';
import { addressOf, type ScriptType } from '../addresses';
import type { Coin } from '../coins';
import { checkPath } from '../paths';
import { reversed } from './bytes';
import { dataScript, scriptOfAddress, scriptOfKey } from './scripts';
import type { Input, InputKind, Output } from './transaction';

/**
 * `hash` keeps the id as the host wrote it, while `previousHash` holds the same bytes turned
 * round, as they are hashed.
 */
export type OwnInput = Input & { path: number[]; scriptType: ScriptType; hash: string };
/**
 * `shown` is the text for the user and stays undefined when `isChange` is true.
 */
export type OwnOutput = Output & { shown?: string; isChange: boolean };
/** A replacement names the transaction that it replaces, and where the piece stood in it. */
export type Replaced = { orig_hash?: string; orig_index?: number };

/** Each answer of the device carries the pieces that are finished meanwhile. */
export type Serialized = { signature_index?: number; signature?: string; serialized_tx?: string };

/**
 * Outputs take over the names that inputs use, so that one set of functions makes scripts and
 * addresses for both. A name outside this table yields undefined, which `ownOutput` refuses.
 */
const OUTPUT_SCRIPT_TYPES: Record<string, ScriptType> = {
  PAYTOADDRESS: 'SPENDADDRESS',
  PAYTOWITNESS: 'SPENDWITNESS',
  PAYTOP2SHWITNESS: 'SPENDP2SHWITNESS',
  PAYTOTAPROOT: 'SPENDTAPROOT',
};

/**
 * Makes one round trip: it sends a TxRequest, waits for the TxAck and unwraps the one field that
 * was wanted. An answer without that field ends in a data error, so callers never get undefined.
 * Finished pieces travel out with the same request.
 */
export async function ask<T extends keyof MessagesSchema.TxAck>(
  call: Call,
  wanted: T,
  request: { type: string; details?: MessageRecord; serialized?: Serialized },
): Promise<NonNullable<MessagesSchema.TxAck[T]>> {
  const { type: request_type, details, serialized } = request;
  const answer = await call.exchange('TxRequest', { request_type, details, serialized }, 'TxAck');
  const piece = answer[wanted];
  if (!piece) throw dataError(`The host gave something else than "${wanted}"`);
  return piece;
}

/**
 * Checks the path before deriving the key, and derives the spent script from that key instead of
 * taking one from the host. A missing sequence becomes 0xffffffff, the final one.
 */
export async function ownInput(
  call: Call,
  coin: Coin,
  wallet: Wallet,
  input: MessagesSchema.TxInput,
): Promise<OwnInput> {
  const { address_n: path = [], script_type: scriptType = 'SPENDADDRESS', multisig } = input;
  ensure(scriptType !== 'EXTERNAL' && scriptType !== 'SPENDMULTISIG', 'Unsupported script type');
  ensure(!multisig, 'Shared wallets are not supported');
  await checkPath(call, coin, path, scriptType);
  return {
    path,
    scriptType,
    hash: input.prev_hash,
    previousHash: reversed(hexToBytes(input.prev_hash)),
    previousIndex: input.prev_index,
    sequence: input.sequence ?? 0xffffffff,
    amount: BigInt(input.amount),
    script: scriptOfKey(scriptType, wallet.node(path).publicKey!),
  };
}

/**
 * Drops the last two levels, so 84'/0'/0'/0/0 and 84'/0'/0'/1/5 both leave 84'/0'/0'.
 */
const account = (path: readonly number[]) => path.slice(0, -2).join('/');

export async function ownOutput(
  call: Call,
  coin: Coin,
  wallet: Wallet,
  { output, inputs }: { output: MessagesSchema.TxOutputType; inputs: readonly OwnInput[] },
): Promise<OwnOutput> {
  const { address, address_n: path = [], op_return_data, script_type = 'PAYTOADDRESS' } = output;
  const amount = BigInt(output.amount);
  if (script_type === 'PAYTOOPRETURN') {
    const data = hexToBytes(op_return_data ?? '');
    ensure(!amount && !address && !path.length, 'Data outputs carry no money');
    // `dataScript` writes the length in a single byte, which this limit of 80 keeps valid.
    ensure(data.length > 0 && data.length <= 80, 'Invalid data');
    return {
      amount,
      script: dataScript(data),
      shown: `Data: ${bytesToHex(data)}`,
      isChange: false,
    };
  }
  // Without a path the output is never change, even if the address happens to belong to this
  // wallet, so it carries text to show.
  if (!path.length) {
    ensure(address, 'Missing address');
    return { amount, script: scriptOfAddress(coin, address), shown: address, isChange: false };
  }
  ensure(!address, 'Either an address or a path');
  const scriptType = OUTPUT_SCRIPT_TYPES[script_type];
  ensure(scriptType, 'Unsupported script type');
  await checkPath(call, coin, path, scriptType);
  const publicKey = wallet.node(path).publicKey!;
  const script = scriptOfKey(scriptType, publicKey);
  // Only outputs that go back to the paying account need no look.
  const isSameAccount = inputs.every(
    (input) => account(input.path) === account(path) && input.scriptType === scriptType,
  );
  // The chain must be 0 or 1 and the index at most 1,000,000. A path too short to have a chain
  // counts as 2 and fails, and so do hardened levels, which start at 0x80000000. With inputs from
  // the same account, .../1/5 is change and .../2/5 is shown.
  const isChange = isSameAccount && (path.at(-2) ?? 2) <= 1 && path.at(-1)! <= 1_000_000;
  return {
    amount,
    script,
    shown: isChange ? undefined : addressOf(coin, scriptType, publicKey),
    isChange,
  };
}

export const kindOf = (coin: Coin, scriptType: ScriptType): InputKind => {
  // The coin decides before the script type: a SPENDADDRESS input of Zcash or Bitcoin Cash would
  // otherwise be hashed as legacy. SPENDP2SHWITNESS falls through to segwit.
  if (coin.shortcut === 'ZEC') return 'zcash';
  if (coin.cashaddr) return 'bitcoin cash';
  if (scriptType === 'SPENDTAPROOT') return 'taproot';
  return scriptType === 'SPENDADDRESS' ? 'legacy' : 'segwit';
};
