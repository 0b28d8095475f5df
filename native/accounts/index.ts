export { hasAccountOrTokenSpendableBalance as hasAccountOrTokenMobileSpendableBalance } from '@velto-common/wallet-utils';
export { AccountDetailScreenHeaderContent } from './AccountDetailScreenHeaderContent';
export { AccountsListRow } from './AccountsListRow';
export { AccountLabel, selectAccountLabel } from './accountLabel';
export { type AccountListSection, getAccountListSections } from './accountListSections';
export {
  selectAccountFiatBalance,
  selectAccountListSections,
  sortAccountsByNetworksAndAccountTypes,
} from './accountSelectors';
export { AccountListTokenBadge, AccountTypeBadge, StakingBadge, ZeroApyBadge } from './badges';
export { AccountsListItem, AssetAccountListItem } from './rowContents';
export { AccountsListRowFrame } from './rowFrame';
export {
  AccountsListStakingItem,
  type AccountsListStakingItemProps,
  AdaAccountsListStakingItem,
  DefaultAccountsListStakingItem,
} from './stakingRows';
export {
  type AssetTab,
  selectAccountDefiTokens,
  selectAccountManuallyHiddenTokens,
  selectAccountUnrecognizedTokens,
  selectActiveAndDefiTokensCount,
  selectAssetTabOfAccountToken,
} from './tokenGroups';
export { useAccountAlerts } from './useAccountAlerts';
