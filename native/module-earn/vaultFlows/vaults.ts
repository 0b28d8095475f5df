import type { YieldFlowToken } from '@velto-common/earn';
import { useYieldOpportunities, type YieldOpportunity } from '@velto-common/earn-staking-api';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { TokenMetadataSource } from '@velto-native/tokens';

export type VaultTokens = { token: YieldFlowToken; receiptToken: YieldFlowToken };

/** Nothing for a vault that names none. */
export function getVaultTokens({ token, outputToken }: YieldOpportunity): VaultTokens | undefined {
  if (!token.address || !outputToken?.address) return undefined;
  const toToken = ({ address, symbol, decimals }: typeof token): YieldFlowToken => ({
    contractAddress: toTokenAddress(address ?? ''),
    symbol,
    decimals,
  });
  return { token: toToken(token), receiptToken: toToken(outputToken) };
}

/** Found by its id, or by its shares. */
export function useListedVault(
  account: Account | undefined,
  { yieldId, shares }: { yieldId?: string; shares?: string },
): YieldOpportunity | undefined {
  const { yieldOpportunities } = useYieldOpportunities();
  const network = account && getNetwork(account.symbol).yieldCatalogId;
  return yieldOpportunities.find(
    ({ id, network: own, outputToken }) =>
      own === network &&
      (yieldId ? id === yieldId : outputToken?.address?.toLowerCase() === shares?.toLowerCase()),
  );
}

/** The account may not have held them yet. */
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
