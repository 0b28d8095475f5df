import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { createThunk } from '@velto-common/redux-utils';
import { selectAccountTransactions } from '@velto-common/transactions';
import type { Account, AccountTransaction, RbfParams } from '@velto-common/wallet-types';
import {
  getEvmNonceInfo,
  getEvmNonceInfoFromConfirmedNonce,
  tryGetAccountIdentity,
} from '@velto-common/wallet-utils';
import { getCommandType } from '../commands';

export type ResolvedNonce = { nonce: string; confirmedNonce: string };

type Question = {
  selectedAccount: Account;
  rbfParams?: RbfParams;
  /** Ask the backend too. */
  fetchConfirmedNonce: boolean;
};

/** Nothing when the backend doesn't answer: what the account knows has to do then. */
async function fetchNonce(account: Account): Promise<number | undefined> {
  try {
    const answer = await getKorvelConnect().getAccountInfo({
      coin: asCoinSymbol(account.symbol),
      identity: tryGetAccountIdentity(account),
      descriptor: account.descriptor,
      details: 'basic',
      confirmedNonce: true,
      suppressBackupWarning: true,
    });
    const confirmed = answer.success && answer.payload.misc?.confirmedNonce;
    return confirmed ? Number(confirmed) : undefined;
  } catch {
    return undefined;
  }
}

export async function resolveEthereumNonce({
  selectedAccount,
  rbfParams,
  accountTransactions,
  fetchConfirmedNonce,
}: Question & { accountTransactions: readonly AccountTransaction[] }): Promise<ResolvedNonce> {
  if (rbfParams?.type === 'ethereum' && typeof rbfParams.ethereumNonce === 'number') {
    const replaced = String(rbfParams.ethereumNonce);
    return { nonce: replaced, confirmedNonce: replaced };
  }
  const known = selectedAccount.networkType === 'ethereum' ? selectedAccount.misc.nonce : '0';
  const fetched = fetchConfirmedNonce ? await fetchNonce(selectedAccount) : undefined;
  const { nextNonce, confirmedNonce } =
    fetched === undefined
      ? getEvmNonceInfo(Number(known), accountTransactions)
      : getEvmNonceInfoFromConfirmedNonce(fetched, accountTransactions);
  return { nonce: String(nextNonce), confirmedNonce: String(confirmedNonce) };
}

export const ethereumGetCurrentNonceThunk = createThunk(
  getCommandType('ethereumGetCurrentNonceThunk'),
  (question: Question, { getState }) =>
    resolveEthereumNonce({
      ...question,
      accountTransactions: selectAccountTransactions(getState(), question.selectedAccount.key),
    }),
);
