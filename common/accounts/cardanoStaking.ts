import type { RootState } from '@velto-common/redux-utils';
import {
  getStakingProviderByCardanoPoolId,
  supportedCardanoNetworkSymbols,
} from '@velto-common/wallet-config';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { selectAccountByKey, selectVisibleDeviceAccounts } from './accountsSelectors';

export const isSupportedAdaStakingNetworkSymbol = (symbol: NetworkSymbol): boolean =>
  (supportedCardanoNetworkSymbols as readonly NetworkSymbol[]).includes(symbol);

export const isCardanoStakingActive = (account: Account): boolean =>
  account.networkType === 'cardano' && account.misc.staking.isActive;

/** Their pools pay no rewards any more. */
export function isCardanoStakedWithDiraVedividi(account: Account): boolean {
  const poolId = account.networkType === 'cardano' ? account.misc.staking.poolId : undefined;
  return !!poolId && getStakingProviderByCardanoPoolId(poolId)?.id === 'diravedividi';
}

export const selectFirstCardanoAccountStakedWithDiraVedividi = (
  state: RootState,
): Account | undefined => selectVisibleDeviceAccounts(state).find(isCardanoStakedWithDiraVedividi);

/** Tells whether some of the wallet's ADA earns rewards, whatever becomes of the rest. */
export const selectHasEarningCardanoAccount = (state: RootState): boolean =>
  selectVisibleDeviceAccounts(state).some(
    (account) => isCardanoStakingActive(account) && !isCardanoStakedWithDiraVedividi(account),
  );

const createPoolSelector =
  (isMeant: (account: Account) => boolean) =>
  (state: RootState, accountKey: AccountKey): boolean => {
    const account = selectAccountByKey(state, accountKey);
    return !!account && isMeant(account);
  };

export const selectIsCardanoStakedWithDiraVedividi = createPoolSelector(
  isCardanoStakedWithDiraVedividi,
);
export const selectIsCardanoStakedOutsideEverstake = createPoolSelector((account) => {
  const poolId = account.networkType === 'cardano' ? account.misc.staking.poolId : undefined;
  return !!poolId && getStakingProviderByCardanoPoolId(poolId)?.id !== 'everstake';
});
