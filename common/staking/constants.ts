// What each kind of staking asks for, in whole coins, and how long it takes.
import { BigNumber } from '@korvel/utils';

export const secondsToDays = (seconds: number): number => seconds / (24 * 60 * 60);

export const MIN_ETH_AMOUNT_FOR_STAKING = new BigNumber('0.01');
export const MAX_ETH_AMOUNT_FOR_STAKING = new BigNumber(1_000_000);
/** Stays in the account for a later withdrawal. */
export const MIN_ETH_FOR_WITHDRAWALS = new BigNumber('0.005');
export const MIN_ETH_BALANCE_FOR_STAKING = MIN_ETH_AMOUNT_FOR_STAKING.plus(MIN_ETH_FOR_WITHDRAWALS);
/** Gas: the pool does more or less work, depending on who else stakes meanwhile. */
export const STAKE_GAS_LIMIT_RESERVE = 220_000;
/** How many waiting stakes the pool may hand out for an unstake at once. */
export const UNSTAKE_INTERCHANGES = 5;
export const BACKUP_REWARD_PAYOUT_DAYS = 7;
export const UNSTAKING_ETH_PERIOD = 3;
export const DAYS_TO_ADD_TO_POOL_DEFAULT = 30;

export const MIN_TRON_AMOUNT_FOR_STAKING = new BigNumber(1);
export const MAX_TRON_AMOUNT_FOR_STAKING = new BigNumber(1_000_000_000);
export const MIN_TRON_FOR_WITHDRAWALS = new BigNumber('0.01');
export const MIN_TRON_BALANCE_FOR_FEE_BUFFER = new BigNumber(5);
export const TRON_STAKING_RESERVE = new BigNumber('0.5');
export const MIN_TRON_BALANCE_FOR_STAKING =
  MIN_TRON_AMOUNT_FOR_STAKING.plus(MIN_TRON_FOR_WITHDRAWALS);
export const TRON_UNFREEZE_DELAY_DAYS = 14;

export const MIN_CARDANO_AMOUNT_FOR_STAKING = new BigNumber(0);
export const MAX_CARDANO_AMOUNT_FOR_STAKING = new BigNumber(72_000_000);
export const MIN_CARDANO_FOR_WITHDRAWALS = new BigNumber(0);
export const MIN_CARDANO_BALANCE_FOR_FEE_BUFFER = new BigNumber(0);
export const MIN_CARDANO_BALANCE_FOR_STAKING = MIN_CARDANO_AMOUNT_FOR_STAKING.plus(
  MIN_CARDANO_FOR_WITHDRAWALS,
);
