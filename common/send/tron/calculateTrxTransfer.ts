import { TRON_ACCOUNT_ACTIVATION_FEE_SUN } from '@korvel/tron';
import { BigNumber } from '@korvel/utils';
import type { ComposeOutput, FeeLevel, PrecomposedTransaction } from '@velto-common/wallet-types';
import { failLevel, finishLevel, isSendingMax } from '../levels';
import { calculateMax } from '../totals';
import { getMemoFee, sum } from './calculateShared';

export function calculateTrxTransfer(
  availableBalance: string,
  output: ComposeOutput,
  { feePerTx, feePerUnit }: FeeLevel,
  isNewAccount: boolean,
  bytes: number,
  hasMemo: boolean,
): PrecomposedTransaction {
  const accountActivationFee = isNewAccount ? String(TRON_ACCOUNT_ACTIVATION_FEE_SUN) : undefined;
  const memoFee = getMemoFee(hasMemo);
  const fee = sum(feePerTx, accountActivationFee, memoFee);
  const max = isSendingMax(output) ? calculateMax(availableBalance, fee) : undefined;
  const amount = max ?? (('amount' in output && output.amount) || '0');
  const totalSpent = sum(amount, fee);
  if (new BigNumber(totalSpent).gt(availableBalance)) return failLevel('AMOUNT_IS_NOT_ENOUGH');
  return finishLevel(output, amount, {
    totalSpent,
    max,
    fee,
    accountActivationFee,
    memoFee,
    feePerByte: feePerUnit,
    bytes,
    inputs: [],
  });
}
