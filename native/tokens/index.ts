export {
  isNetworkWithTokens,
  selectAccountTokenBalance,
  selectAccountTokenDecimals,
  selectAccountTokenInfo,
  selectAccountTokenSymbol,
  selectAccountTransactionsWithTokenTransfers,
  selectHasDeviceAnyTokensForNetwork,
  selectIsUnrecognizedToken,
  selectTokenByNetworkAndContract,
} from './selectors';
export {
  TokenMetadataContext,
  TokenMetadataProvider,
  useTokenMetadata,
  useTokenMetadataSources,
} from './TokenMetadataProvider';
export {
  accountsToTokenMetadataSources,
  consolidateTokenMetadata,
  type TokenMetadata,
  type TokenMetadataSource,
  type TokenTable,
} from './tokenMetadata';
export {
  getTokenName,
  getTokenSymbolLabel,
  TokenIcon,
  TokenName,
  TokenSymbol,
  TokenUrlBlur,
  UNKNOWN_TOKEN_LABEL,
} from './tokenTexts';
