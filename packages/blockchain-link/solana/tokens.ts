import type { LinkTokenInfo } from '@korvel/blockchain-link-types';
import { isCodesignBuild } from '@korvel/env-utils';
import { settings } from '@korvel/settings';
import {
  type TokenProgramName,
  tokenProgramNames,
  tokenProgramsInfo,
  WSOL_MINT,
} from '@korvel/solana/constants';
import { BigNumber } from '@korvel/utils';
import type { ParsedTokenAccount } from './parsed';

/** By mint. */
export type SolanaTokenMetadata = Record<string, { name: string; symbol: string }>;

export async function getTokenMetadata(signal?: AbortSignal): Promise<SolanaTokenMetadata> {
  const channel = isCodesignBuild() ? 'stable' : 'develop';
  const response = await fetch(
    `${settings.dataHostUrl}/velto/definitions/${channel}/solana.advanced.coin.definitions.v1.json`,
    { signal },
  );
  if (!response.ok) throw new Error(response.statusText);
  return { ...(await response.json()), [WSOL_MINT]: { symbol: 'wSOL', name: 'Wrapped SOL' } };
}

/** A token that nobody has named goes by the ends of its mint. */
export function getTokenNameAndSymbol(
  mint: string,
  metadata: SolanaTokenMetadata,
): { name: string; symbol: string } {
  const known = Object.hasOwn(metadata, mint) ? metadata[mint] : undefined;
  const { name, symbol } = known ?? {};
  return { name: name || mint, symbol: symbol || `${mint.slice(0, 4)}…${mint.slice(-4)}` };
}

const isTokenProgramName = (name: unknown): name is TokenProgramName =>
  (tokenProgramNames as readonly unknown[]).includes(name);

export const tokenStandardToTokenProgramName = (standard: string): TokenProgramName =>
  tokenProgramNames.find((name) => tokenProgramsInfo[name].tokenStandard === standard) ??
  'spl-token-2022';

export const toTokenStandard = (programId: string): string | undefined =>
  Object.values(tokenProgramsInfo).find(({ publicKey }) => publicKey === programId)?.tokenStandard;

/** What an account holds, where it is a token account at all. */
function readTokenAccount({ account }: ParsedTokenAccount) {
  const { program, parsed } = account.data;
  const { mint, tokenAmount } = parsed?.info ?? {};
  const { amount, decimals, uiAmountString } = tokenAmount ?? {};
  return isTokenProgramName(program) &&
    typeof mint === 'string' &&
    typeof amount === 'string' &&
    typeof decimals === 'number'
    ? { standard: tokenProgramsInfo[program].tokenStandard, mint, amount, decimals, uiAmountString }
    : undefined;
}

type HeldTokens = NonNullable<ReturnType<typeof readTokenAccount>>;

export const isSplTokenAccount = (account: ParsedTokenAccount): boolean =>
  readTokenAccount(account) !== undefined;

/** Tokens of the newer program may show more than their accounts hold: a company's shares after a split do. */
function getShownBalance({ standard, amount, decimals, uiAmountString }: HeldTokens): string {
  const shown = new BigNumber(standard === 'SPL-2022' ? String(uiAmountString) : Number.NaN);
  return shown.isFinite()
    ? shown.shiftedBy(decimals).integerValue(BigNumber.ROUND_DOWN).toFixed()
    : amount || '0';
}

type SolanaToken = LinkTokenInfo &
  Required<Pick<LinkTokenInfo, 'balance' | 'accounts' | 'name' | 'symbol'>>;

/** The tokens of an owner, each with all the accounts that hold it. */
export function transformTokenInfo(
  accounts: readonly ParsedTokenAccount[],
  metadata: SolanaTokenMetadata,
): SolanaToken[] {
  const tokens = new Map<string, SolanaToken>();
  for (const account of accounts) {
    const held = readTokenAccount(account);
    if (!held) continue;
    const { standard, mint, decimals } = held;
    const known = tokens.get(mint);
    tokens.set(mint, {
      ...(known ?? {
        standard,
        contract: mint,
        decimals,
        ...getTokenNameAndSymbol(mint, metadata),
      }),
      balance: new BigNumber(known?.balance ?? 0).plus(getShownBalance(held)).toFixed(),
      accounts: [
        ...(known?.accounts ?? []),
        { publicKey: account.pubkey, balance: held.amount || '0' },
      ],
    });
  }
  return [...tokens.values()];
}
