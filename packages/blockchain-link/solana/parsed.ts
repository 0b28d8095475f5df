// What Solana nodes answer in their "jsonParsed" form, as far as it is read here.

type Whole = number | bigint;

export type ParsedInstruction = {
  programId: string;
  /** The name of the node's own reader of this program. */
  program?: string;
  /** Absent where the node can't read the program. A memo is a text alone. */
  parsed?: { type?: string; info?: Record<string, unknown> } | string;
};

export type TokenBalance = {
  accountIndex: number;
  mint: string;
  owner?: string;
  programId?: string;
  uiTokenAmount: { amount: string; decimals: number };
};

export type ParsedTransaction = {
  slot?: Whole;
  blockTime?: Whole | null;
  version?: 'legacy' | Whole;
  transaction: {
    signatures: readonly string[];
    message: {
      accountKeys: readonly { pubkey: string }[];
      instructions: readonly ParsedInstruction[];
    };
  };
  meta?: {
    err?: unknown;
    fee?: Whole;
    computeUnitsConsumed?: Whole;
    preBalances?: readonly Whole[];
    postBalances?: readonly Whole[];
    preTokenBalances?: readonly TokenBalance[];
    postTokenBalances?: readonly TokenBalance[];
    innerInstructions?: readonly { instructions: readonly ParsedInstruction[] }[] | null;
  } | null;
};

export type ParsedTokenAccount = {
  pubkey: string;
  account: {
    data: {
      program?: string;
      parsed?: {
        info?: {
          mint?: unknown;
          tokenAmount?: { amount?: unknown; decimals?: unknown; uiAmountString?: unknown };
        };
      };
    };
  };
};
