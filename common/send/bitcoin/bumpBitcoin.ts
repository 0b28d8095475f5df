// A higher fee for a payment that waits: it spends the same coins and pays the same people, and the
// device asks for the difference alone.
import type { RootState } from '@velto-common/redux-utils';
import {
  selectTransactionByAccountKeyAndTxid,
  selectTransactions,
} from '@velto-common/transactions';
import type {
  Account,
  AccountTransaction,
  FormState,
  PrecomposedInput,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import { findChainedTransactions, getUtxoOutpoint } from '@velto-common/wallet-utils';
import { calculateChainedTransactionsFeeForRbf } from './chainedFee';
import { type ReplacedOutput, restoreOrigOutputsOrder } from './outputOrder';
import { getMyInputsFromTransaction } from './ownInputs';

export type Replaced = { transaction: AccountTransaction; baseFee: number };

/** The waiting payment that a form is to replace. */
export function selectReplaced(
  state: RootState,
  account: Account,
  { rbfParams }: FormState,
): Replaced | undefined {
  if (rbfParams?.type !== 'bitcoin') return undefined;
  const { txid, baseFee } = rbfParams;
  const transaction = selectTransactionByAccountKeyAndTxid(state, account.key, txid);
  if (!transaction) return undefined;
  const chainedTxs = findChainedTransactions(account.descriptor, txid, selectTransactions(state));
  return {
    transaction,
    baseFee: baseFee + calculateChainedTransactionsFeeForRbf({ chainedTxs }),
  };
}

const isOwnChange = ({ addresses }: Account, { addresses: [at] }: { addresses: string[] }) =>
  addresses?.change.find(({ address }) => address === at);

/** Satoshi for a byte that nodes want on top, and what was lost when the old rate was rounded. */
const STEP = 0.11;

/** With more coins in it a replacement is larger, and might pay less for each byte than what it replaces. */
export const getLeastFeeRate = ({ feeRate }: Pick<AccountTransaction, 'feeRate'>): number =>
  Number(feeRate ?? 0) + STEP;

/** The coins that the payment spends come first; its own change is gone with it. */
export function getBumpedRequest(account: Account, { transaction, baseFee }: Replaced) {
  const spent = getMyInputsFromTransaction({ account, tx: transaction });
  const known = new Set(spent.map(getUtxoOutpoint));
  const others = (account.utxo ?? []).filter(
    (coin) =>
      coin.txid !== transaction.txid && coin.blockHeight > 0 && !known.has(getUtxoOutpoint(coin)),
  );
  const change = transaction.details.vout.flatMap((output) => isOwnChange(account, output) ?? []);
  return {
    baseFee,
    leastFeeRate: getLeastFeeRate(transaction),
    utxo: [...spent, ...others],
    ...(change[0] && { changeAddress: change[0] }),
    sortingStrategy: 'none' as const,
  };
}

function describe(account: Account, output: AccountTransaction['details']['vout'][number]) {
  if (!output.isAddress) return { type: 'opreturn' } as const;
  return isOwnChange(account, output)
    ? ({ type: 'change' } as const)
    : ({ type: 'payment', address: output.addresses[0] ?? '' } as const);
}

/** Names for the device what each piece stood for before. */
export function nameReplaced(
  composed: PrecomposedTransaction,
  account: Account,
  { transaction: { txid, details } }: Replaced,
): PrecomposedTransaction {
  if (composed.type !== 'final') return composed;
  const nameInput = (input: PrecomposedInput) => {
    const orig_index = details.vin.findIndex(
      (one) => one.txid === input.prev_hash && (one.vout ?? 0) === input.prev_index,
    );
    return orig_index < 0 ? input : { ...input, orig_hash: txid, orig_index };
  };
  const replaced: ReplacedOutput[] = details.vout.map((output) => describe(account, output));
  const { outputsPermutation = [] } = composed;
  const placed = composed.outputs.map((output, index) => ({
    ...output,
    formIndex: outputsPermutation[index] ?? index,
  }));
  const restored = restoreOrigOutputsOrder(placed, replaced, txid);
  return {
    ...composed,
    inputs: composed.inputs.map(nameInput),
    outputs: restored.map(({ formIndex: _, ...output }) => output),
    outputsPermutation: restored.map(({ formIndex }) => formIndex),
  } as PrecomposedTransaction;
}
