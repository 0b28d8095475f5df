import { selectAccounts } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import type { WalletConnectSession } from '@velto-common/walletconnect';

/** The account that the site sees first, if its wallet is known here. */
export function useSessionAccount({
  lastAccount,
  namespaces,
}: WalletConnectSession): Account | undefined {
  const accounts = useSelector(selectAccounts);
  const chosen = accounts.find(({ key }) => key === lastAccount?.key);
  if (chosen) return chosen;
  const [first] = Object.values(namespaces).flatMap((namespace) => namespace.accounts);
  const address = first?.split(':').at(-1);
  return accounts.find(
    ({ descriptor, addresses }) =>
      descriptor === address ||
      [...(addresses?.used ?? []), ...(addresses?.unused ?? [])].some(
        (one) => one.address === address,
      ),
  );
}
