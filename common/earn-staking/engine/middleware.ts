import { accountsActions } from '@velto-common/accounts';
import { createMiddlewareWithExtraDeps } from '@velto-common/redux-utils';
import { transactionsActions } from '@velto-common/transactions';
import { stakingActions } from '../state/stakingReducer';
import { syncStakingPositionsThunk } from './positions';
import { getStakingStepSettlementAction, settleStakingSteps } from './settlement';

/** Keeps positions in step with the accounts, and settles what was sent once its block is there. */
export const prepareStakingMiddleware = createMiddlewareWithExtraDeps(
  (action, { dispatch, getState, next }) => {
    const result = next(action);
    const { createAccount, updateAccount } = accountsActions;
    if (createAccount.match(action) || updateAccount.match(action))
      dispatch(syncStakingPositionsThunk({ accountKey: action.payload.account.key }));
    else if (transactionsActions.addTransaction.match(action)) {
      const { sessions } = getState().earn.staking;
      const { transactions } = action.payload;
      for (const settlement of settleStakingSteps({ sessions, transactions }))
        dispatch(getStakingStepSettlementAction(settlement));
    } else if (stakingActions.productsRegistered.match(action))
      // Accounts that were stored are there before the products.
      for (const { key } of getState().wallet.accounts)
        dispatch(syncStakingPositionsThunk({ accountKey: key }));
    return result;
  },
);
