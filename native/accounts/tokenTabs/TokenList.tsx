import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { Box, Text, useBannerAwareSafeAreaInsets } from '@velto-native/atoms';
import { useIsBottomInsetApplicable } from '@velto-native/navigation';
import { useNativeStyles } from '@velto-native/theme';
import { TokenIcon } from '@velto-native/tokens';
import { memo, type ReactElement, type ReactNode } from 'react';
import { AccountAmounts, AccountRow, AssetAccountListItem } from '../rowContents';
import { AccountsListRowFrame } from '../rowFrame';
import { AccountsListStakingItem } from '../stakingRows';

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

type RowProps = { account: Account; row: TokenListRow; onSelect: TokenTabProps['onSelect'] };

const CoinRow = ({ account, onPress }: { account: Account; onPress: () => void }) => (
  <AccountRow
    icon={<TokenIcon networkSymbol={account.symbol} />}
    trailing={<AccountAmounts account={account} />}
    onPress={onPress}
    testID={`@account-overview/coin/${account.symbol}`}
  >
    <Text variant="body-md-strong" numberOfLines={2}>
      {getNetworkDisplaySymbolName(account.symbol)}
    </Text>
  </AccountRow>
);

const RowContent = memo(function RowContent({ account, row, onSelect }: RowProps) {
  if (row.type === 'coin') return <CoinRow account={account} onPress={() => onSelect({})} />;
  if (row.type === 'staking')
    return (
      <AccountsListStakingItem account={account} stakingCryptoBalance={row.stakingCryptoBalance} />
    );
  if (row.type === 'heading') return null;
  const { contract, symbol } = row;
  return (
    <AssetAccountListItem
      account={account}
      contractAddress={contract}
      onPress={() => onSelect({ tokenContract: contract, tokenSymbol: symbol })}
    />
  );
});

type TokenListProps = TokenTabProps & { rows: readonly TokenListRow[]; emptyState?: ReactElement };

/** Rows between two headings read as one card. */
export function TokenList({
  accountKey,
  onSelect,
  rows,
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
            <RowContent account={account} row={row} onSelect={onSelect} />
          </AccountsListRowFrame>
        )
      }
    />
  );
}
