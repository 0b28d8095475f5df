import { countBytesInString } from '@korvel/utils';
import {
  address,
  appendTransactionMessageInstructions,
  type Blockhash,
  createNoopSigner,
  createTransactionMessage,
  type Instruction,
  setTransactionMessageFeePayer,
  setTransactionMessageLifetimeUsingBlockhash,
} from '@solana/kit';
import {
  getSetComputeUnitLimitInstruction,
  getSetComputeUnitPriceInstruction,
} from '@solana-program/compute-budget';
import { getAddMemoInstruction } from '@solana-program/memo';
import { getTransferSolInstruction } from '@solana-program/system';
import {
  getCreateAssociatedTokenInstruction,
  getTransferCheckedInstruction,
} from '@solana-program/token';
import { getAssociatedTokenAccountAddress } from './addresses';
import { toBaseUnits, toLamports } from './amounts';
import {
  MEMO_V3_PROGRAM_PUBLIC_KEY,
  SOLANA_MEMO_MAX_BYTES,
  SYSTEM_PROGRAM_PUBLIC_KEY,
  type TokenProgramName,
  tokenProgramsInfo,
} from './constants';
import { createTransactionShim, type TransactionShim } from './shim';

export type SolanaPriorityFees = {
  /** Micro-lamports for each compute unit. */
  computeUnitPrice: string;
  computeUnitLimit: string;
};
export type SolanaTokenAccount = { publicKey: string; balance: string };
/** Tells the device whose wallet a token account belongs to. */
export type SolanaTokenAccountInfo = {
  baseAddress: string;
  tokenProgram: string;
  tokenMint: string;
  tokenAccount: string;
};

const DEFAULT_FEES: SolanaPriorityFees = { computeUnitPrice: '100000', computeUnitLimit: '200000' };
const NO_LIMIT = 2n ** 64n - 1n;

export function validateMemo(memo: string): void {
  const size = countBytesInString(memo);
  if (size > SOLANA_MEMO_MAX_BYTES)
    throw new Error(`Memo exceeds maximum length of ${SOLANA_MEMO_MAX_BYTES} bytes (got ${size})`);
}

function getMemoInstructions(memo: string | undefined): Instruction[] {
  if (!memo) return [];
  validateMemo(memo);
  const programAddress = address(MEMO_V3_PROGRAM_PUBLIC_KEY);
  return [getAddMemoInstruction({ memo }, { programAddress })];
}

type Common = {
  fromAddress: string;
  blockhash: string;
  lastValidBlockHeight?: number | bigint;
  priorityFees?: SolanaPriorityFees;
  memo?: string;
};

function buildMessage(
  { fromAddress, blockhash, lastValidBlockHeight, priorityFees = DEFAULT_FEES, memo }: Common,
  instructions: readonly Instruction[],
): TransactionShim {
  const lifetime = {
    blockhash: blockhash as Blockhash,
    lastValidBlockHeight:
      lastValidBlockHeight === undefined ? NO_LIMIT : BigInt(lastValidBlockHeight),
  };
  const empty = createTransactionMessage({ version: 'legacy' });
  const paid = setTransactionMessageFeePayer(address(fromAddress), empty);
  const message = setTransactionMessageLifetimeUsingBlockhash(lifetime, paid);
  return createTransactionShim(
    appendTransactionMessageInstructions(
      [
        getSetComputeUnitLimitInstruction({ units: Number(priorityFees.computeUnitLimit) }),
        getSetComputeUnitPriceInstruction({ microLamports: BigInt(priorityFees.computeUnitPrice) }),
        ...instructions,
        ...getMemoInstructions(memo),
      ],
      message,
    ),
  );
}

export type SolanaTransfer = Common & {
  toAddress: string;
  /** Whole SOL, or whole tokens. */
  amount: string;
};

export const buildTransferTransaction = (transfer: SolanaTransfer): TransactionShim =>
  buildMessage(transfer, [
    getTransferSolInstruction({
      source: createNoopSigner(address(transfer.fromAddress)),
      destination: address(transfer.toAddress),
      amount: toLamports(transfer.amount),
    }),
  ]);

