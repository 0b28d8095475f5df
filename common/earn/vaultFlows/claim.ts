// The call that pays out a vault's rewards. The distributor wants all that was ever earned, with a proof, and
// pays what of it is left.
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { RewardWithFiat } from '@velto-common/earn-staking-api';
import type { Account } from '@velto-common/wallet-types';
import { tryGetAccountIdentity } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { Calldata } from '@velto-networks/ethereum';
import type { VaultCall } from './calls';

const DISTRIBUTOR = '0x3Ef3D8bA38EBe18DB133cEc108f4D14CE00Dd9Ae';
const DISTRIBUTORS: Partial<Record<NetworkSymbol, string>> = {
  eth: DISTRIBUTOR,
  pol: DISTRIBUTOR,
  arb: DISTRIBUTOR,
  base: DISTRIBUTOR,
};

/** Elsewhere rewards are listed by the service and can't be claimed from here. */
export const getRewardsDistributor = (symbol: NetworkSymbol): string | undefined =>
  DISTRIBUTORS[symbol];

export type ClaimedReward = Pick<RewardWithFiat, 'amount' | 'proofs' | 'token' | 'claimable'>;

export function buildClaimCall(
  { descriptor, symbol }: Account,
  rewards: readonly ClaimedReward[],
): VaultCall {
  const to = getRewardsDistributor(symbol);
  const { data } = Calldata.evm.distributor.claim.encode(
    {
      users: rewards.map(() => descriptor),
      tokens: rewards.map(({ token }) => token.address),
      amounts: rewards.map(({ amount }) => amount),
      proofs: rewards.map(({ proofs }) => proofs),
    },
    { sender: descriptor },
  );
  if (!to || !data) throw new Error('These rewards cannot be claimed');
  return { to, data, value: '0' };
}

async function isPaidOut(account: Account, rewards: readonly ClaimedReward[]): Promise<boolean> {
  const { to, data } = buildClaimCall(account, rewards);
  const answer = await getKorvelConnect().blockchainEstimateFee({
    coin: asCoinSymbol(account.symbol),
    identity: tryGetAccountIdentity(account),
    request: { blocks: [2], specific: { from: account.descriptor, to, data, value: '0x0' } },
  });
  return answer.success || !/revert/i.test(answer.error.message);
}

/** One token that is stopped would keep back all the others: those that can't be had now stay for later. */
export async function findClaimableRewards<Reward extends ClaimedReward>(
  account: Account,
  rewards: readonly Reward[],
): Promise<Reward[]> {
  if (!rewards.length || (await isPaidOut(account, rewards))) return [...rewards];
  const answers = await Promise.all(rewards.map((reward) => isPaidOut(account, [reward])));
  return rewards.filter((_, place) => answers[place]);
}
