import type { YieldFlowToken } from '@velto-common/earn';
import {
  useGetVaultByAddress,
  useYieldOpportunities,
  useYieldOpportunity,
  type YieldOpportunity,
} from '@velto-common/earn-staking-api';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { TokenMetadataSource } from '@velto-native/tokens';

export type VaultTokens = { token: YieldFlowToken; receiptToken: YieldFlowToken };

/** Answers nothing for a vault that names no contracts. */
export function getVaultTokens({ token, outputToken }: YieldOpportunity): VaultTokens | undefined {
  if (!token.address || !outputToken?.address) return undefined;
  const toToken = ({ address, symbol, decimals }: typeof token): YieldFlowToken => ({
    contractAddress: toTokenAddress(address ?? ''),
    symbol,
    decimals,
  });
  return { token: toToken(token), receiptToken: toToken(outputToken) };
}

const isSame = (a: string | undefined, b: string | undefined) =>
  a?.toLowerCase() === b?.toLowerCase();

type Wanted = { yieldId?: string; shares?: string };

/** Finds a vault by its id or its shares. One that the list lacks is asked for by itself. */
export function useVault(account: Account | undefined, { yieldId, shares }: Wanted) {
  const { yieldOpportunities, isLoading } = useYieldOpportunities();
  const network = (account && getNetwork(account.symbol).yieldCatalogId) ?? undefined;
  // Coins go to the contract that is named here: an answer about another vault, or another network, is none.
  const isWanted = ({ id, network: own, outputToken }: YieldOpportunity) =>
    own === network && (yieldId ? id === yieldId : isSame(outputToken?.address, shares));
  const listed = yieldOpportunities.find(isWanted);
  const isUnlisted = !listed && !isLoading && network !== undefined;
  const byId = useYieldOpportunity(isUnlisted ? yieldId : undefined);
  const byShares = useGetVaultByAddress({
    enabled: isUnlisted && !yieldId,
    outputToken: shares,
    network,
  });
  const asked = yieldId ? byId : byShares;
  return {
    vault: listed ?? (asked.data && isWanted(asked.data) ? asked.data : undefined),
    isLoading: isLoading || asked.isLoading,
    retry: () => void asked.refetch(),
  };
}

/** Names tokens that the account may not have held yet. */
export const toMetadataSources = (
  { symbol: networkSymbol }: Account,
  tokens: readonly YieldFlowToken[],
): TokenMetadataSource[] => [
  {
    networkSymbol,
    tokens: tokens.map(({ contractAddress, symbol, decimals }) => ({
      contract: toTokenAddress(contractAddress),
      symbol,
      decimals,
    })),
  },
];
