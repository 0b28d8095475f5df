import { getNetworkOptional } from '@velto-common/wallet-config';
import type { Account, StaticSessionId } from '@velto-common/wallet-types';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import { sortByCoin } from './accounts';

const isDebugOnlyAccountType = (accountType: AccountType, symbol?: NetworkSymbol): boolean =>
  getNetworkOptional(symbol)?.accountTypes[accountType]?.isDebugOnlyAccountType === true;

/** The accounts that a payment can be sent to: those in use, those shown, and always the first. */
export function filterReceiveAccounts({
  accounts,
  supportedNetworks,
  deviceState,
  symbol,
  isDebug,
}: {
  accounts: readonly Account[];
  supportedNetworks: readonly NetworkSymbol[];
  deviceState?: StaticSessionId;
  symbol?: NetworkSymbol;
  isDebug: boolean;
}): Account[] {
  const offered = accounts.filter(
    ({ accountType, index, empty, visible, ...account }) =>
      account.deviceState === deviceState &&
      account.symbol === symbol &&
      accountType !== 'coinjoin' &&
      (isDebug || !empty || !isDebugOnlyAccountType(accountType, account.symbol)) &&
      (!empty || visible || (accountType === 'normal' && index === 0)),
  );
  return sortByCoin(offered, supportedNetworks);
}
