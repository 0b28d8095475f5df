import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { createThunk, type RootState } from '@velto-common/redux-utils';
import { selectAccountTransactions } from '@velto-common/transactions';
import type {
  Account,
  AccountKey,
  AccountTransaction,
  RbfParams,
} from '@velto-common/wallet-types';
import { tryGetAccountIdentity } from '@velto-common/wallet-utils';
import { getCommandType } from '../commands';
import { selectUnsettledSignings } from '../selectors';
import { getEvmNonceInfo, getEvmNonceInfoFromConfirmedNonce } from './nonceInfo';

export type ResolvedNonce = { nonce: string; confirmedNonce: string };

type Question = {
  selectedAccount: Account;
  rbfParams?: RbfParams;
  /** Ask the backend too. */
  fetchConfirmedNonce: boolean;
  callId?: string;
};

/** Nothing when the backend doesn't answer: what the account knows has to do then. */
async function fetchNonce(account: Account, callId?: string): Promise<number | undefined> {
  try {
    const answer = await getKorvelConnect().getAccountInfo({
      coin: asCoinSymbol(account.symbol),
      identity: tryGetAccountIdentity(account),
      descriptor: account.descriptor,
      details: 'basic',
      confirmedNonce: true,
      suppressBackupWarning: true,
      callId,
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
  callId,
}: Question & { accountTransactions: readonly AccountTransaction[] }): Promise<ResolvedNonce> {
  if (rbfParams?.type === 'ethereum' && typeof rbfParams.ethereumNonce === 'number') {
    const replaced = String(rbfParams.ethereumNonce);
    return { nonce: replaced, confirmedNonce: replaced };
  }
  const known = selectedAccount.networkType === 'ethereum' ? selectedAccount.misc.nonce : '0';
  const fetched = fetchConfirmedNonce ? await fetchNonce(selectedAccount, callId) : undefined;
  const { nextNonce, confirmedNonce } =
    fetched === undefined
      ? getEvmNonceInfo(Number(known), accountTransactions)
      : getEvmNonceInfoFromConfirmedNonce(fetched, accountTransactions);
  return { nonce: String(nextNonce), confirmedNonce: String(confirmedNonce) };
}

/** Of payments that are signed and not sent yet: nobody else knows that they take one. */
function selectSignedNonces(state: RootState, accountKey: AccountKey): Set<string> {
  const signings = Object.values(state.send.signings).flatMap((signing) =>
    signing?.signed && signing.accountKey === accountKey ? [signing.what] : [],
  );
  return new Set(
    signings.flatMap((what) => (what.kind === 'transaction' && what.nonce ? [what.nonce] : [])),
  );
}

export const ethereumGetCurrentNonceThunk = createThunk(
  getCommandType('ethereumGetCurrentNonceThunk'),
  async (question: Question, { getState, extra }): Promise<ResolvedNonce> => {
    // A payment that waits, and is yet to be read from the storage, has its nonce as well.
    await extra.services.whenHistoriesRestored?.();
    const { key } = question.selectedAccount;
    // A payment of unknown fate and the next one share their nonce, so that only one of them comes true.
    const unsettled = new Set(
      selectUnsettledSignings(getState(), key).flatMap(({ hasArrived, signed }) =>
        hasArrived ? [] : [signed.txid],
      ),
    );
    const transactions = selectAccountTransactions(getState(), key);
    const resolved = await resolveEthereumNonce({
      ...question,
      accountTransactions: transactions.filter(({ txid }) => !unsettled.has(txid)),
    });
    if (question.rbfParams) return resolved;
    const taken = selectSignedNonces(getState(), key);
    let nonce = Number(resolved.nonce);
    while (taken.has(String(nonce))) nonce++;
    return { ...resolved, nonce: String(nonce) };
  },
);
