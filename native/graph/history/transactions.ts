import type { AppDispatch, RootState } from '@velto-common/redux-utils';
import type { AccountKey, AccountTransaction } from '@velto-common/wallet-types';
import { selectAccountTransactions } from '@velto-native/hooks';

/** What is stored; the rest comes with the rooms that read histories. */
export const fetchTransactionsSince = async (
  accountKey: AccountKey,
  _from: number | null,
  dispatch: AppDispatch,
): Promise<readonly AccountTransaction[]> =>
  dispatch((_: AppDispatch, getState: () => RootState) =>
    selectAccountTransactions(getState(), accountKey).filter(Boolean),
  );
