import { compileTransaction } from '@solana/kit';
import type { SolanaConnection } from '../connection';
import { STAKE_ACCOUNT_V2_SIZE } from '../constants';
import { createAccountWithSeedTx, delegate } from './instructions';
import { append, baseTx, describeCosts, messageOf, type StakingParams } from './message';

export const readStakeRent = async ({ rpc }: SolanaConnection): Promise<bigint> =>
  rpc.getMinimumBalanceForRentExemption(BigInt(STAKE_ACCOUNT_V2_SIZE)).send();

/** Puts money into a new account and has the validator stake it. */
export async function stake(
  connection: SolanaConnection,
  validator: string,
  sender: string,
  lamports: bigint,
  source?: string | null,
  params: StakingParams = {},
) {
  try {
    const [rent, { value: minimum }] = await Promise.all([
      readStakeRent(connection),
      connection.rpc.getStakeMinimumDelegation().send(),
    ]);
    if (lamports < minimum) throw new Error('The network takes no stake as small as that');
    const amount = lamports + rent;
    const { createInstruction, initializeInstruction, stakeAccount } =
      await createAccountWithSeedTx(sender, amount, source);
    const message = append(await baseTx(connection, sender, params), [
      createInstruction,
      initializeInstruction,
      delegate(stakeAccount, validator, sender),
    ]);
    return {
      stakeTx: source === null ? compileTransaction(message) : message,
      stakeAccount,
      txMeta: describeCosts(message, { amount, rent }),
    };
  } catch (cause) {
    throw new Error(`Solana staking: staking failed - ${messageOf(cause)}`, { cause });
  }
}
