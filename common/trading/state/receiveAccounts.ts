import { selectAccountByKey } from '@velto-common/accounts';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import type { ReceiveChoice, TradingReceiveAccount } from '../records/trades';

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** The selector gives the account as it is now, and nothing once it is gone. */
export const createReceiveAccountSelector = (
  selectChoice: (state: RootState) => ReceiveChoice | undefined,
) =>
  createSelector(
    [selectChoice, (state) => selectAccountByKey(state, selectChoice(state)?.accountKey)],
    (choice, account): TradingReceiveAccount | undefined =>
      choice && account && { account, address: choice.address },
  );
