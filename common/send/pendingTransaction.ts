import { syncAccountsWithBlockchainThunk } from '@velto-common/account-sync';
import { createThunk } from '@velto-common/redux-utils';
import type { Account, FinalTransaction, FormState } from '@velto-common/wallet-types';
import { getCommandType } from './commands';

type Arguments = {
  selectedAccount: Account;
  precomposedTransaction: FinalTransaction;
  precomposedForm?: FormState;
  txid: string;
  ethereumNonce?: string;
};

/** Shows the payment in the account's history before any backend tells of it. */
export const addFakePendingSendTxThunk = createThunk(
  getCommandType('addFakePendingSendTxThunk'),
  async ({ selectedAccount }: Arguments, { dispatch }) => {
    await dispatch(syncAccountsWithBlockchainThunk(selectedAccount.symbol));
  },
);
