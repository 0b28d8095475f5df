// The account's position in the pool as it is right now: what can be taken out of it.
import type { StakingPool } from '@korvel/blockchain-link-types';
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { type BigNumberValue, exhaustive } from '@korvel/utils';
import { fromWei } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

type LiveStateReason =
  | { code: 'ACCOUNT_INFO_FAILED'; message: string }
  | { code: 'AUTOCOMPOUND_BALANCE_MISSING' }
  /** In ether. */
  | { code: 'MAX_AMOUNT_FOR_UNSTAKE'; maxAmount: string }
  | { code: 'CLAIM_AMOUNTS_MISSING' }
  | { code: 'NO_AMOUNT_REQUESTED_FOR_UNSTAKE' }
  | { code: 'UNSTAKE_REQUEST_NOT_FILLED' }
  | { code: 'MISSING_UNSTAKE_AMOUNT' }
  | { code: 'UNSUPPORTED_STAKE_TYPE'; stakeType: string };
/**
 * A refusal always carries its reason, as a code. Text is made of it only where an error is thrown
 * or shown.
 */
export type LiveState = { isValid: true } | { isValid: false; reason: LiveStateReason };

type Position = Partial<StakingPool> | undefined;

const VALID: LiveState = { isValid: true };
const refuse = (reason: LiveStateReason): LiveState => ({ isValid: false, reason });

/**
 * These texts become the message of the error when an unstake or a claim is refused before it is
 * built.
 */
export function getEthereumStakingLiveStateErrorMessage(reason: LiveStateReason): string {
  switch (reason.code) {
    case 'ACCOUNT_INFO_FAILED':
      return reason.message;
    case 'AUTOCOMPOUND_BALANCE_MISSING':
      return 'Failed to get the autocompound balance';
    case 'MAX_AMOUNT_FOR_UNSTAKE':
      return `Max Amount For Unstake ${reason.maxAmount}`;
    case 'CLAIM_AMOUNTS_MISSING':
      return 'Failed to get the claimable or withdraw total amount';
    case 'NO_AMOUNT_REQUESTED_FOR_UNSTAKE':
      return 'No amount requested for unstake';
    case 'UNSTAKE_REQUEST_NOT_FILLED':
      return 'Unstake request not filled yet';
    case 'MISSING_UNSTAKE_AMOUNT':
      return 'Missing unstake amount for live-state validation';
    case 'UNSUPPORTED_STAKE_TYPE':
      return `Unsupported stake type: ${reason.stakeType}`;
    default:
      return exhaustive(reason);
  }
}

/** The amount is in ether, the position in wei, as the backend tells it. */
export function validateEthereumUnstakeLiveState(
  position: Position,
  amount: BigNumberValue,
): LiveState {
  // Only a missing or empty balance is refused here. "0" is a known balance, and goes on to be
  // compared.
  if (!position?.autocompoundBalance) return refuse({ code: 'AUTOCOMPOUND_BALANCE_MISSING' });
  const staked = fromWei(position.autocompoundBalance);
  // The whole balance may be taken: with 1500000000000000000 wei staked, 1.5 passes, while 1.6 is
  // refused with a maximum of 1.5. An amount that is no number fails the comparison too.
  if (staked.toEther('bignumber').gte(amount)) return VALID;
  return refuse({ code: 'MAX_AMOUNT_FOR_UNSTAKE', maxAmount: staked.toEther() });
}

/** The pool pays a request out in one piece, once all of it is there. */
export function validateEthereumClaimLiveState(position: Position): LiveState {
  const { withdrawTotalAmount, claimableAmount } = position ?? {};
  // As text, "0" passes this check, so a missing figure and an empty request get different
  // reasons.
  if (!withdrawTotalAmount || !claimableAmount) return refuse({ code: 'CLAIM_AMOUNTS_MISSING' });
  const requested = fromWei(withdrawTotalAmount).toEther('bignumber');
  if (requested.isZero()) return refuse({ code: 'NO_AMOUNT_REQUESTED_FOR_UNSTAKE' });
  // A part isn't enough: with 2 ether requested and 0.5 claimable the request counts as not
  // filled.
  return requested.eq(fromWei(claimableAmount).toEther('bignumber'))
    ? VALID
    : refuse({ code: 'UNSTAKE_REQUEST_NOT_FILLED' });
}

export type PoolAccount = {
  from: string;
  symbol: NetworkSymbol;
  identity?: string;
  /** This names the signing that the question is for: giving that up ends the question as well. */
  callId?: string;
};

/** A server has told nothing of the pool: the stake may be as it was. */
export class PoolUnansweredError extends Error {}

/**
 * Reports a failed request as a value, so that each caller can make its own of it: a reason here,
 * a PoolUnansweredError where a transaction is built. The position is undefined for an account
 * without a pool, which both validators refuse.
 */
export async function fetchPosition({ from, symbol, identity, callId }: PoolAccount) {
  const answer = await getKorvelConnect().getAccountInfo({
    coin: asCoinSymbol(symbol),
    identity,
    details: 'tokenBalances',
    descriptor: from,
    callId,
  });
  if (!answer.success) return { success: false as const, message: answer.error.message };
  return { success: true as const, position: answer.payload.misc?.stakingPools?.[0] };
}

/**
 * Judges a call that exists already, and answers with a reason where the builders of transactions
 * throw.
 */
export async function verifyEthereumStakingLiveState({
  stakeType,
  amount,
  ...account
}: PoolAccount & { stakeType: string; amount?: string }): Promise<LiveState> {
  // A stake takes nothing out of the pool, so no server is asked.
  if (stakeType === 'stake') return VALID;
  const answer = await fetchPosition(account);
  if (!answer.success) return refuse({ code: 'ACCOUNT_INFO_FAILED', message: answer.message });
  if (stakeType === 'claim') return validateEthereumClaimLiveState(answer.position);
  // Known only after the request: if that fails, an unsupported type is told as
  // ACCOUNT_INFO_FAILED.
  if (stakeType !== 'unstake') return refuse({ code: 'UNSUPPORTED_STAKE_TYPE', stakeType });
  // Only an unstake needs an amount, so its absence doesn't matter to a claim.
  return amount
    ? validateEthereumUnstakeLiveState(answer.position, amount)
    : refuse({ code: 'MISSING_UNSTAKE_AMOUNT' });
}
