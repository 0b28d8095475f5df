// Each step of Tron's staking is a transaction of its own, as one contract goes into one. Here stands what it
// costs.
import { getKorvelConnect } from '@korvel/connect';
import type { TronContract } from '@korvel/tron';
import { BigNumber } from '@korvel/utils';
import { createThunk } from '@velto-common/redux-utils';
import {
  TRON_DUMMY_BLOCK_HASH,
  TRON_DUMMY_BLOCK_HEIGHT,
  TRON_STAKE_MODULE,
  type TronComposeFailure,
} from '@velto-common/staking';
import type { TronResourceType } from '@velto-common/wallet-config';
import type { Account, PrecomposedLevels } from '@velto-common/wallet-types';
import { computeBandwidthFeeLevel } from '@velto-common/wallet-utils';
import {
  buildFreezeContract,
  buildUnstakeContract,
  buildVoteContract,
  buildWithdrawContract,
  getUsedAllocations,
  toSun,
  type VoteAllocation,
} from './contracts';

type Refusal = { rejectValue: TronComposeFailure };

class ComposeError extends Error {}

type Step = {
  account: Account;
  contract: TronContract | null;
  /** By default the account itself gets an output of nothing. */
  outputs?: { address: string; amount: string }[];
  /** The step takes so many sun out of the balance. */
  spent?: string;
  isFeeCovered?: boolean;
  invalid?: string;
};

async function composeStep({
  account,
  contract,
  outputs = [{ address: account.descriptor, amount: '0' }],
  spent = '0',
  isFeeCovered = true,
  invalid = 'Invalid owner address.',
}: Step): Promise<PrecomposedLevels> {
  if (account.networkType !== 'tron') throw new ComposeError('Invalid network type.');
  if (!contract) throw new ComposeError(invalid);
  const composed = await getKorvelConnect().tronComposeTransaction({
    contract,
    blockHash: TRON_DUMMY_BLOCK_HASH,
    blockHeight: TRON_DUMMY_BLOCK_HEIGHT,
  });
  if (!composed.success) throw new ComposeError(composed.error.message);
  const { bandwidth: bytes } = composed.payload;
  const { availableStakedBandwidth = 0, availableFreeBandwidth = 0 } =
    account.misc.tronResources ?? {};
  const { feePerTx, feePerUnit } = computeBandwidthFeeLevel({
    availableStakedBandwidth,
    availableFreeBandwidth,
    bytes,
  });
  const fee = feePerTx || '0';
  if (!isFeeCovered && new BigNumber(account.availableBalance).lt(fee))
    return { normal: { type: 'error', error: 'AMOUNT_IS_NOT_ENOUGH' } };
  return {
    normal: {
      type: 'final',
      totalSpent: new BigNumber(spent).plus(fee).toFixed(),
      fee,
      feePerByte: feePerUnit || '0',
      bytes,
      inputs: [],
      outputs,
      outputsPermutation: outputs.map((_, place) => place),
    },
  };
}

const createComposeThunk = <Wish extends { account: Account }>(
  name: string,
  describe: (wish: Wish) => Omit<Step, 'account'>,
) =>
  createThunk<PrecomposedLevels, Wish, Refusal>(
    `${TRON_STAKE_MODULE}/${name}`,
    async (wish, { rejectWithValue }) => {
      try {
        if (wish.account.networkType !== 'tron') throw new ComposeError('Invalid network type.');
        return await composeStep({ account: wish.account, ...describe(wish) });
      } catch (error) {
        if (!(error instanceof ComposeError)) throw error;
        return rejectWithValue({ kind: 'compose-failed', message: error.message });
      }
    },
  );

type Frozen = { account: Account; amount: string; resourceType: TronResourceType };

const describeFrozen =
  (build: typeof buildFreezeContract) =>
  ({ account, amount, resourceType }: Frozen) => {
    const wanted = new BigNumber(amount);
    const sun = wanted.isFinite() && wanted.gt(0) ? toSun(amount) : null;
    if (sun === null) throw new ComposeError('Invalid amount.');
    const spent = String(sun);
    return {
      contract: build(account, amount, resourceType),
      outputs: [{ address: account.descriptor, amount: spent }],
      spent,
    };
  };

export const composeTronFreezeFeeLevelsThunk = createComposeThunk(
  'composeTronFreezeFeeLevelsThunk',
  describeFrozen(buildFreezeContract),
);

export const composeTronUnstakeFeeLevelsThunk = createComposeThunk(
  'composeTronUnstakeFeeLevelsThunk',
  describeFrozen(buildUnstakeContract),
);

export const composeTronWithdrawFeeLevelsThunk = createComposeThunk(
  'composeTronWithdrawFeeLevelsThunk',
  ({ account }: { account: Account }) => ({ contract: buildWithdrawContract(account) }),
);

type Votes = { account: Account; allocations: readonly VoteAllocation[] };

export const composeTronVoteFeeLevelsThunk = createComposeThunk(
  'composeTronVoteFeeLevelsThunk',
  ({ account, allocations }: Votes) => ({
    contract: buildVoteContract(account, allocations),
    outputs: getUsedAllocations(allocations).map(({ address }) => ({ address, amount: '0' })),
    isFeeCovered: false,
    invalid: 'Invalid vote allocation.',
  }),
);
