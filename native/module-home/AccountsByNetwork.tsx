import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import {
  AccountsListRow,
  AccountsListRowFrame,
  AccountsListStakingItem,
  selectAccountListSections,
} from '@velto-native/accounts';
import { VStack } from '@velto-native/atoms';
import { memo } from 'react';
import { selectAccountKeysByNetwork } from './homeState';

type AccountRowsProps = { accountKey: AccountKey; isFirst: boolean; isLast: boolean };

/** The accounts of a network share a card: only its first and its last row have round corners. */
const AccountRows = memo(function AccountRows({ accountKey, isFirst, isLast }: AccountRowsProps) {
  const sections = useSelector((state) => selectAccountListSections(state, accountKey)) ?? [];
  return sections.map((section, place) => {
    const look = {
      isFirst: isFirst && place === 0,
      isLast: isLast && place === sections.length - 1,
      hasBottomSpacing: false,
    };
    if (section.type === 'staking')
      return (
        <AccountsListRowFrame key="staking" {...look}>
          <AccountsListStakingItem
            account={section.account}
            stakingCryptoBalance={section.stakingCryptoBalance}
          />
        </AccountsListRowFrame>
      );
    const tokenContract = section.type === 'token' ? section.token.contract : undefined;
    return (
      <AccountsListRow
        key={tokenContract ?? section.type}
        accountKey={accountKey}
        tokenContract={tokenContract}
        {...look}
      />
    );
  });
});

export const AccountsByNetwork = () => (
  <VStack spacing="sp12">
    {useSelector(selectAccountKeysByNetwork).map(([symbol, keys]) => (
      <VStack key={symbol} testID={`@home/accounts/${symbol}`}>
        {keys.map((key, place) => (
          <AccountRows
            key={key}
            accountKey={key}
            isFirst={place === 0}
            isLast={place === keys.length - 1}
          />
        ))}
      </VStack>
    ))}
  </VStack>
);
