import type { TransactionReviewOutput } from '@velto-common/wallet-types';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { TokenMetadataSource } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';

/** The tokens of a review, which the account may not hold. */
export function transactionReviewOutputsToTokenMetadataSources(
  networkSymbol: NetworkSymbol | undefined,
  outputs: readonly TransactionReviewOutput[] = [],
): TokenMetadataSource[] {
  if (!networkSymbol) return [];
  const tokens = outputs.flatMap(({ token }) =>
    token ? [{ ...token, contract: toTokenAddress(token.contract) }] : [],
  );
  return [{ networkSymbol, tokens }];
}
