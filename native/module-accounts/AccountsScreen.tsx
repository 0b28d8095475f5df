/*
 * Shows the device's accounts as a searchable, filterable list and leads from there to an account,
 * its staking or the adding of a new one. The screen holds the search state itself, while the
 * chosen networks live in useNetworkFilter; title row, list footer and filter sheet all work on
 * that one choice. Accounts are narrowed by network here first, and the list then gets the search
 * text to apply to what remains. Both bottom sheets stay mounted beside the list and are opened
 * through their own modal hooks.
 */
import { useNavigation } from '@react-navigation/native';
import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import {
  type AccountChoice,
  AccountsList,
  AccountsListFooter,
  FilterCountBadge,
  SearchForm,
  SearchNoResults,
  selectIsAccountsListNetworkFilterVisible,
} from '@velto-native/accounts';
import {
  Box,
  CenteredTitleHeader,
  HStack,
  IconButton,
  Text,
  useBottomSheetModal,
  useScrollDivider,
} from '@velto-native/atoms';
import { DeviceManagerScreenHeader } from '@velto-native/device-manager';
import { Translation, useTranslate } from '@velto-native/intl';
import { AccountDetailStackRoutes, RootStackRoutes, Screen } from '@velto-native/navigation';
import { useMemo, useState } from 'react';
import { AddAccountSheet } from './AddAccountSheet';
import { NetworkFilterSheet } from './NetworkFilterSheet';
import { useNetworkFilter } from './useNetworkFilter';

/**
 * The row keeps no state: filterCount feeds the badge, and the callbacks let the screen decide
 * what opens.
 */
type TitleRowProps = {
  filterCount: number;
  onSearch: () => void;
  onFilter: () => void;
  onAdd: () => void;
};

function TitleRow({ filterCount, onSearch, onFilter, onAdd }: TitleRowProps) {
  const { translate } = useTranslate();
  // Takes the same 'all' list type that the filter sheet and the list footer use, so that the
  // button and the choices behind it speak of the same accounts.
  const isFilterVisible = useSelector((state) =>
    selectIsAccountsListNetworkFilterVisible(state, 'all'),
  );
  // The const assertion keeps the values as literal types, which the spread into the buttons
  // needs; plain strings would be too wide for props that accept fixed names.
  const button = { intent: 'neutral', priority: 'secondary', size: 'medium' } as const;
  return (
    <HStack alignItems="center" flexWrap="wrap" spacing="sp8">
      <Text role="heading" variant="headline-md" style={{ flexGrow: 1 }}>
        <Translation id="moduleAccountManagement.accountsScreen.title" />
      </Text>
      <HStack alignItems="center" spacing="sp8">
        <IconButton
          {...button}
          iconName="magnifyingGlass"
          accessibilityLabel={translate('search.open')}
          onPress={onSearch}
          testID="@search/open"
        />
        <IconButton
          {...button}
          iconName="plus"
          accessibilityLabel={translate('moduleAccountManagement.accountsScreen.add.title')}
          onPress={onAdd}
          testID="@accounts/add"
        />
        {isFilterVisible && (
          <Box>
            <IconButton
              {...button}
              iconName="funnelSimple"
              accessibilityLabel={translate(
                'moduleAccountManagement.accountsScreen.networkFilter.title',
              )}
              onPress={onFilter}
              testID="@accounts/filter"
            />
            {filterCount > 0 && <FilterCountBadge count={filterCount} />}
          </Box>
        )}
      </HStack>
    </HStack>
  );
}

/**
 * Stands in the list's place when the device has no visible account at all, as opposed to a search
 * or filter that finds none.
 */
const NoAccounts = () => (
  <Box paddingTop="sp64" testID="@accounts/empty">
    <CenteredTitleHeader
      title={<Translation id="moduleAccountManagement.accountsScreen.empty.title" />}
      subtitle={<Translation id="moduleAccountManagement.accountsScreen.empty.subtitle" />}
    />
  </Box>
);

/**
 * Returns the handler for a tap in the list. It is a hook because it needs the navigation object,
 * so it has to be called while rendering and not inside the handler.
 */
function useOpenAccount() {
  const navigation = useNavigation();
  return ({ account: { key: accountKey }, tokenContract, isStaking }: AccountChoice) => {
    // Staking has a screen of its own that takes just the account key; a chosen tokenContract
    // matters only for the detail route below.
    if (isStaking) navigation.navigate(RootStackRoutes.StakingManagement, { accountKey });
    else
      navigation.navigate(RootStackRoutes.AccountDetailStack, {
        screen: AccountDetailStackRoutes.AccountDetail,
        params: { accountKey, tokenContract, closeActionType: 'back' },
      });
  };
}

export function AccountsScreen() {
  const accounts = useSelector(selectVisibleDeviceAccounts);
  const open = useOpenAccount();
  const filter = useNetworkFilter();
  // Two separate modal hooks, one for each sheet: a ref works only with the open and close
  // functions that came from the same call.
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const adding = useBottomSheetModal();
  const { scrollDivider, handleScroll } = useScrollDivider();
  const [isSearching, setIsSearching] = useState(false);
  const [query, setQuery] = useState('');
  // Taken out of filter because that object is new on each render, while networks is memoized and
  // so can serve as a dependency.
  const { networks } = filter;
  // The length check is what makes an empty choice mean all, since includes on an empty array is
  // false for every account. With accounts on btc, ltc and eth, ['ltc'] leaves one and [] leaves
  // all three.
  const shown = useMemo(
    () => accounts.filter(({ symbol }) => !networks.length || networks.includes(symbol)),
    [accounts, networks],
  );
  // The screen itself must not scroll, as the list does its own scrolling and reports it to
  // handleScroll, which drives the divider. The empty state is picked by the unfiltered accounts:
  // three accounts with none matching give the no-results text, and zero accounts give NoAccounts.
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      header={<DeviceManagerScreenHeader />}
    >
      <Box paddingHorizontal="sp16" paddingBottom="sp16">
        {isSearching ? (
          <HStack>
            <SearchForm onInputChange={setQuery} onPressCancel={() => setIsSearching(false)} />
          </HStack>
        ) : (
          <TitleRow
            filterCount={networks.length}
            onSearch={() => setIsSearching(true)}
            onFilter={openModal}
            onAdd={adding.openModal}
          />
        )}
      </Box>
      {scrollDivider}
      <Box flex={1} testID="@accounts/list">
        <AccountsList
          accounts={shown}
          searchQuery={query}
          onSelect={open}
          onScroll={handleScroll}
          emptyState={accounts.length ? <SearchNoResults /> : <NoAccounts />}
          ListFooterComponent={
            <AccountsListFooter
              networkFilterType="all"
              activeFilterCount={networks.length}
              onClearFilters={filter.clear}
            />
          }
        />
      </Box>
      <NetworkFilterSheet
        ref={bottomSheetRef}
        chosen={networks}
        onToggle={filter.toggle}
        onClose={closeModal}
      />
      <AddAccountSheet ref={adding.bottomSheetRef} onClose={adding.closeModal} />
    </Screen>
  );
}
