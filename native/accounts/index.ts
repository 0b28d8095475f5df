export { hasAccountOrTokenSpendableBalance as hasAccountOrTokenMobileSpendableBalance } from '@velto-common/wallet-utils';
export { AccountDetailScreenHeaderContent } from './AccountDetailScreenHeaderContent';
export { AccountEarnPromoBanner } from './AccountEarnPromoBanner';
export { type AccountChoice, AccountsList } from './AccountsList';
export { AccountsListRow } from './AccountsListRow';
export { AddressLabel } from './AddressLabel';
export { AccountLabel, selectAccountLabel, useAccountName } from './accountLabel';
export {
  AccountLabelFieldHint,
  type AccountLabelFormValues,
  ALMOST_MAX_ACCOUNT_LABEL_LENGTH,
  MAX_ACCOUNT_LABEL_LENGTH,
  useAccountLabelForm,
} from './accountLabelForm';
export { type AccountListSection, getAccountListSections } from './accountListSections';
export {
  selectAccountFiatBalance,
  selectAccountListSections,
  sortAccountsByNetworksAndAccountTypes,
} from './accountSelectors';
export { AccountListTokenBadge, AccountTypeBadge, StakingBadge, ZeroApyBadge } from './badges';
export { SearchForm, SearchNoResults, useScreenHeaderSearch } from './headerSearch';
export {
  AccountsListFooter,
  FilterCountBadge,
  type NetworkFilterType,
  selectAccountsListNetworks,
  selectIsAccountsListNetworkFilterVisible,
} from './networkFilter';
export { AccountsListItem, AssetAccountListItem } from './rowContents';
export { AccountsListRowFrame } from './rowFrame';
export { SelectableNetworkList } from './SelectableNetworkList';
export {
  AccountsListStakingItem,
  type AccountsListStakingItemProps,
  AdaAccountsListStakingItem,
  DefaultAccountsListStakingItem,
} from './stakingRows';
export {
  selectIsLabellingAllowed,
  selectVeltoSyncAccountLabel,
  selectVeltoSyncAddressLabel,
  selectVeltoSyncOutputLabel,
  selectVeltoSyncWalletLabel,
} from './syncedLabels';
export {
  type AssetTab,
  selectAccountDefiTokens,
  selectAccountManuallyHiddenTokens,
  selectAccountUnrecognizedTokens,
  selectActiveAndDefiTokensCount,
  selectAssetTabOfAccountToken,
} from './tokenGroups';
export {
  type AccountOverviewFlowType,
  type AccountOverviewTab,
  AccountOverviewTabContent,
} from './tokenTabs/AccountOverviewTabContent';
export { InactiveTokensSearchHeader, InactiveTokensTab } from './tokenTabs/InactiveTokensTab';
export {
  InactiveTokenListItem,
  stellarTokensToTokenMetadataSources,
  useInactiveStellarTokens,
} from './tokenTabs/stellarTokens';
export { useAccountOverviewListContentStyle } from './tokenTabs/TokenList';
export { useAccountAlerts } from './useAccountAlerts';
export { useResolvedAccountKey } from './useResolvedAccountKey';
