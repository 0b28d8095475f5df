import {
  address,
  appendTransactionMessageInstructions,
  type Blockhash,
  createTransactionMessage,
  type Instruction,
  setTransactionMessageFeePayer,
  setTransactionMessageLifetimeUsingBlockhash,
} from '@solana/kit';
import {
  getSetComputeUnitLimitInstruction,
  getSetComputeUnitPriceInstruction,
} from '@solana-program/compute-budget';
import type { SolanaConnection } from '../connection';
import { getFeeSummary } from '../fees';

export type StakingParams = {
  computeUnitLimit?: number;
  /** Micro-lamports for each compute unit. */
  computeUnitPrice?: number;
  /** In place of asking the node. */
  finalLatestBlockhash?: { blockhash: string; lastValidBlockHeight: bigint };
  epoch?: number;
};

/** What a staking transaction costs, and what the device will show of it. */
export type SolanaTxMeta = {
  deviceAmountLamports: string;
  feeLamports: string;
  rentLamports: string;
  feeIncludingRentLamports: string;
  hasSplitInstruction: boolean;
  lastValidBlockHeight: number;
};

export async function baseTx(
  { rpc }: SolanaConnection,
  feePayer: string,
  { computeUnitLimit = 0, computeUnitPrice = 0, finalLatestBlockhash }: StakingParams = {},
) {
  const lifetime = finalLatestBlockhash ?? (await rpc.getLatestBlockhash().send()).value;
  const empty = createTransactionMessage({ version: 0 });
  const paid = setTransactionMessageFeePayer(address(feePayer), empty);
  const message = setTransactionMessageLifetimeUsingBlockhash(
    { ...lifetime, blockhash: lifetime.blockhash as Blockhash },
    paid,
  );
  return appendTransactionMessageInstructions(
    [
      ...(computeUnitPrice > 0
        ? [getSetComputeUnitPriceInstruction({ microLamports: computeUnitPrice })]
        : []),
      ...(computeUnitLimit > 0
        ? [getSetComputeUnitLimitInstruction({ units: computeUnitLimit })]
        : []),
    ],
    message,
  );
}
type BaseMessage = Awaited<ReturnType<typeof baseTx>>;

export const append = (message: BaseMessage, instructions: readonly Instruction[]) =>
  appendTransactionMessageInstructions(instructions, message) as BaseMessage;

export function describeCosts(
  message: BaseMessage,
  { amount, rent = 0n, isSplit = false }: { amount: bigint; rent?: bigint; isSplit?: boolean },
): SolanaTxMeta {
  const { feeLamports } = getFeeSummary(message);
  return {
    deviceAmountLamports: amount.toString(),
    feeLamports,
    rentLamports: rent.toString(),
    feeIncludingRentLamports: (BigInt(feeLamports) + rent).toString(),
    hasSplitInstruction: isSplit,
    lastValidBlockHeight: Number(message.lifetimeConstraint.lastValidBlockHeight),
  };
}

export const messageOf = (failure: unknown): string =>
  failure instanceof Error ? failure.message : JSON.stringify(failure);
