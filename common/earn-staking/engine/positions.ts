import { selectAccountByKey } from '@velto-common/accounts';
import { createThunk } from '@velto-common/redux-utils';
import { selectAccountTransactions } from '@velto-common/transactions';
import type { AccountKey } from '@velto-common/wallet-types';
import { stakingActions } from '../state/stakingReducer';

export const STAKING_ENGINE_ACTION_PREFIX = '@velto-common/earn-staking/staking/engine';

/** Brings the state what the account holds now; a product that fails says nothing of it. */
export const syncStakingPositionsThunk = createThunk(
  `${STAKING_ENGINE_ACTION_PREFIX}/syncStakingPositions`,
  ({ accountKey }: { accountKey: AccountKey }, { dispatch, getState, extra }) => {
    const account = selectAccountByKey(getState(), accountKey);
    const { stakingProductRepository } = extra.services.staking;
    if (!account || !stakingProductRepository.isSupportedSymbol(account.symbol)) return;
    const transactions = selectAccountTransactions(getState(), accountKey);
    const positions = stakingProductRepository.listBySymbol(account.symbol).flatMap((product) => {
      try {
        return product.getPosition({ account, transactions }) ?? [];
      } catch (error) {
        console.warn(`Staking: the position in ${product.descriptor.id} can't be read`, error);
        return [];
      }
    });
    dispatch(stakingActions.positionsSynced({ accountKey, positions }));
  },
);
