// A list of accounts can be narrowed to some networks.
import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import {
  createWeakMapSelector,
  type RootState,
  returnStableArrayIfEmpty,
  useSelector,
} from '@velto-common/redux-utils';
import { hasAccountOrTokenSpendableBalance } from '@velto-common/wallet-utils';
import { Badge, Box, Button } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';

/** What the list is for: to look at all accounts, or to choose one that has something to send. */
export type NetworkFilterType = 'all' | 'spendable';

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** In the order of the accounts. */
export const selectAccountsListNetworks = createSelector(
  [selectVisibleDeviceAccounts, (_state, type: NetworkFilterType) => type],
  (accounts, type) => {
    const listed = accounts.filter(
      (account) => type === 'all' || hasAccountOrTokenSpendableBalance({ account }),
    );
    return returnStableArrayIfEmpty([...new Set(listed.map(({ symbol }) => symbol))]);
  },
);

/** With one network there is nothing to choose. */
export const selectIsAccountsListNetworkFilterVisible = (
  state: RootState,
  type: NetworkFilterType,
): boolean => selectAccountsListNetworks(state, type).length > 1;

/** Sits on the corner of a filter's button. */
export function FilterCountBadge({ count }: { count: number }) {
  const { colors } = useNativeStyles().utils;
  return (
    <View style={{ position: 'absolute', top: -4, right: -4 }} pointerEvents="none">
      <View
        style={{
          position: 'absolute',
          inset: 0,
          borderRadius: 999,
          backgroundColor: colors.surfaceFillPage,
        }}
      />
      <Badge size="small" intent="brand" label={count} />
    </View>
  );
}

type AccountsListFooterProps = {
  networkFilterType: NetworkFilterType;
  activeFilterCount: number;
  onClearFilters: () => void;
};

export function AccountsListFooter({
  networkFilterType,
  activeFilterCount,
  onClearFilters,
}: AccountsListFooterProps) {
  const isFilterVisible = useSelector((state) =>
    selectIsAccountsListNetworkFilterVisible(state, networkFilterType),
  );
  if (!isFilterVisible || activeFilterCount === 0) return null;
  return (
    <Box alignItems="center">
      <Button
        size="medium"
        intent="neutral"
        priority="secondary"
        onPress={onClearFilters}
        testID="@accounts/show-all"
      >
        <Translation id="moduleAccountManagement.accountsScreen.networkFilter.showAllButton" />
      </Button>
    </Box>
  );
}
