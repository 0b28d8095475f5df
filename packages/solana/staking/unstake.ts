import type { Instruction } from '@solana/kit';
import type { SolanaConnection } from '../connection';
import { MAX_CLAIM_ACCOUNTS, StakeState } from '../constants';
import {
  getDelegatedStake,
  getDelegations,
  type StakeAccount,
  stakeAccountState,
} from './accounts';
import { deactivate, split } from './instructions';
import { append, baseTx, describeCosts, messageOf, type StakingParams } from './message';
import { readStakeRent } from './stake';

export class InsufficientActiveStakeError extends Error {
  override readonly name = 'InsufficientActiveStakeError';

  constructor() {
    super('Active stake less than requested');
  }
}

/** So many fit into one transaction; a split takes the room of several. */
const MOST_WITH_SPLIT = MAX_CLAIM_ACCOUNTS - 8;

type Staked = { account: StakeAccount; stake: bigint };

/** Whole accounts first, the largest before the others; what is left comes out of the smallest that has it. */
export function chooseStakes(stakes: readonly Staked[], wanted: bigint) {
  const sorted = [...stakes].sort((a, b) => (a.stake < b.stake ? 1 : a.stake > b.stake ? -1 : 0));
  let left = wanted;
  const whole: Staked[] = [];
  const larger: Staked[] = [];
  for (const staked of sorted) {
    if (staked.stake <= left && whole.length < MAX_CLAIM_ACCOUNTS) {
      whole.push(staked);
      left -= staked.stake;
    } else if (staked.stake > left) larger.push(staked);
  }
  const cut = left > 0n && whole.length <= MOST_WITH_SPLIT ? larger.at(-1) : undefined;
  return { whole, cut: cut && { account: cut.account, amount: left } };
}

/** Takes stake back. It can be claimed when the epoch is over. */
export async function unstake(
  connection: SolanaConnection,
  sender: string,
  lamports: bigint,
  source?: string | null,
  params: StakingParams = {},
) {
  try {
    const [accounts, { epoch }] = await Promise.all([
      getDelegations(connection, sender),
      connection.rpc.getEpochInfo().send(),
    ]);
    const active = accounts.flatMap((account) => {
      const stake = getDelegatedStake(account.data);
      const isOwn = stake?.meta.authorized.staker === sender;
      const isActive = stakeAccountState(account.data, epoch) === StakeState.Active;
      return isOwn && isActive ? { account, stake: stake.delegation.stake } : [];
    });
    const total = active.reduce((sum, { stake }) => sum + stake, 0n);
    if (total < lamports) throw new InsufficientActiveStakeError();

    const { whole, cut } = chooseStakes(active, lamports);
    const instructions: Instruction[] = whole.map(({ account }) =>
      deactivate(account.address, sender),
    );
    const rent = cut ? await readStakeRent(connection) : 0n;
    if (cut) {
      const part = await split(sender, cut.amount, cut.account.address, source, rent);
      instructions.push(...part.instructions, deactivate(part.newStakeAccount, sender));
    }
    const amount = whole.reduce((sum, { stake }) => sum + stake, cut?.amount ?? 0n);
    const message = append(await baseTx(connection, sender, params), instructions);
    return {
      unstakeTx: message,
      unstakeAmount: amount,
      txMeta: describeCosts(message, { amount, rent, isSplit: !!cut }),
    };
  } catch (cause) {
    throw new Error(`Solana staking: unstaking failed - ${messageOf(cause)}`, { cause });
  }
}
