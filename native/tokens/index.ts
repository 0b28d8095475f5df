export {
  isNetworkWithTokens,
  selectAccountTokenBalance,
  selectAccountTokenInfo,
  selectAccountTokenSymbol,
  selectHasDeviceAnyTokensForNetwork,
  selectIsUnrecognizedToken,
} from './selectors';
export {
  TokenMetadataProvider,
  useTokenMetadata,
  useTokenMetadataSources,
} from './TokenMetadataProvider';
export { accountsToTokenMetadataSources, type TokenMetadataSource } from './tokenMetadata';
export {
  getTokenSymbolLabel,
  TokenIcon,
  TokenName,
  TokenSymbol,
  TokenUrlBlur,
  UNKNOWN_TOKEN_LABEL,
} from './tokenTexts';
