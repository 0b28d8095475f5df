import type { LinkTokenInfo } from '@korvel/blockchain-link-types';
import {
  type ContractTokenMetadata,
  readSep41Tokens,
  STELLAR_CONTRACT_TOKENS,
} from '@korvel/network-stellar';
import type { StellarClient } from './client';

type Question = {
  descriptor: string;
  contractIds: readonly string[];
  /** Shown also when nothing is left of them. */
  watched: readonly string[];
  /** What the maker says of contracts, for those that say too little of themselves. */
  metadata: Readonly<Record<string, ContractTokenMetadata | undefined>>;
};

export async function readContractTokens(
  { connection }: StellarClient,
  { descriptor, contractIds, watched, metadata }: Question,
): Promise<{ tokens: LinkTokenInfo[]; unreadable: string[] }> {
  if (!contractIds.length) return { tokens: [], unreadable: [] };
  const fallback = new Map<string, ContractTokenMetadata>([
    ...STELLAR_CONTRACT_TOKENS.map((token) => [token.contract, token] as const),
    ...Object.entries(metadata).map(([contract, known]) => [contract, known ?? {}] as const),
  ]);
  try {
    const { rpc, passphrase } = connection;
    const { tokens, unreadable } = await readSep41Tokens(rpc, descriptor, contractIds, passphrase);
    const shown = tokens.flatMap(({ contract, balance, ...own }) => {
      const known = fallback.get(contract);
      const decimals = own.decimals ?? known?.decimals;
      const isShown = balance !== '0' || watched.includes(contract);
      if (!isShown || decimals === undefined) return [];
      return {
        standard: 'STELLAR-CONTRACT',
        contract,
        balance,
        name: own.name || known?.name,
        symbol: (own.symbol || known?.symbol || '').toUpperCase(),
        decimals,
      };
    });
    return { tokens: shown, unreadable };
  } catch {
    return { tokens: [], unreadable: [...contractIds] };
  }
}
