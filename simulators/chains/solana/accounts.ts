import { getStakeStateAccountEncoder, type StakeStateV2Args } from '@solana-program/stake';

export const PROGRAMS = {
  system: '11111111111111111111111111111111',
  token: 'TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA',
  token2022: 'TokenzQdBNbLqP5VEhdkAS6EPFLC1PHnBqCXEpPxuEb',
  associated: 'ATokenGPvbdGVxr1b2hvZbsiqW5xWH25efTNsLJA8knL',
  stake: 'Stake11111111111111111111111111111111111111',
  vote: 'Vote111111111111111111111111111111111111111',
  memo: 'MemoSq4gqABAXKb96qnH8TysNcWxMyWCqXgDLGmfcHr',
  computeBudget: 'ComputeBudget111111111111111111111111111111',
} as const;

export type Content =
  | { kind: 'mint'; decimals: number }
  | { kind: 'token'; mint: string; owner: string; amount: bigint }
  | { kind: 'stake'; state: StakeStateV2Args };

/** One entry of the ledger. Without content it is a wallet. */
export type SolanaAccount = { lamports: bigint; owner: string; content?: Content };

const SIZES = { mint: 82, token: 165, stake: 200 };
export const sizeOf = ({ content }: Pick<SolanaAccount, 'content'>): number =>
  content ? SIZES[content.kind] : 0;

/** What an account has to hold to be kept for ever. */
export const rentFor = (size: number): bigint => BigInt(128 + size) * 6960n;

export const isTokenProgram = (program: string): boolean =>
  program === PROGRAMS.token || program === PROGRAMS.token2022;

export const tokenProgramName = (program: string): string =>
  program === PROGRAMS.token ? 'spl-token' : 'spl-token-2022';

export function tokenAmount(amount: bigint, decimals: number) {
  const uiAmount = Number(amount) / 10 ** decimals;
  return { amount: amount.toString(), decimals, uiAmount, uiAmountString: String(uiAmount) };
}

export const encodeStake = (state: StakeStateV2Args): Uint8Array => {
  const bytes = new Uint8Array(SIZES.stake);
  bytes.set(getStakeStateAccountEncoder().encode({ state }));
  return bytes;
};
