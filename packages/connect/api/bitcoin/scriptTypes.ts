import type { PaymentType } from '@korvel/utxo';
import { getScriptType, type InputScriptType } from '../../utils/paths';

type OutputScriptType =
  | 'PAYTOADDRESS'
  | 'PAYTOSCRIPTHASH'
  | 'PAYTOMULTISIG'
  | 'PAYTOOPRETURN'
  | 'PAYTOWITNESS'
  | 'PAYTOP2SHWITNESS'
  | 'PAYTOTAPROOT';

/** What the device calls the kinds of coins, as inputs and as outputs. */
const KINDS: { payment: PaymentType; input: InputScriptType; output: OutputScriptType }[] = [
  { payment: 'p2pkh', input: 'SPENDADDRESS', output: 'PAYTOADDRESS' },
  { payment: 'p2sh', input: 'SPENDP2SHWITNESS', output: 'PAYTOP2SHWITNESS' },
  { payment: 'p2wpkh', input: 'SPENDWITNESS', output: 'PAYTOWITNESS' },
  { payment: 'p2tr', input: 'SPENDTAPROOT', output: 'PAYTOTAPROOT' },
];

/** Nothing for shared wallets and strangers' inputs. */
export const getPaymentType = (scriptType: string): PaymentType | undefined =>
  KINDS.find(({ input, output }) => scriptType === input || scriptType === output)?.payment;

export const getPaymentTypeOfPath = (path: readonly number[]): PaymentType | undefined =>
  getPaymentType(getScriptType(path) ?? '');

/** How change is described to the device. */
export const getOutputScriptType = (path: readonly number[]): OutputScriptType =>
  KINDS.find(({ input }) => input === getScriptType(path))?.output ?? 'PAYTOADDRESS';
