import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { getDirectRpcHistoryState } from '@velto-common/wallet-utils';

/** Why the history of an account that is read from a plain node is empty, if its backend is the reason. */
export function useDirectRpcHistoryState(accountKey: AccountKey) {
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  return account && getDirectRpcHistoryState(account);
}
