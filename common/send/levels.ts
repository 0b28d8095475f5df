// What the fee levels of networks without unspent outputs have in common.
import type {
  Account,
  ComposeOutput,
  PrecomposedTransaction,
  PrecomposedTransactionFinal,
} from '@velto-common/wallet-types';
import { formatNetworkAmount, networkAmountToSmallestUnit } from '@velto-common/wallet-utils';
import { getCryptoMaxAmountWithReserve } from './reserve';
import { calculateMax } from './totals';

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

/** Everything but the fee, and but what the user keeps back for later fees. */
export function getMaxOfCoin(
  { symbol, formattedBalance }: Account,
  availableBalance: string,
  fee: string,
  isNetworkReserveEnabled: boolean,
): string {
  const max = getCryptoMaxAmountWithReserve({
    symbol,
    balance: formattedBalance,
    amount: formatNetworkAmount(calculateMax(availableBalance, fee), symbol),
    fee: formatNetworkAmount(fee, symbol),
    isNetworkReserveEnabled,
  });
  return networkAmountToSmallestUnit(max, symbol);
}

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
