// From the balance of today back to that of any moment.
import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { BigNumber } from '@korvel/utils';
import { getNetworkType } from '@velto-common/wallet-config';
import { findToken } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import type { BalanceMovement, CryptoBalancePoint, GraphAccountItem } from '../graphTypes';

type AccountReference = Pick<GraphAccountItem, 'symbol' | 'identity' | 'descriptor' | 'gap'>;

export async function getLatestAccountInfo({
  symbol,
  identity,
  descriptor,
  gap,
}: AccountReference): Promise<LinkAccountInfo> {
  const answer = await getKorvelConnect().getAccountInfo({
    coin: asCoinSymbol(symbol),
    identity,
    descriptor,
    suppressBackupWarning: true,
    details: 'tokenBalances',
    gap,
  });
  if (!answer.success) throw new Error(`Get account balance info error: ${answer.error.message}`);
  return answer.payload as LinkAccountInfo;
}

type BalanceRequest = {
  accountInfo: Pick<LinkAccountInfo, 'balance' | 'availableBalance' | 'tokens'>;
  symbol: NetworkSymbol;
  contractId?: string;
};

/** Coins in the smallest unit, tokens in whole ones. */
export function getBalanceFromAccountInfo({
  accountInfo,
  symbol,
  contractId,
}: BalanceRequest): string {
  const { balance, availableBalance, tokens } = accountInfo;
  const getTokenBalance = (contract: string) => {
    const token = findToken(tokens, contract);
    return token?.balance ? new BigNumber(token.balance).shiftedBy(-token.decimals).toFixed() : '0';
  };
  switch (getNetworkType(symbol)) {
    case 'ripple':
      return balance;
    case 'stellar':
      return contractId ? getTokenBalance(contractId) : balance;
    case 'ethereum':
    case 'tron':
    case 'solana':
    case 'cardano':
      return contractId ? getTokenBalance(contractId) : availableBalance;
    default:
      return availableBalance;
  }
}

/** Each point holds what there was before its movement: the balance itself is not among them. */
export function addBalanceForAccountMovementHistory(
  movements: readonly BalanceMovement[],
  balance = '0',
): CryptoBalancePoint[] {
  let running = new BigNumber(balance);
  const points: CryptoBalancePoint[] = [];
  for (const { time, received, sent } of [...movements].sort((a, b) => b.time - a.time)) {
    // What went to the account itself is in both, and cancels out.
    running = running.minus(received).plus(sent);
    points.push({ time, cryptoBalance: running.toFixed() });
  }
  return points.reverse();
}

/**
 * What the account held at each of the times, which are in order. The last one is now, and has the
 * balance itself: a movement may stand for a span that has not ended yet.
 */
export function readBalancesAt(
  times: readonly number[],
  points: readonly CryptoBalancePoint[],
  balance: string,
): string[] {
  let next = 0;
  return times.map((time, place) => {
    if (place === times.length - 1) return balance;
    while (next < points.length && (points[next] as CryptoBalancePoint).time <= time) next++;
    return points[next]?.cryptoBalance ?? balance;
  });
}
