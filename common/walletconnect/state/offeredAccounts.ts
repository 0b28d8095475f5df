import { selectAccounts, selectAllSuccessfulAccountsToList } from '@velto-common/accounts';
import type { RootState } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';

/** A site learns of one wallet only: that of the account which the user has chosen for it. */
export function selectOfferedAccounts(state: RootState, chosen: Account | undefined): Account[] {
  if (!chosen) return selectAllSuccessfulAccountsToList(state);
  const others = selectAccounts(state).filter(
    ({ deviceState, key, visible, failed }) =>
      deviceState === chosen.deviceState && key !== chosen.key && visible && !failed,
  );
  return [chosen, ...others];
}

/** The accounts that a site may be given in place of its own: of the wallet that it knows, whichever is open. */
export const selectSessionAccounts = (state: RootState, topic: string): Account[] =>
  selectAccounts(state).filter(
    ({ deviceState, visible, failed }) =>
      deviceState === state.walletConnect.wallets[topic] && visible && !failed,
  );
