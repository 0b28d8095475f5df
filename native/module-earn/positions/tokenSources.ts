// Sheets are drawn outside of the screens: what tokens are called has to be handed on.
import type { YieldPositionItem } from '@velto-common/earn';
import type { TokenMetadataSource } from '@velto-native/tokens';
import type { ClaimItem } from './useClaimableRewards';

export const yieldPositionsToTokenMetadataSources = (
  positions: readonly YieldPositionItem[],
): TokenMetadataSource[] =>
  positions.map(({ networkSymbol, tokenContractAddress, tokenSymbol, token }) => ({
    networkSymbol,
    tokens: [{ contract: tokenContractAddress, symbol: tokenSymbol, decimals: token?.decimals }],
  }));

export const yieldClaimAccountItemsToTokenMetadataSources = (
  items: readonly ClaimItem[],
): TokenMetadataSource[] =>
  items.map(({ summary: { networkSymbol, tokens } }) => ({
    networkSymbol,
    tokens: tokens.map(({ contractAddress: contract, symbol, decimals }) => ({
      contract,
      symbol,
      decimals,
    })),
  }));
