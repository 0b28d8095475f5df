import { selectAccountByKey } from '@velto-common/accounts';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import type { ReceiveChoice, TradingReceiveAccount } from '../records/trades';

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** The account as it is now, for the choice that a slice keeps; nothing once the account is gone. */
export const createReceiveAccountSelector = (
  selectChoice: (state: RootState) => ReceiveChoice | undefined,
) =>
  createSelector(
    [selectChoice, (state) => selectAccountByKey(state, selectChoice(state)?.accountKey)],
    (choice, account): TradingReceiveAccount | undefined =>
      choice && account && { account, address: choice.address },
  );
