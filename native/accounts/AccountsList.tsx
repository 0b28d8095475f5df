import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { selectFormattedAccountType } from '@velto-common/accounts';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { accountSearchFn } from '@velto-common/wallet-utils';
import { useNativeStyles } from '@velto-native/theme';
import type { ReactElement } from 'react';

import { AccountsListRow } from './AccountsListRow';
import { selectAccountLabel } from './accountLabel';
import type { AccountListSection } from './accountListSections';
import { selectAccountListSections } from './accountSelectors';
import { AccountsListRowFrame } from './rowFrame';
import { AccountsListStakingItem } from './stakingRows';

export type AccountChoice = { account: Account; tokenContract?: string };

type Row = AccountListSection & { isFirstRow: boolean; isLastRow: boolean };

/** By everything that a row shows, and by its addresses. */
function isMatch(state: RootState, account: Account, query: string): boolean {
  const { deviceState, descriptor, symbol, key } = account;
  return accountSearchFn(account, query, {
    accountLabel: selectAccountLabel(state, deviceState, descriptor, symbol) ?? '',
    accountTypeName: selectFormattedAccountType(state, key) ?? '',
  });
}

/** One list of rows for each account: an update of one leaves the others what they are. */
const selectCards = (state: RootState, accounts: readonly Account[], query: string) =>
  accounts.flatMap((account) => {
    const sections =
      isMatch(state, account, query) && selectAccountListSections(state, account.key);
    return sections ? [sections] : [];
  });

const toRows = (sections: readonly AccountListSection[], isWithTokens: boolean): Row[] =>
  sections
    .filter(({ type }) => isWithTokens || type === 'account')
    .map((section, place, { length }) => ({
      ...section,
      isFirstRow: place === 0,
      isLastRow: place === length - 1,
    }));

const getKey = ({ account, type, ...section }: Row) =>
  `${account.key}/${'token' in section ? section.token.contract : type}`;

type AccountsListProps = Pick<
  FlashListProps<Row>,
  'onScroll' | 'refreshControl' | 'ListHeaderComponent' | 'ListFooterComponent'
> & {
  accounts: readonly Account[];
  searchQuery?: string;
  /** Whether the rows of tokens and stakes stand under their accounts. */
  isWithTokens?: boolean;
  onSelect: (choice: AccountChoice) => void;
  emptyState?: ReactElement;
};

/** Accounts as cards, each with what it holds. */
export function AccountsList({
  accounts,
  searchQuery = '',
  isWithTokens = true,
  onSelect,
  emptyState,
  ...props
}: AccountsListProps) {
  const { spacings } = useNativeStyles().utils;
  const cards = useSelector((state) => selectCards(state, accounts, searchQuery));
  const rows = cards.flatMap((sections) => toRows(sections, isWithTokens));
  return (
    <FlashList
      {...props}
      data={rows}
      keyExtractor={getKey}
      getItemType={({ type }) => type}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={emptyState}
      contentContainerStyle={{ paddingHorizontal: spacings.sp16, paddingBottom: spacings.sp24 }}
      renderItem={({ item }) => {
        const { account, isFirstRow, isLastRow } = item;
        const look = { isFirst: isFirstRow, isLast: isLastRow, hasBottomSpacing: isLastRow };
        if (item.type === 'staking')
          return (
            <AccountsListRowFrame {...look}>
              <AccountsListStakingItem
                account={account}
                stakingCryptoBalance={item.stakingCryptoBalance}
                onPress={() => onSelect({ account })}
              />
            </AccountsListRowFrame>
          );
        const tokenContract = item.type === 'token' ? item.token.contract : undefined;
        return (
          <AccountsListRow
            accountKey={account.key}
            tokenContract={tokenContract}
            onSelectAccount={() => onSelect({ account, tokenContract })}
            {...look}
          />
        );
      }}
    />
  );
}
