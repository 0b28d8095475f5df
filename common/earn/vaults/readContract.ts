import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { scheduleAction } from '@korvel/utils';
import type { Account } from '@velto-common/wallet-types';
import {
  type AbiFunction,
  type AbiInputs,
  decodeResult,
  encodeCall,
} from '@velto-networks/ethereum';

const PATIENCE_MS = 15_000;

/** Asks a contract of the account's network for a single value. */
export async function readContract<F extends AbiFunction>(
  { symbol, descriptor: from }: Account,
  to: string,
  fragment: F,
  inputs: AbiInputs<F>,
): Promise<string> {
  const data = encodeCall(fragment, inputs);
  const answer = await scheduleAction(
    () => getKorvelConnect().blockchainEvmRpcCall({ coin: asCoinSymbol(symbol), from, to, data }),
    { timeout: PATIENCE_MS },
  );
  if (!answer.success) throw new Error(answer.error.message);
  const [value] = decodeResult(fragment, answer.payload.data);
  return String(value);
}
