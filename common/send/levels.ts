// What the fee levels of networks without unspent outputs have in common.
import type {
  ComposeOutput,
  PrecomposedTransaction,
  PrecomposedTransactionFinal,
} from '@velto-common/wallet-types';

export const failLevel = (
  error: string,
  values?: Record<string, string>,
): PrecomposedTransaction => ({
  type: 'error',
  error,
  errorMessage: { id: error, ...(values && { values }) },
});

export const isSendingMax = ({ type }: ComposeOutput): boolean =>
  type === 'send-max' || type === 'send-max-noaddress';

type Level = Pick<
  PrecomposedTransactionFinal,
  'fee' | 'totalSpent' | 'feePerByte' | 'bytes' | 'inputs'
> &
  Partial<PrecomposedTransactionFinal>;

/** A level can be signed once it has a recipient. */
export function finishLevel(
  output: ComposeOutput,
  amount: string,
  level: Level,
): PrecomposedTransaction {
  if (output.type !== 'send-max' && output.type !== 'payment')
    return { ...level, type: 'nonfinal', outputs: undefined } as PrecomposedTransaction;
  return {
    ...level,
    type: 'final',
    outputs: [{ address: output.address, amount, script_type: 'PAYTOADDRESS' }],
    outputsPermutation: [0],
  } as PrecomposedTransaction;
}
