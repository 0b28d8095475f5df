// Amounts in Tron's staking contracts are plain numbers of sun.
import { type TronContract, tronAddressToHex } from '@korvel/tron';
import { BigNumber } from '@korvel/utils';
import type { TronResourceType } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { convertAmountUnitsToSubunits } from '@velto-common/wallet-utils';

const SUN_DECIMALS = 6;

/** Answers the protocol's number of a resource. */
export const tronResourceTypeToCode = (resource: TronResourceType): 0 | 1 =>
  resource === 'energy' ? 1 : 0;

type Frozen = { ownerHex: string; balance: number; resourceType: TronResourceType };

const describeFrozen = ({ ownerHex, balance, resourceType }: Frozen) => ({
  value: { owner_address: ownerHex, balance, resource: tronResourceTypeToCode(resourceType) },
});

export const buildFreezeBalanceV2Contract = (frozen: Frozen): TronContract => ({
  type: 'FreezeBalanceV2Contract',
  parameter: describeFrozen(frozen),
});
export const buildUnfreezeBalanceV2Contract = (frozen: Frozen): TronContract => ({
  type: 'UnfreezeBalanceV2Contract',
  parameter: describeFrozen(frozen),
});
export const buildWithdrawExpireUnfreezeContract = ({
  ownerHex,
}: {
  ownerHex: string;
}): TronContract => ({
  type: 'WithdrawExpireUnfreezeContract',
  parameter: { value: { owner_address: ownerHex } },
});

/** Answers nothing for an amount finer than a sun: no contract can hold it. */
export function toSun(amount: string): number | null {
  const sun = new BigNumber(convertAmountUnitsToSubunits(amount, SUN_DECIMALS));
  return sun.isInteger() && new BigNumber(amount).shiftedBy(SUN_DECIMALS).eq(sun)
    ? sun.toNumber()
    : null;
}

type AccountContract = TronContract | null;

const withAmount =
  (build: (frozen: Frozen) => TronContract) =>
  ({ descriptor }: Account, amount: string, resourceType: TronResourceType): AccountContract => {
    const ownerHex = tronAddressToHex(descriptor);
    const balance = toSun(amount);
    return ownerHex && balance !== null ? build({ ownerHex, balance, resourceType }) : null;
  };

export const buildFreezeContract = withAmount(buildFreezeBalanceV2Contract);
export const buildUnstakeContract = withAmount(buildUnfreezeBalanceV2Contract);

export function buildWithdrawContract({ descriptor }: Account): AccountContract {
  const ownerHex = tronAddressToHex(descriptor);
  return ownerHex ? buildWithdrawExpireUnfreezeContract({ ownerHex }) : null;
}

export type VoteAllocation = { address: string; count: number };

export const getUsedAllocations = (allocations: readonly VoteAllocation[]): VoteAllocation[] =>
  allocations.filter(({ count }) => count > 0);

export function buildVoteContract(
  { descriptor }: Account,
  allocations: readonly VoteAllocation[],
): AccountContract {
  const owner_address = tronAddressToHex(descriptor);
  const votes = getUsedAllocations(allocations).map(({ address, count }) => ({
    vote_address: tronAddressToHex(address),
    vote_count: count,
  }));
  const isSound = votes.every(
    (vote): vote is { vote_address: string; vote_count: number } =>
      !!vote.vote_address && Number.isInteger(vote.vote_count),
  );
  return owner_address && votes.length && isSound
    ? { type: 'VoteWitnessContract', parameter: { value: { owner_address, votes } } }
    : null;
}
