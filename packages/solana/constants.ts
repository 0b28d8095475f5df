import { BigNumber } from '@korvel/utils';

export const SOLANA_DECIMALS = 9;

/** The hash of each network's first block. */
export const SOLANA_GENESIS: Readonly<Record<string, string | undefined>> = {
  sol: '5eykt4UsFv8P8NJdTREpY1vzqKqZKvdpKuc147dw2N9d',
  dsol: 'EtWTRABZaYq6iMfeYKouRu166VU2xqa1wcaWoxPkrZBG',
};

export const SYSTEM_PROGRAM_PUBLIC_KEY = '11111111111111111111111111111111';
export const STAKE_PROGRAM_PUBLIC_KEY = 'Stake11111111111111111111111111111111111111';
export const COMPUTE_BUDGET_PROGRAM_ID = 'ComputeBudget111111111111111111111111111111';
/** New memos go to the first, old transactions may name the second. */
export const MEMO_V3_PROGRAM_PUBLIC_KEY = 'MemoSq4gqABAXKb96qnH8TysNcWxMyWCqXgDLGmfcHr';
export const MEMO_PROGRAM_PUBLIC_KEY_V1 = 'Memo1UhkJRfHyvLMcVucJwxXeuD728EqVDDwQDxFMNo';
export const WSOL_MINT = 'So11111111111111111111111111111111111111112';

/** As nodes name them in parsed instructions. */
export const tokenProgramNames = ['spl-token', 'spl-token-2022'] as const;
export type TokenProgramName = (typeof tokenProgramNames)[number];

export const tokenProgramsInfo: Record<
  TokenProgramName,
  { publicKey: string; tokenStandard: string }
> = {
  'spl-token': {
    publicKey: 'TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA',
    tokenStandard: 'SPL',
  },
  'spl-token-2022': {
    publicKey: 'TokenzQdBNbLqP5VEhdkAS6EPFLC1PHnBqCXEpPxuEb',
    tokenStandard: 'SPL-2022',
  },
};

export const StakeState = {
  Inactive: 'inactive',
  Activating: 'activating',
  Active: 'active',
  Deactivating: 'deactivating',
  Deactivated: 'deactivated',
} as const;
export type StakeState = (typeof StakeState)[keyof typeof StakeState];

/** Bytes. */
export const STAKE_ACCOUNT_V2_SIZE = 200;

/** Lamports for each signature. */
export const SOL_BASE_FEE = 5000n;
/** What the runtime grants an instruction when the message sets no limit. */
export const SOL_COMPUTE_UNIT_LIMIT = 200_000;
export const SOL_MICROLAMPORTS_PER_LAMPORT = 1_000_000n;
/** Lamports, when no estimate is known. */
export const SOL_STAKING_OPERATION_FEE = new BigNumber(70_000);

/** Leaves room in a transaction's 1232 bytes for a token transfer to a new token account. */
export const SOLANA_MEMO_MAX_BYTES = 512;

/** A blockhash is good for 150 blocks, and a block takes 400 ms. */
export const SOLANA_BLOCKHASH_VALIDITY_BLOCKS = 150;
export const SOLANA_BLOCKHASH_VALIDITY_MS = 60_000;
export const SOLANA_EPOCH_DAYS = 2;

/** More withdrawals don't fit into one transaction. */
export const MAX_CLAIM_ACCOUNTS = 16;

/** Whole SOL. The network's own least, since it raised that: smaller stakes are refused after signing. */
export const MIN_SOL_AMOUNT_FOR_STAKING = new BigNumber(1);
export const MAX_SOL_AMOUNT_FOR_STAKING = new BigNumber(10_000_000);
export const MIN_SOL_FOR_WITHDRAWALS = new BigNumber('0.02');
/** Pays for fees and for the rent of the stake account. */
export const MIN_SOL_BALANCE_FOR_FEE_BUFFER = new BigNumber('0.005');
export const MIN_SOL_BALANCE_FOR_STAKING = MIN_SOL_AMOUNT_FOR_STAKING.plus(MIN_SOL_FOR_WITHDRAWALS);

export const EVERSTAKE_SOLANA_MAINNET_VALIDATOR = '9QU2QSxhb24FUX3Tu2FpczXjpK3VYrvRudywSZaM29mF';
export const EVERSTAKE_SOLANA_DEVNET_VALIDATOR = 'GkqYQysEGmuL6V2AJoNnWZUz2ZBGWhzQXsJiXm2CLKAN';
export const EVERSTAKE_VOTER_PUBKEYS = [
  EVERSTAKE_SOLANA_MAINNET_VALIDATOR,
  EVERSTAKE_SOLANA_DEVNET_VALIDATOR,
];
