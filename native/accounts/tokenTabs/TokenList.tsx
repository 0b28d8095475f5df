import { useNavigation } from '@react-navigation/native';
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { findToken } from '@velto-common/wallet-utils';
import { Box, Text, useBannerAwareSafeAreaInsets } from '@velto-native/atoms';
import { TokenYieldRateBadge } from '@velto-native/earn-rates';
import { RootStackRoutes, useIsBottomInsetApplicable } from '@velto-native/navigation';
import { useNativeStyles } from '@velto-native/theme';
import { TokenIcon } from '@velto-native/tokens';
import { memo, type ReactElement, type ReactNode } from 'react';
import { AccountAmounts, AccountRow, AssetAccountListItem } from '../rowContents';
import { AccountsListRowFrame } from '../rowFrame';
import { AccountsListStakingItem, type AccountsListStakingItemProps } from '../stakingRows';

export function useAccountOverviewListContentStyle() {
  const { spacings } = useNativeStyles().utils;
  const { bottom } = useBannerAwareSafeAreaInsets();
  const inset = useIsBottomInsetApplicable() ? bottom : 0;
  return { paddingHorizontal: spacings.sp16, paddingBottom: spacings.sp16 + inset };
}

/** Nothing of a token stands for the account's own coin. */
export type SelectedAsset = { tokenContract?: string; tokenSymbol?: string };

export type TokenTabProps = {
  accountKey: AccountKey;
  onSelect: (asset: SelectedAsset) => void;
  ListHeaderComponent?: ReactElement;
  onScroll?: FlashListProps<unknown>['onScroll'];
};

export type TokenListRow =
  | { type: 'coin' }
  | { type: 'staking'; stakingCryptoBalance: string }
  | { type: 'token'; contract: string; symbol?: string }
  | { type: 'heading'; id: string; title: ReactNode };

const getKey = (row: TokenListRow) => {
  if (row.type === 'token') return row.contract;
  return row.type === 'heading' ? row.id : row.type;
};

/** What the rows say of earning: nothing where a choice is made for something else. */
export type ShownRates = 'active' | 'inactive';

type RowProps = {
  account: Account;
  row: TokenListRow;
  rates?: ShownRates;
  onSelect: TokenTabProps['onSelect'];
};

type CoinRowProps = { account: Account; rate: ReactNode; onPress: () => void };

const CoinRow = ({ account, rate, onPress }: CoinRowProps) => (
  <AccountRow
    icon={<TokenIcon networkSymbol={account.symbol} />}
    trailing={<AccountAmounts account={account} />}
    onPress={onPress}
    testID={`@account-overview/coin/${account.symbol}`}
  >
    <Text variant="body-md-strong" numberOfLines={2}>
      {getNetworkDisplaySymbolName(account.symbol)}
    </Text>
    {rate}
  </AccountRow>
);

/** A stake has a screen of its own. */
function StakingRow({ account, stakingCryptoBalance }: AccountsListStakingItemProps) {
  const navigation = useNavigation();
  return (
    <AccountsListStakingItem
      account={account}
      stakingCryptoBalance={stakingCryptoBalance}
      onPress={() =>
        navigation.navigate(RootStackRoutes.StakingManagement, { accountKey: account.key })
      }
    />
  );
}

const RowContent = memo(function RowContent({ account, row, rates, onSelect }: RowProps) {
  if (row.type === 'heading') return null;
  if (row.type === 'staking')
    return <StakingRow account={account} stakingCryptoBalance={row.stakingCryptoBalance} />;
  if (row.type === 'coin')
    return (
      <CoinRow
        account={account}
        rate={rates && <TokenYieldRateBadge account={account} variant={rates} />}
        onPress={() => onSelect({})}
      />
    );
  const { contract, symbol } = row;
  const token = findToken(account.tokens, contract);
  return (
    <AssetAccountListItem
      account={account}
      contractAddress={contract}
      rate={rates && <TokenYieldRateBadge account={account} token={token} variant={rates} />}
      onPress={() => onSelect({ tokenContract: contract, tokenSymbol: symbol })}
    />
  );
});

type TokenListProps = TokenTabProps & {
  rows: readonly TokenListRow[];
  rates?: ShownRates;
  emptyState?: ReactElement;
};

/** Rows between two headings read as one card. */
export function TokenList({
  accountKey,
  onSelect,
  rows,
  rates,
  emptyState,
  ListHeaderComponent,
  onScroll,
}: TokenListProps) {
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const contentContainerStyle = useAccountOverviewListContentStyle();
  if (!account) return null;
  const isEdge = (row: TokenListRow | undefined) => !row || row.type === 'heading';
  return (
    <FlashList
      data={rows}
      extraData={account}
      keyExtractor={getKey}
      getItemType={({ type }) => type}
      onScroll={onScroll}
      ListHeaderComponent={ListHeaderComponent}
      ListEmptyComponent={emptyState}
      contentContainerStyle={contentContainerStyle}
      renderItem={({ item: row, index }) =>
        row.type === 'heading' ? (
          <Box paddingHorizontal="sp16" paddingTop={index ? 'sp24' : 0} paddingBottom="sp8">
            <Text role="heading" variant="body-sm" color="contentSecondary">
              {row.title}
            </Text>
          </Box>
        ) : (
          <AccountsListRowFrame
            isFirst={isEdge(rows[index - 1])}
            isLast={isEdge(rows[index + 1])}
            hasBottomSpacing={false}
          >
            <RowContent account={account} row={row} rates={rates} onSelect={onSelect} />
          </AccountsListRowFrame>
        )
      }
    />
  );
}
