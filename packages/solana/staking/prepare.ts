// What the wallet calls: each builder with its answer as a value.
import { isSolanaError } from '@solana/kit';
import { toLamports } from '../amounts';
import { type SolanaConnection, SolanaConnectionError } from '../connection';
import {
  EVERSTAKE_SOLANA_DEVNET_VALIDATOR,
  EVERSTAKE_SOLANA_MAINNET_VALIDATOR,
} from '../constants';
import { createTransactionShim, type SolanaMessage, type TransactionShim } from '../shim';
import { claim } from './claim';
import { messageOf, type SolanaTxMeta, type StakingParams } from './message';
import { stake } from './stake';
import { InsufficientActiveStakeError, unstake } from './unstake';

type EstimatedFee = { feePerUnit?: string; feeLimit?: string };

export type SolanaStakeTxResult =
  | { success: true; txShim: TransactionShim; solanaTxMeta: SolanaTxMeta }
  | {
      success: false;
      errorCode: 'INSUFFICIENT_ACTIVE_STAKE' | 'UNKNOWN';
      errorMessage: string;
      /** Nothing is known of the stake: another try may do. */
      isUnanswered?: boolean;
    };

const DEFAULT_SOURCE = '1';

export const selectSolanaValidator = (symbol: string): string | undefined =>
  symbol === 'sol'
    ? EVERSTAKE_SOLANA_MAINNET_VALIDATOR
    : symbol === 'dsol'
      ? EVERSTAKE_SOLANA_DEVNET_VALIDATOR
      : undefined;

const getStakingParams = ({ feePerUnit, feeLimit }: EstimatedFee = {}): StakingParams => ({
  computeUnitPrice: Number(feePerUnit ?? 0),
  computeUnitLimit: Number(feeLimit ?? 0),
});

/** Tells a node that is silent or broken from a wish that the network would refuse. */
function isUnanswered(error: unknown): boolean {
  if (error instanceof SolanaConnectionError || isSolanaError(error)) return true;
  return error instanceof Error && isUnanswered(error.cause);
}

async function attempt(
  build: () => Promise<{ message: unknown; txMeta: SolanaTxMeta }>,
): Promise<SolanaStakeTxResult> {
  try {
    const { message, txMeta } = await build();
    const isCompilable = typeof message === 'object' && message !== null && 'feePayer' in message;
    if (!isCompilable) throw new Error('Transaction is not compilable');
    return {
      success: true,
      txShim: createTransactionShim(message as SolanaMessage),
      solanaTxMeta: txMeta,
    };
  } catch (error) {
    const errorMessage = messageOf(error);
    if ((error as Error).cause instanceof InsufficientActiveStakeError)
      return { success: false, errorCode: 'INSUFFICIENT_ACTIVE_STAKE', errorMessage };
    console.error(error);
    return {
      success: false,
      errorCode: 'UNKNOWN',
      errorMessage,
      isUnanswered: isUnanswered(error),
    };
  }
}

type Common = { from: string; connection: SolanaConnection; estimatedFee?: EstimatedFee };
type WithAmount = Common & {
  /** Whole SOL. */
  amount: string;
  source?: string;
};

export const prepareStakeSolTx = ({
  from,
  amount,
  connection,
  validator,
  estimatedFee,
  source = DEFAULT_SOURCE,
}: WithAmount & { validator: string }): Promise<SolanaStakeTxResult> =>
  attempt(async () => {
    const params = getStakingParams(estimatedFee);
    const built = await stake(connection, validator, from, toLamports(amount), source, params);
    return { message: built.stakeTx, txMeta: built.txMeta };
  });

export const prepareUnstakeSolTx = ({
  from,
  amount,
  connection,
  estimatedFee,
  source = DEFAULT_SOURCE,
}: WithAmount): Promise<SolanaStakeTxResult> =>
  attempt(async () => {
    const params = getStakingParams(estimatedFee);
    const built = await unstake(connection, from, toLamports(amount), source, params);
    return { message: built.unstakeTx, txMeta: built.txMeta };
  });

export const prepareClaimSolTx = ({
  from,
  connection,
  estimatedFee,
}: Common): Promise<SolanaStakeTxResult> =>
  attempt(async () => {
    const built = await claim(connection, from, getStakingParams(estimatedFee));
    return { message: built.claimTx, txMeta: built.txMeta };
  });
