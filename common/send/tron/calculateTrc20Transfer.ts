import { BigNumber } from '@korvel/utils';
import { getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import type {
  AccountToken,
  ComposeOutput,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import { convertAmountUnitsToSubunits } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { failLevel, finishLevel, isSendingMax } from '../levels';
import { getEnergyConsumed, getMemoFee, sum, type TronFeeLevel } from './calculateShared';

export function calculateTrc20Transfer(
  availableBalance: string,
  output: ComposeOutput,
  feeLevel: TronFeeLevel,
  token: AccountToken,
  networkSymbol: NetworkSymbol,
  bytes: number,
  hasMemo: boolean,
): PrecomposedTransaction {
  const { feePerTx, bandwidthFee, feePerUnit, feeLimit } = feeLevel;
  const memoFee = getMemoFee(hasMemo);
  const max = isSendingMax(output)
    ? convertAmountUnitsToSubunits(token.balance || '0', token.decimals)
    : undefined;
  const amount = max ?? (('amount' in output && output.amount) || '0');
  if (new BigNumber(sum(feePerTx, bandwidthFee, memoFee)).gt(availableBalance))
    return failLevel('AMOUNT_NOT_ENOUGH_CURRENCY_FEE', {
      networkDisplaySymbol: getNetworkDisplaySymbol(networkSymbol),
    });
  return finishLevel(output, amount, {
    totalSpent: amount,
    max,
    fee: sum(feePerTx, bandwidthFee),
    memoFee,
    feePerByte: feePerUnit,
    feeLimit,
    energyConsumed: getEnergyConsumed(feeLevel),
    bytes,
    inputs: [],
    token,
  });
}
