// Where a press on a network leads, by what the phone can do there and what the wallet holds.
import { isCardanoStakingActive } from '@velto-common/accounts';
import type { Account } from '@velto-common/wallet-types';
import { getAccountTotalStakingBalance } from '@velto-common/wallet-utils';
import { RootStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import type { Navigate } from './navigate';

/** To lead into staking, or only to show what is staked already. */
export type MobileStakingSupport = 'manage' | 'view';

const SUPPORT: Partial<Record<NetworkSymbol, MobileStakingSupport>> = {
  eth: 'manage',
  thod: 'manage',
  sol: 'manage',
  dsol: 'manage',
  ada: 'view',
  trx: 'view',
};

export const getMobileStakingSupport = (symbol: NetworkSymbol): MobileStakingSupport | null =>
  SUPPORT[symbol] ?? null;

export function hasAccountActiveStaking(account: Account): boolean {
  const balance = getAccountTotalStakingBalance(account);
  return (!!balance && balance !== '0') || isCardanoStakingActive(account);
}

export type StakingPromoResolution =
  | { type: 'desktop-only' }
  | { type: 'enable-network' }
  | { type: 'connect-device' }
  | { type: 'navigate'; support: MobileStakingSupport; navigableAccounts: Account[] };

export function resolveStakingPromoAccounts({
  symbol,
  accounts,
  isDeviceInViewOnlyMode,
}: {
  symbol: NetworkSymbol;
  accounts: readonly Account[];
  isDeviceInViewOnlyMode: boolean;
}): StakingPromoResolution {
  const support = getMobileStakingSupport(symbol);
  if (!support) return { type: 'desktop-only' };
  const ofNetwork = accounts.filter((account) => account.symbol === symbol);
  if (!ofNetwork.length) return { type: 'enable-network' };
  if (support === 'manage' && !isDeviceInViewOnlyMode)
    return { type: 'navigate', support, navigableAccounts: ofNetwork };
  const navigableAccounts = ofNetwork.filter(hasAccountActiveStaking);
  if (navigableAccounts.length) return { type: 'navigate', support: 'view', navigableAccounts };
  return { type: support === 'manage' ? 'connect-device' : 'desktop-only' };
}

/** Answers whether there was anywhere to go. */
export function navigateByAccountState(account: Account, navigate: Navigate): boolean {
  const { key: accountKey, symbol } = account;
  if (hasAccountActiveStaking(account)) {
    navigate(RootStackRoutes.StakingManagement, { accountKey });
    return true;
  }
  if (getMobileStakingSupport(symbol) !== 'manage') return false;
  navigate(RootStackRoutes.HowStakeWorksScreen, { symbol, accountKey });
  return true;
}
