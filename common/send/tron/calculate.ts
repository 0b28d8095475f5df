import type {
  AccountToken,
  ComposeOutput,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { calculateRawContractCall } from './calculateRawContractCall';
import type { TronFeeLevel } from './calculateShared';
import { calculateTrc20Transfer } from './calculateTrc20Transfer';
import { calculateTrxTransfer } from './calculateTrxTransfer';

/** One fee level of a Tron payment. Balance and fees are in sun. */
export function calculate(
  availableBalance: string,
  output: ComposeOutput,
  feeLevel: TronFeeLevel,
  networkSymbol: NetworkSymbol,
  bytes: number,
  hasMemo: boolean,
  token?: AccountToken,
  isNewAccount = false,
  isRawContractCall = false,
): PrecomposedTransaction {
  const common = [availableBalance, output, feeLevel] as const;
  if (token) return calculateTrc20Transfer(...common, token, networkSymbol, bytes, hasMemo);
  return isRawContractCall
    ? calculateRawContractCall(...common, networkSymbol, bytes, hasMemo)
    : calculateTrxTransfer(...common, isNewAccount, bytes, hasMemo);
}
