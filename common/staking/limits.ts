import { BigNumber, type BigNumberValue } from '@korvel/utils';
import {
  CARDANO_STAKING_REGISTRATION_DEPOSIT,
  MIN_ETH_BALANCE_FOR_FEE_BUFFER,
} from '@velto-common/wallet-constants';
import { isStakingSymbol } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import {
  MAX_SOL_AMOUNT_FOR_STAKING,
  MIN_SOL_AMOUNT_FOR_STAKING,
  MIN_SOL_BALANCE_FOR_FEE_BUFFER,
  MIN_SOL_BALANCE_FOR_STAKING,
  MIN_SOL_FOR_WITHDRAWALS,
} from '@velto-networks/solana';
import * as constants from './constants';

/** In whole coins. */
export type StakingLimits = {
  MIN_AMOUNT_FOR_STAKING: BigNumber;
  /** The balance from which the dashboard offers staking. */
  MIN_AMOUNT_FOR_STAKING_DASHBOARD: BigNumber;
  MAX_AMOUNT_FOR_STAKING: BigNumber;
  /** Stays behind on a large balance. */
  MIN_FOR_WITHDRAWALS: BigNumber;
  /** Stays behind on a small one. */
  MIN_BALANCE_FOR_FEE_BUFFER: BigNumber;
  /** Which of the two a balance is. */
  MIN_BALANCE_FOR_STAKING: BigNumber;
};

const ethereum: StakingLimits = {
  MIN_AMOUNT_FOR_STAKING: constants.MIN_ETH_AMOUNT_FOR_STAKING,
  MIN_AMOUNT_FOR_STAKING_DASHBOARD: constants.MIN_ETH_AMOUNT_FOR_STAKING,
  MAX_AMOUNT_FOR_STAKING: constants.MAX_ETH_AMOUNT_FOR_STAKING,
  MIN_FOR_WITHDRAWALS: constants.MIN_ETH_FOR_WITHDRAWALS,
  MIN_BALANCE_FOR_FEE_BUFFER: MIN_ETH_BALANCE_FOR_FEE_BUFFER,
  MIN_BALANCE_FOR_STAKING: constants.MIN_ETH_BALANCE_FOR_STAKING,
};
const solana: StakingLimits = {
  MIN_AMOUNT_FOR_STAKING: MIN_SOL_AMOUNT_FOR_STAKING,
  MIN_AMOUNT_FOR_STAKING_DASHBOARD: MIN_SOL_AMOUNT_FOR_STAKING,
  MAX_AMOUNT_FOR_STAKING: MAX_SOL_AMOUNT_FOR_STAKING,
  MIN_FOR_WITHDRAWALS: MIN_SOL_FOR_WITHDRAWALS,
  MIN_BALANCE_FOR_FEE_BUFFER: MIN_SOL_BALANCE_FOR_FEE_BUFFER,
  MIN_BALANCE_FOR_STAKING: MIN_SOL_BALANCE_FOR_STAKING,
};
const cardano: StakingLimits = {
  MIN_AMOUNT_FOR_STAKING: constants.MIN_CARDANO_AMOUNT_FOR_STAKING,
  MIN_AMOUNT_FOR_STAKING_DASHBOARD: constants.MIN_CARDANO_AMOUNT_FOR_STAKING.plus(
    CARDANO_STAKING_REGISTRATION_DEPOSIT,
  ),
  MAX_AMOUNT_FOR_STAKING: constants.MAX_CARDANO_AMOUNT_FOR_STAKING,
  MIN_FOR_WITHDRAWALS: constants.MIN_CARDANO_FOR_WITHDRAWALS,
  MIN_BALANCE_FOR_FEE_BUFFER: constants.MIN_CARDANO_BALANCE_FOR_FEE_BUFFER,
  MIN_BALANCE_FOR_STAKING: constants.MIN_CARDANO_BALANCE_FOR_STAKING,
};
const tron: StakingLimits = {
  MIN_AMOUNT_FOR_STAKING: constants.MIN_TRON_AMOUNT_FOR_STAKING,
  MIN_AMOUNT_FOR_STAKING_DASHBOARD: constants.MIN_TRON_AMOUNT_FOR_STAKING,
  MAX_AMOUNT_FOR_STAKING: constants.MAX_TRON_AMOUNT_FOR_STAKING,
  MIN_FOR_WITHDRAWALS: constants.MIN_TRON_FOR_WITHDRAWALS,
  MIN_BALANCE_FOR_FEE_BUFFER: constants.MIN_TRON_BALANCE_FOR_FEE_BUFFER,
  MIN_BALANCE_FOR_STAKING: constants.MIN_TRON_BALANCE_FOR_STAKING,
};

const limits: Partial<Record<NetworkSymbol, StakingLimits>> = {
  eth: ethereum,
  thod: ethereum,
  sol: solana,
  dsol: solana,
  ada: cardano,
  trx: tron,
};

export const getStakingLimitsByNetworkSymbol = (
  symbol: NetworkSymbol | '' | undefined,
): StakingLimits | null => (symbol && isStakingSymbol(symbol) && limits[symbol]) || null;

const less = (balance: BigNumberValue, reserve: BigNumber) =>
  BigNumber.max(new BigNumber(balance).minus(reserve), 0);

/** In whole coins, like the balance. */
export function getMaxStakeAmount({
  balance,
  symbol,
}: {
  balance: BigNumberValue;
  symbol: NetworkSymbol;
}): string {
  const rules = getStakingLimitsByNetworkSymbol(symbol);
  if (!rules) return '0';
  const afterFees = less(balance, rules.MIN_BALANCE_FOR_FEE_BUFFER);
  const stakable = afterFees.gt(rules.MIN_BALANCE_FOR_STAKING)
    ? less(balance, rules.MIN_FOR_WITHDRAWALS)
    : afterFees;
  return BigNumber.min(stakable, rules.MAX_AMOUNT_FOR_STAKING).toFixed();
}
