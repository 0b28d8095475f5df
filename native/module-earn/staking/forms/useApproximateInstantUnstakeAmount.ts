import { BigNumber } from '@korvel/utils';
import { useQuery } from '@tanstack/react-query';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import {
  isSupportedEthStakingNetworkSymbol,
  simulateUnstake,
  WALLET_SDK_SOURCE_MOBILE,
} from '@velto-common/staking';
import type { AccountKey } from '@velto-common/wallet-types';
import { tryGetAccountIdentity } from '@velto-common/wallet-utils';

/** While the user types, an amount that is gone again is never asked about. */
const QUIET_MS = 300;

/** Tells what the pool would pay at once, in whole coins, and nothing while nobody knows. */
export function useApproximateInstantUnstakeAmount(
  accountKey: AccountKey,
  amount: string,
): string | null {
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const { descriptor: from, symbol } = account ?? {};
  const isWanted =
    !!from &&
    !!symbol &&
    isSupportedEthStakingNetworkSymbol(symbol) &&
    new BigNumber(amount || 0).gt(0);
  const { data } = useQuery<string | null>({
    queryKey: ['approximate-instant-unstake-amount', from, symbol, amount],
    initialData: null,
    enabled: isWanted,
    queryFn: async ({ signal }) => {
      await new Promise<void>((resolve) => {
        const timer = setTimeout(resolve, QUIET_MS);
        signal.addEventListener('abort', () => {
          clearTimeout(timer);
          resolve();
        });
      });
      if (signal.aborted || !isWanted || !account) return null;
      const identity = tryGetAccountIdentity(account);
      const source = WALLET_SDK_SOURCE_MOBILE;
      const payout = await simulateUnstake({ amount, from, symbol, identity, source }).catch(
        () => null,
      );
      return !signal.aborted && payout && new BigNumber(payout).gt(0) ? payout : null;
    },
  });
  return data ?? null;
}
