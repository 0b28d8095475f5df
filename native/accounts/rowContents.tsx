// What stands in the rows of accounts and of their tokens.
import { isTestnet } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { findToken, isAccountFailed } from '@velto-common/wallet-utils';
import { ListRow, PressableOpacity, Text } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  CoinToFiatAmountFormatter,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
  useCryptoFiatConverters,
} from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { TokenIcon, TokenName } from '@velto-native/tokens';
import type { ComponentProps, ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { AccountLabel } from './accountLabel';
import { AccountTypeBadge } from './badges';

/** Here every point counts for amounts to stand beside the names. */
const SMALL_PHONE = 360;

type AccountRowProps = ComponentProps<typeof ListRow> & { onPress?: () => void };

/** A row that leads somewhere, or only tells. */
export function AccountRow({ onPress, testID, ...props }: AccountRowProps) {
  const isNarrow = useWindowDimensions().width < SMALL_PHONE;
  const row = (
    <ListRow
      paddingHorizontal={isNarrow ? 'sp12' : 'sp16'}
      paddingVertical="sp12"
      spacing={isNarrow ? 'sp8' : 'sp12'}
      {...props}
      testID={onPress ? undefined : testID}
    />
  );
  if (!onPress) return row;
  return (
    <PressableOpacity accessibilityRole="button" onPress={onPress} testID={testID}>
      {row}
    </PressableOpacity>
  );
}

/** On two lines rather than cut: a part of an amount is another amount. */
export const VALUE = { variant: 'body-md-strong', textAlign: 'right' } as const;
export const AMOUNT = {
  variant: 'body-sm',
  color: 'contentSecondary',
  textAlign: 'right',
} as const;

/** Stands in place of amounts that could not be read. */
export const NotLoaded = () => (
  <Text variant="body-sm" color="contentCritical">
    <Translation id="accountList.failedAccount" />
  </Text>
);

export function AccountAmounts({ account }: { account: Account }) {
  const { key, symbol, formattedBalance } = account;
  // Nothing is known of such an account: a zero would be a lie.
  if (isAccountFailed(account)) return <NotLoaded />;
  if (isTestnet(symbol))
    return <CompactCryptoAmountFormatter {...VALUE} value={formattedBalance} symbol={symbol} />;
  return (
    <>
      <CoinToFiatAmountFormatter {...VALUE} accountKey={key} value={formattedBalance} isBalance />
      <CompactCryptoAmountFormatter {...AMOUNT} value={formattedBalance} symbol={symbol} />
    </>
  );
}

type AccountsListItemProps = {
  account: Account;
  onPress?: (choice: { account: Account }) => void;
};

export const AccountsListItem = ({ account, onPress }: AccountsListItemProps) => (
  <AccountRow
    icon={<TokenIcon networkSymbol={account.symbol} />}
    trailing={<AccountAmounts account={account} />}
    onPress={onPress && (() => onPress({ account }))}
    testID={`@accounts-list/${account.symbol}/${account.accountType}/${account.index}`}
  >
    <AccountLabel account={account} variant="body-md-strong" numberOfLines={2} />
    <AccountTypeBadge accountKey={account.key} alignSelf="flex-start" />
  </AccountRow>
);

type AssetAccountListItemProps = AccountsListItemProps & {
  /** Absent for the account's own coin. */
  contractAddress?: string;
  /** What the token earns, or could. */
  rate?: ReactNode;
};

export function AssetAccountListItem({
  account,
  contractAddress,
  rate,
  onPress,
}: AssetAccountListItemProps) {
  const { key, symbol, tokens } = account;
  const hasPrice = !!useCryptoFiatConverters({ symbol, tokenContract: contractAddress });
  if (!contractAddress) return <AccountsListItem account={account} onPress={onPress} />;
  const balance = findToken(tokens, contractAddress)?.balance ?? '0';
  const token = { networkSymbol: symbol, contractAddress };
  return (
    <AccountRow
      icon={<TokenIcon {...token} showNetworkIcon />}
      trailing={
        <>
          {hasPrice && (
            <CoinToFiatAmountFormatter
              {...VALUE}
              accountKey={key}
              tokenContract={contractAddress}
              value={balance}
            />
          )}
          <CompactTokenAmountFormatter
            {...AMOUNT}
            {...token}
            value={asDecimalTokenAmount(balance)}
          />
        </>
      }
      onPress={onPress && (() => onPress({ account }))}
      testID={`@accounts-list/${symbol}/${contractAddress}`}
    >
      <TokenName {...token} variant="body-md-strong" numberOfLines={2} />
      {rate}
    </AccountRow>
  );
}
