// Takes a pending payment back: what it spends goes to the account itself, at a higher fee.
import { asCoinSymbol, DEFAULT_SORTING_STRATEGY, getKorvelConnect } from '@korvel/connect';
import { createThunk } from '@velto-common/redux-utils';
import { selectAccountTransactions } from '@velto-common/transactions';
import { BTC_RBF_SEQUENCE } from '@velto-common/wallet-constants';
import type {
  Account,
  AccountTransaction,
  ChainedTransactions,
  PrecomposedTransactionFinal,
} from '@velto-common/wallet-types';
import { getLeastFeeRate } from '../bitcoin/bumpBitcoin';
import { calculateChainedTransactionsFeeForRbf } from '../bitcoin/chainedFee';
import { getMyInputsFromTransaction } from '../bitcoin/ownInputs';
import { getUnusedChangeAddress } from '../changeAddress';
import { getCommandType } from '../commands';

type Addressed = Account & { addresses: NonNullable<Account['addresses']> };
type Replaced = { tx: AccountTransaction; chainedTxs?: ChainedTransactions };

export const isComposeCancelTransactionAccount = (account: Account): account is Addressed =>
  account.addresses !== undefined;

/** Satoshi for each unit of size that nodes want on top of what they have been offered before. */
export const getRelayFee = (): number => 0.2;

/** In satoshi: all that a replacement throws out of the nodes' memory. */
export const calculateBaseFee = (
  { fee }: Pick<AccountTransaction, 'fee'>,
  chainedTxs?: ChainedTransactions,
): number => Number(fee) + calculateChainedTransactionsFeeForRbf({ chainedTxs });

/** Where the payment's own change went, so that no further address is used up. */
function resolveCancelAddress(
  { addresses: { change }, utxo }: Addressed,
  tx: AccountTransaction,
  transactions: readonly AccountTransaction[],
) {
  const own = new Set(
    tx.details.vout.flatMap((output) => (output.isAccountOwned ? output.addresses : [])),
  );
  return (
    change.find(({ address }) => own.has(address)) ??
    getUnusedChangeAddress(change, { utxo, transactions })
  );
}

export const composeCancelTransactionThunk = createThunk<
  PrecomposedTransactionFinal,
  Replaced & { account: Addressed },
  { rejectValue: string }
>(
  getCommandType('composeCancelTransactionThunk'),
  async ({ tx, account, chainedTxs }, { getState, rejectWithValue }) => {
    const changeAddress = resolveCancelAddress(
      account,
      tx,
      selectAccountTransactions(getState(), account.key),
    );
    if (!changeAddress) return rejectWithValue('No change addresses, should not happen!');
    const answer = await getKorvelConnect().composeTransaction({
      coin: asCoinSymbol(account.symbol),
      path: account.path,
      utxo: getMyInputsFromTransaction({ account, tx }),
      changeAddress,
      outputs: [{ type: 'send-max', address: changeAddress.address }],
      feeLevels: [{ feePerUnit: String(getRelayFee()) }],
      baseFee: calculateBaseFee(tx, chainedTxs),
      leastFeeRate: getLeastFeeRate(tx),
      sortingStrategy: DEFAULT_SORTING_STRATEGY,
      sequence: BTC_RBF_SEQUENCE,
    });
    if (!answer.success)
      return rejectWithValue(`Unexpected compose error: ${answer.error.message}`);
    const [composed] = answer.payload;
    return composed?.type === 'final'
      ? (composed as PrecomposedTransactionFinal)
      : rejectWithValue('Unexpected compose result (non-final)');
  },
);
