export {
  selectAssetTokenInfo,
  selectWalletAssetAccountKeys,
  selectWalletAssetAccounts,
  selectWalletAssetCandidateAccountKeys,
  selectWalletAssetExplorerUrl,
  selectWalletAssetHasSpendableBalance,
  selectWalletAssetSignVerifyAccounts,
  selectWalletAssetTokenInfo,
  selectWalletAssetUnstakedAccounts,
} from './assetAccounts';
export {
  HOME_ASSET_ROW_LIMIT,
  type HomeAssetGrouping,
  type PortfolioAssetListEntry,
  selectHiddenWalletAssetCount,
  selectHiddenWalletAssetKeys,
  selectHomeAssetGrouping,
  selectIsHomeAssetTableFoldable,
  selectIsHomeAssetTableMenuAvailable,
  selectPortfolioAssetListEntries,
  selectSmallBalanceSummary,
} from './homeAssets';
export { sendHomeAssetTableFeedbackThunk } from './homeAssetTableFeedback';
export {
  selectAssetCryptoValue,
  selectAssetFiatValue,
  selectAssetFiatValuePercentage,
  selectDeviceNetworkSymbolsWithAssets,
  selectFailedNetworks,
  selectHasNetworkFailedAccounts,
  selectIsNetworkUnknown,
  selectNetworkName,
  selectNetworkWholeShare,
} from './networkAssets';
export { selectTokensWithoutPrice } from './unpricedTokens';
export type { WalletAssetKey } from './walletAssetKey';
export {
  selectWalletAssetAmount,
  selectWalletAssetContractAddress,
  selectWalletAssetFiatValue,
  selectWalletAssetHiddenReason,
  selectWalletAssetKey,
  selectWalletAssetStakingRatio,
  selectWalletAssetSymbol,
  type WalletAssetHiddenReason,
} from './walletAssets';
