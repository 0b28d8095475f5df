// What an account has frozen, voted for and earned on Tron. Amounts are in whole TRX.

import { LUGANODES_TERMS_OF_SERVICE_URL, PARTNER_TERMS_OF_SERVICE_URL } from '@korvel/urls';
import { BigNumber } from '@korvel/utils';
import type { TronVote } from '@velto-common/earn-staking-api';
import {
  LUGANODES_TRON_SRS,
  PARTNER_TRON_SRS,
  supportedTronNetworkSymbols,
} from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import {
  getAccountTotalStakingBalance,
  getTronStakingInfo,
  sunToTrx,
} from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

export const isSupportedTronStakingNetworkSymbol = (symbol: NetworkSymbol): boolean =>
  (supportedTronNetworkSymbols as readonly NetworkSymbol[]).includes(symbol);

export const TRON_FLOWS = ['stake', 'vote', 'unstake', 'withdraw', 'claim'] as const;
export type TronFlow = (typeof TRON_FLOWS)[number];
export const TRON_FLOW_STEPS = {
  stake: ['freeze', 'vote', 'complete'],
  vote: ['vote', 'complete'],
  unstake: ['unstake', 'complete'],
  withdraw: ['withdraw', 'complete'],
  claim: ['claim', 'complete'],
} as const satisfies Record<TronFlow, readonly string[]>;

export const TRON_STAKING_CONTRACT_TYPES = [
  'FreezeBalanceContract',
  'FreezeBalanceV2Contract',
  'UnfreezeBalanceContract',
  'UnfreezeBalanceV2Contract',
  'VoteWitnessContract',
  'WithdrawExpireUnfreezeContract',
  'WithdrawBalanceContract',
] as const;

export const TRON_REPRESENTATIVE_TERMS_OF_SERVICE_URLS: Readonly<Record<string, string>> = {
  [LUGANODES_TRON_SRS[0] as string]: LUGANODES_TERMS_OF_SERVICE_URL,
  [PARTNER_TRON_SRS[0] as string]: PARTNER_TERMS_OF_SERVICE_URL,
};

const getNow = () => Date.now() / 1000;

function sumBatches(account: Account, isCounted: (expireTime: number) => boolean): string {
  const info = getTronStakingInfo(account);
  if (!info) return '0';
  const sun = (info.unstakingBatches ?? [])
    .filter(({ expireTime }) => isCounted(expireTime))
    .reduce((sum, { amount }) => sum.plus(amount), new BigNumber(0));
  return sunToTrx(sun.toFixed(), account.symbol);
}

export const getTronUnstakingBalance = (account: Account): string =>
  sumBatches(account, () => true);
export const getTronWithdrawableBalance = (account: Account, seconds = getNow()): string =>
  sumBatches(account, (expireTime) => expireTime <= seconds);
export const getTronPendingUnstakeBalance = (account: Account, seconds = getNow()): string =>
  sumBatches(account, (expireTime) => expireTime > seconds);

export const getTronStakingRewards = (account: Account): string =>
  sunToTrx(getTronStakingInfo(account)?.unclaimedReward ?? '0', account.symbol);

export const getTronVotes = (account: Account): TronVote[] =>
  getTronStakingInfo(account)?.votes ?? [];

export const getTronCryptoBalanceWithStaking = (account: Account): string =>
  new BigNumber(account.formattedBalance)
    .plus(getAccountTotalStakingBalance(account) ?? 0)
    .toFixed();

type ResourceTotals = Partial<
  Record<`total${'Energy' | 'Bandwidth'}${'Limit' | 'Weight'}`, number>
>;

/** How many units of the resource a frozen amount gives. */
export function getResourceGain(
  trx: string | number,
  resource: string,
  totals: ResourceTotals | undefined,
): number | null {
  const amount = new BigNumber(trx);
  if (!amount.isFinite() || !amount.gt(0) || !totals) return null;
  const [limit, weight] =
    resource === 'energy'
      ? [totals.totalEnergyLimit, totals.totalEnergyWeight]
      : [totals.totalBandwidthLimit, totals.totalBandwidthWeight];
  return limit && weight ? amount.times(limit).div(weight).toNumber() : null;
}
