// These ways lead back to the form that a transaction came from, and on to the stake.
import { exhaustive } from '@korvel/utils';
import type { NavigationState } from '@react-navigation/native';
import type { AccountKey, StakeType } from '@velto-common/wallet-types';
import { RootStackRoutes, type StakingPendingTransaction } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';

type FormWanted = {
  accountKey: AccountKey;
  networkSymbol: NetworkSymbol;
  /** Without a pending transaction the user comes back to what he typed. */
  pendingTransaction?: StakingPendingTransaction;
  stakeType: StakeType;
};

export function resolveStakingFormRoute({
  accountKey,
  networkSymbol: symbol,
  pendingTransaction,
  stakeType,
}: FormWanted) {
  const params = { accountKey, pendingTransaction };
  switch (stakeType) {
    case 'stake':
      return { name: RootStackRoutes.StakingForm, params } as const;
    case 'unstake':
      return { name: RootStackRoutes.UnstakeFlow, params } as const;
    case 'claim':
      return { name: RootStackRoutes.StakingClaimReview, params: { ...params, symbol } } as const;
    default:
      return exhaustive(stakeType);
  }
}

type Routes = NavigationState['routes'];
type FormRoute = ReturnType<typeof resolveStakingFormRoute>;

/** Gives the form below a review what came of it. A review may also have been opened without one. */
export const placeForm =
  (form: FormRoute) =>
  (below: Routes): (Routes[number] | FormRoute)[] =>
    below.some(({ name }) => name === form.name)
      ? below.map((route) => (route.name === form.name ? { ...route, ...form } : route))
      : [...below, form];

/** Puts the stake right above the tabs: the pages that led to it are of no use any more. */
export const placeStake = (accountKey: AccountKey) => (below: Routes) => [
  ...below.slice(0, 1),
  { name: RootStackRoutes.StakingManagement, params: { accountKey } },
];
