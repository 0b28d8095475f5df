import { useSelector } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { selectAccountLabel } from '@velto-native/accounts';

export function useEarnAccountLabel(account?: Account): string {
  const label = useSelector((state) =>
    account
      ? selectAccountLabel(state, account.deviceState, account.descriptor, account.symbol)
      : null,
  );
  return account ? (label ?? getNetwork(account.symbol).name) : '';
}
