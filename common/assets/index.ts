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
  selectCappedAssetKeysByNetwork,
  selectDisplayedNetworkSymbols,
  selectDisplayedWalletAssetKeys,
  selectHiddenWalletAssetCount,
  selectHiddenWalletAssetKeys,
  selectHomeAssetGrouping,
  selectIsHomeAssetTableFoldable,
  selectIsHomeAssetTableMenuAvailable,
  selectPortfolioAssetListEntries,
  selectSmallBalanceSummary,
} from './homeAssets';
export {
  HOME_ASSET_TABLE_FEEDBACK_CATEGORY,
  HOME_ASSET_TABLE_FEEDBACK_CONTEXT,
  sendHomeAssetTableFeedbackThunk,
} from './homeAssetTableFeedback';
export {
  selectAssetCryptoValue,
  selectAssetFiatValue,
  selectAssetFiatValuePercentage,
  selectDeviceNetworkSymbolsWithAssets,
  selectNetworkName,
  selectNetworkWholeShare,
} from './networkAssets';
export { calculateAssetsPercentage, roundShares, type Share } from './percentages';
export { selectTokensWithoutPrice } from './unpricedTokens';
export type { WalletAssetKey } from './walletAssetKey';
export {
  type DeviceAssetAccount,
  selectDeviceAssetAccounts,
  selectWalletAssetAmount,
  selectWalletAssetContractAddress,
  selectWalletAssetFiatValue,
  selectWalletAssetHiddenReason,
  selectWalletAssetKey,
  selectWalletAssetStakingRatio,
  selectWalletAssetSymbol,
  type WalletAssetHiddenReason,
} from './walletAssets';
