import { type KestrixTransaction, kestrixUtils } from '@korvel/blockchain-link/utils';
import { accountsActions, selectAccountByKey, selectAccounts } from '@velto-common/accounts';
import { createThunk } from '@velto-common/redux-utils';
import { selectTransactions, transactionsActions } from '@velto-common/transactions';
import type { Account, AccountTransaction, FinalTransaction } from '@velto-common/wallet-types';
import {
  enhanceTransaction,
  findAccountsByAddress,
  findTransactions,
  getRbfParams,
} from '@velto-common/wallet-utils';
import { getCommandType } from '../commands';
import { getDeadline } from '../limits';
import { getPendingAccount, isRbfBumpFeeTransaction } from './pendingAccount';
import { replaceEthereumSpecific } from './replacedFees';

const seenFrom = ({ addresses, descriptor }: Account, signedTx: KestrixTransaction) =>
  kestrixUtils.transformTransaction(signedTx, addresses ?? descriptor);

/** The sender, and every account of the user that gets something. */
function findAffectedAccounts(
  sender: Account,
  { vout }: KestrixTransaction,
  accounts: readonly Account[],
): Account[] {
  const affected = new Map([[sender.key, sender]]);
  for (const { addresses: [address] = [] } of vout.map((one) => ({
    addresses: one.addresses ?? undefined,
  })))
    if (address)
      for (const account of findAccountsByAddress(sender.symbol, address, accounts))
        if (!affected.has(account.key)) affected.set(account.key, account);
  return [...affected.values()];
}

/** The payment in the history of one account. */
export const addPendingRow = (account: Account, signedTx: KestrixTransaction) =>
  transactionsActions.addTransaction({
    transactions: [{ ...seenFrom(account, signedTx), ...getDeadline(undefined) }],
    account,
  });

type Sent = { precomposedTransaction: FinalTransaction; signedTx?: KestrixTransaction };

export const addFakePendingTxThunk = createThunk<
  void,
  Sent & { account: Account },
  { rejectValue: string }
>(
  getCommandType('addFakePendingTxThunk'),
  (
    { precomposedTransaction, account: sender, signedTx },
    { dispatch, getState, rejectWithValue },
  ) => {
    if (!signedTx) return rejectWithValue('No signed transaction found');
    for (const account of findAffectedAccounts(sender, signedTx, selectAccounts(getState()))) {
      if (!isRbfBumpFeeTransaction(precomposedTransaction))
        dispatch(addPendingRow(account, signedTx));
      if (account.backendType === 'coinjoin') continue;
      const pendingAccount = getPendingAccount({
        account,
        tx: precomposedTransaction,
        txid: signedTx.txid,
        receivingAccount: account.key !== sender.key,
      });
      if (pendingAccount) dispatch(accountsActions.updateAccount(pendingAccount));
    }
  },
);

/** Without the signed transaction the old record serves: only what it costs has changed. */
function replaceRecord(
  account: Account,
  replaced: AccountTransaction,
  replacement: FinalTransaction,
  txid: string,
): AccountTransaction {
  const { rbfParams: _old, ...rest } = replaced;
  const transaction = {
    ...rest,
    txid,
    fee: replacement.fee,
    blockTime: Math.round(Date.now() / 1000),
    ethereumSpecific: replaceEthereumSpecific(replaced, replacement),
  };
  if (replaced.type === 'recv') return transaction;
  return { ...transaction, rbfParams: getRbfParams(transaction, account) };
}

/** Puts a payment with a higher fee where the one stands whose place it takes. */
export const replaceTransactionThunk = createThunk(
  getCommandType('replaceTransactionThunk'),
  (
    { precomposedTransaction, newTxid, signedTx }: Sent & { newTxid: string },
    { dispatch, getState },
  ) => {
    if (!isRbfBumpFeeTransaction(precomposedTransaction)) return;
    const { prevTxid } = precomposedTransaction;
    for (const { key, tx } of findTransactions(prevTxid, selectTransactions(getState()))) {
      const account = selectAccountByKey(getState(), key);
      if (!account) continue;
      const replacement = signedTx
        ? enhanceTransaction(seenFrom(account, signedTx), account)
        : replaceRecord(account, tx, precomposedTransaction, newTxid);
      dispatch(transactionsActions.replaceTransaction({ key, txid: prevTxid, tx: replacement }));
    }
  },
);