/** The largest accounts that hold enough together; all of them when they don't. */
export function getMinimumRequiredTokenAccountsForTransfer(
  accounts: readonly SolanaTokenAccount[],
  required: bigint | string,
): SolanaTokenAccount[] {
  const wanted = BigInt(required);
  const taken: SolanaTokenAccount[] = [];
  let sum = 0n;
  const sorted = [...accounts].sort((a, b) => {
    const difference = BigInt(b.balance) - BigInt(a.balance);
    return difference > 0n ? 1 : difference < 0n ? -1 : 0;
  });
  for (const account of sorted) {
    if (sum >= wanted) break;
    taken.push(account);
    sum += BigInt(account.balance);
  }
  return taken;
}

export async function buildCreateAssociatedTokenAccountInstruction(
  payer: string,
  owner: string,
  mint: string,
  program: TokenProgramName,
) {
  const newAccount = await getAssociatedTokenAccountAddress(owner, mint, program);
  const instruction = getCreateAssociatedTokenInstruction({
    payer: createNoopSigner(address(payer)),
    ata: newAccount,
    owner: address(owner),
    mint: address(mint),
    tokenProgram: address(tokenProgramsInfo[program].publicKey),
  });
  // Without data it means the same, and it is the form that devices know.
  return { instruction: { ...instruction, data: new Uint8Array() }, address: newAccount };
}

export type SolanaTokenTransfer = SolanaTransfer & {
  mint: string;
  program: TokenProgramName;
  decimals: number;
  /** Those of the sender. */
  accounts: readonly SolanaTokenAccount[];
  /** The program that owns the recipient's account: a wallet belongs to the system program. */
  recipientAccountOwner: string | null | undefined;
  recipientTokenAccount?: string;
};

/** The token account that is paid, and the instruction that makes it where the recipient has none. */
async function findDestination(transfer: SolanaTokenTransfer, isWallet: boolean) {
  const { fromAddress, toAddress, mint, program, recipientTokenAccount } = transfer;
  const known = isWallet ? recipientTokenAccount : toAddress;
  if (known) return { destination: known, instructions: [] };
  const created = await buildCreateAssociatedTokenAccountInstruction(
    fromAddress,
    toAddress,
    mint,
    program,
  );
  return { destination: created.address, instructions: [created.instruction] };
}

/** One instruction for each of the sender's token accounts that the amount is taken from. */
function moveTokens(transfer: SolanaTokenTransfer, destination: string): Instruction[] {
  const { fromAddress, mint, program, decimals } = transfer;
  const amount = toBaseUnits(transfer.amount, decimals);
  const sources = getMinimumRequiredTokenAccountsForTransfer(transfer.accounts, amount);
  const available = sources.reduce((sum, { balance }) => sum + BigInt(balance), 0n);
  // Sending what there is would be another payment than the user asked for.
  if (available < amount) throw new Error('The token accounts hold less than the amount to send');
  let left = amount;
  return sources.map(({ publicKey, balance }) => {
    const part = left < BigInt(balance) ? left : BigInt(balance);
    left -= part;
    return getTransferCheckedInstruction(
      {
        source: address(publicKey),
        mint: address(mint),
        destination: address(destination),
        authority: createNoopSigner(address(fromAddress)),
        amount: part,
        decimals,
      },
      // Both token programs take the same instruction.
      { programAddress: address(tokenProgramsInfo[program].publicKey) },
    );
  });
}

export async function buildTokenTransferTransaction(transfer: SolanaTokenTransfer): Promise<{
  transaction: TransactionShim;
  destinationAddress: string;
  tokenAccountInfo?: SolanaTokenAccountInfo;
}> {
  const { toAddress, mint, program, recipientAccountOwner } = transfer;
  const isWallet = recipientAccountOwner === SYSTEM_PROGRAM_PUBLIC_KEY;
  const { destination, instructions } = await findDestination(transfer, isWallet);
  return {
    transaction: buildMessage(transfer, [...instructions, ...moveTokens(transfer, destination)]),
    destinationAddress: destination,
    ...(isWallet && {
      tokenAccountInfo: {
        baseAddress: toAddress,
        tokenProgram: tokenProgramsInfo[program].publicKey,
        tokenMint: mint,
        tokenAccount: destination,
      },
    }),
  };
}
