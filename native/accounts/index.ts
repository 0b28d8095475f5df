export { hasAccountOrTokenSpendableBalance as hasAccountOrTokenMobileSpendableBalance } from '@velto-common/wallet-utils';
export { AccountDetailScreenHeaderContent } from './AccountDetailScreenHeaderContent';
export { AccountEarnPromoBanner } from './AccountEarnPromoBanner';
export { type AccountChoice, AccountsList } from './AccountsList';
export { AccountsListRow } from './AccountsListRow';
export { AddressLabel } from './AddressLabel';
export { AccountLabel, selectAccountLabel, useAccountName } from './accountLabel';
export { AccountLabelFieldHint, useAccountLabelForm } from './accountLabelForm';
export { selectAccountFiatBalance, selectAccountListSections } from './accountSelectors';
export { AccountTypeBadge, AccountTypeName, StakingBadge, ZeroApyBadge } from './badges';
export { FailedAccountBanner } from './FailedAccountBanner';
export { SearchForm, SearchNoResults, useScreenHeaderSearch } from './headerSearch';
export { MissingAccount } from './MissingAccount';
export {
  AccountsListFooter,
  FilterCountBadge,
  selectAccountsListNetworks,
  selectIsAccountsListNetworkFilterVisible,
} from './networkFilter';
export { AssetAccountListItem, NotLoaded } from './rowContents';
export { AccountsListRowFrame } from './rowFrame';
export { SelectableNetworkList } from './SelectableNetworkList';
export {
  selectIsLabellingAllowed,
  selectVeltoSyncAddressLabel,
  selectVeltoSyncOutputLabel,
  selectVeltoSyncWalletLabel,
} from './syncedLabels';
export {
  selectAccountDefiTokens,
  selectAccountManuallyHiddenTokens,
  selectAccountUnrecognizedTokens,
  selectAssetTabOfAccountToken,
} from './tokenGroups';
export {
  type AccountOverviewTab,
  AccountOverviewTabContent,
} from './tokenTabs/AccountOverviewTabContent';
export { stellarTokensToTokenMetadataSources } from './tokenTabs/stellarTokens';
export { useAccountAlerts } from './useAccountAlerts';
export { useResolvedAccountKey } from './useResolvedAccountKey';
