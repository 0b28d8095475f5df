import {
  selectAccountByKey,
  selectDeviceAccountKeyForNetworkSymbolAndAccountTypeWithIndex,
} from '@velto-common/accounts';
import { isSameWallet } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { isAccountFailed } from '@velto-common/wallet-utils';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import { useEffect, useState } from 'react';

type AccountPlace = {
  networkSymbol: NetworkSymbol;
  accountType: AccountType;
  accountIndex: number;
};

type AccountRoute = Partial<AccountPlace> & {
  accountKey?: AccountKey;
  /** Merges new values into the parameters of the screen's route. */
  setParams: (params: AccountPlace) => void;
};

/**
 * The account that a screen shows. One that failed to load is recorded under a made-up key: its place
 * among the device's accounts is noted in the route, so that the screen finds it once it has loaded.
 */
export function useResolvedAccountKey({
  accountKey,
  networkSymbol,
  accountType,
  accountIndex,
  setParams,
}: AccountRoute): AccountKey | undefined {
  const keyByPlace = useSelector((state) =>
    networkSymbol !== undefined && accountType !== undefined && accountIndex !== undefined
      ? selectDeviceAccountKeyForNetworkSymbolAndAccountTypeWithIndex(
          state,
          networkSymbol,
          accountType,
          accountIndex,
        )
      : undefined,
  );
  const isKnown = useSelector((state) => selectAccountByKey(state, accountKey) !== undefined);
  const atPlace = useSelector((state) => selectAccountByKey(state, keyByPlace));
  // Another device may be connected meanwhile: the screen stays with the wallet whose account it has shown.
  const place = [networkSymbol, accountType, accountIndex].join('/');
  const [shown, setShown] = useState<{ place: string; account: Account }>();
  const last = shown?.place === place ? shown.account : undefined;
  const isOfOther = !!last && !!atPlace && !isSameWallet(last.deviceState, atPlace.deviceState);
  if (atPlace && atPlace.key !== last?.key && !isOfOther) setShown({ place, account: atPlace });
  const resolvedKey = isKnown ? accountKey : (last?.key ?? accountKey);
  const account = useSelector((state) => selectAccountByKey(state, resolvedKey));
  useEffect(() => {
    if (networkSymbol || !account || !isAccountFailed(account)) return;
    const { symbol, accountType, index } = account;
    setParams({ networkSymbol: symbol, accountType, accountIndex: index });
  }, [account, networkSymbol, setParams]);
  return resolvedKey;
}
