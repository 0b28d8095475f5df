/*
 * Adds up claimable rewards per token contract and gives each sum in whole tokens. Each reward is
 * scaled by its token's decimals and added to what a map already holds under the lower-cased
 * address, so two spellings of one address share an entry. The key holds no network, so the
 * rewards of one call must belong to the one network that is passed in.
 */
import { BigNumber, type BigNumberValue } from '@korvel/utils';
import type { TokenAddress, TokenSymbol } from '@velto-common/wallet-types';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

const toTokenSymbol = (symbol: string) => symbol as TokenSymbol;

export type ClaimableRewardToken = {
  networkSymbol: NetworkSymbol;
  contractAddress: TokenAddress;
  symbol: TokenSymbol;
  decimals: number;
  /** The amount is in whole tokens. */
  claimableAmount: string;
};

type Reward = {
  /** The amount is in the smallest unit. */
  claimable: BigNumberValue;
  token: { address: string; symbol: string; decimals: number };
};

/** Makes one entry for each token, however many distributions pay it. */
export function buildYieldClaimRewardTokens(
  networkSymbol: NetworkSymbol,
  rewards: readonly Reward[],
): ClaimableRewardToken[] {
  const tokens = new Map<string, ClaimableRewardToken>();
  for (const { token, claimable } of rewards) {
    const key = token.address.toLowerCase();
    const held = tokens.get(key)?.claimableAmount ?? '0';
    const amount = new BigNumber(claimable).shiftedBy(-token.decimals);
    // Setting a known key keeps its place in the order but takes address spelling, symbol and
    // decimals from the latest reward. With 18 decimals, 10^18 and then 10^17 units give 1 and
    // then 1.1. toFixed keeps tiny sums out of exponent notation.
    tokens.set(key, {
      networkSymbol,
      contractAddress: toTokenAddress(token.address),
      symbol: toTokenSymbol(token.symbol),
      decimals: token.decimals,
      claimableAmount: amount.plus(held).toFixed(),
    });
  }
  return [...tokens.values()];
}
