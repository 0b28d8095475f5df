import { CoinSelectionError, ERROR } from './constants';
import { largestFirst } from './methods/largestFirst';
import { randomImprove } from './methods/randomImprove';
import type { SelectionResult } from './methods/transaction';
import { getProtocolParams } from './protocolParams';
import type { CardanoOutput, CoinSelectionOptions, CoinSelectionParams } from './types';

export type CoinSelectionResult =
  | ({ type: 'final' } & SelectionResult)
  | ({ type: 'nonfinal' } & Pick<
      SelectionResult,
      'fee' | 'totalSpent' | 'deposit' | 'withdrawal' | 'max'
    >);

const isIncomplete = ({ address, amount, assets }: CardanoOutput): boolean =>
  !address || !amount || assets.some(({ quantity }) => !quantity || BigInt(quantity) === 0n);

const isSendable = ({ tx }: SelectionResult, options: CoinSelectionOptions): boolean =>
  tx.size <= getProtocolParams(options).maxTxSize;

function select(params: CoinSelectionParams, options: CoinSelectionOptions): SelectionResult {
  const { outputs, certificates, withdrawals } = params;
  const isLargestFirst =
    outputs.some(({ setMax }) => setMax) ||
    certificates.length > 0 ||
    withdrawals.length > 0 ||
    options.forceLargestFirstSelection;
  if (isLargestFirst) return largestFirst(params, options);
  try {
    const result = randomImprove(params, options);
    if (isSendable(result, options)) return result;
  } catch {
    // Coins of chance may not go together where others do.
  }
  return largestFirst(params, options);
}

/** Chooses coins for a payment, with its change, fee and deposits. */
export function coinSelection(
  params: CoinSelectionParams,
  options: CoinSelectionOptions = {},
): CoinSelectionResult {
  if (!params.utxos.length) throw new CoinSelectionError(ERROR.UTXO_BALANCE_INSUFFICIENT);
  const result = select(params, options);
  if (!isSendable(result, options))
    throw new Error('The payment needs more coins than fit into one transaction');
  if (!result.outputs.some(isIncomplete)) return { type: 'final', ...result };
  const { fee, totalSpent, deposit, withdrawal, max } = result;
  return { type: 'nonfinal', fee, totalSpent, deposit, withdrawal, max };
}
