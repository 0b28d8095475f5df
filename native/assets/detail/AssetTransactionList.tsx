import { selectAccountByKey } from '@velto-common/accounts';
import {
  selectHasNetworkFailedAccounts,
  selectWalletAssetAccountKeys,
  selectWalletAssetCandidateAccountKeys,
} from '@velto-common/assets';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { AccountLabel } from '@velto-native/accounts';
import { HStack, Text } from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import { Icon } from '@velto-native/icons';
import { TransactionList } from '@velto-native/transactions';
import type { ReactElement } from 'react';
import type { AssetReference } from '../price/assetTicker';
import { useRefreshAssetPrice } from '../price/useRefreshAssetPrice';
import { useAssetReports } from './useAssetReports';

type SubtitleProps = { accountKey: AccountKey; blockTime: number | null };

/** Which account paid or was paid, and when. */
export function AssetTransactionSubtitle({ accountKey, blockTime }: SubtitleProps) {
  const { TimeFormatter } = useFormatters();
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  if (!account) return null;
  return (
    <HStack alignItems="center" spacing="sp4">
      <Icon name="wallet" size="medium" color="contentSecondary" />
      <AccountLabel
        account={account}
        variant="body-sm"
        color="contentSecondary"
        numberOfLines={1}
        style={{ flexShrink: 1 }}
      />
      {blockTime !== null && (
        <Text
          variant="body-sm"
          color="contentSecondary"
          numberOfLines={1}
          style={{ flexShrink: 0 }}
        >
          · <TimeFormatter value={blockTime * 1000} />
        </Text>
      )}
    </HStack>
  );
}

const renderNothing = () => <></>;

type AssetTransactionListProps = AssetReference & { listHeaderComponent: ReactElement };

/** The payments of one coin or token from all accounts, in their true order. */
export function AssetTransactionList({
  networkSymbol,
  tokenContract,
  listHeaderComponent,
}: AssetTransactionListProps) {
  // An account that gave all of a token away tells of it only further back in its history.
  const candidateKeys = useSelector((state) =>
    selectWalletAssetCandidateAccountKeys(state, networkSymbol, tokenContract),
  );
  const accountKeys = useSelector((state) =>
    selectWalletAssetAccountKeys(state, networkSymbol, tokenContract),
  );
  const hasFailed = useSelector((state) => selectHasNetworkFailedAccounts(state, networkSymbol));
  const { transactionOpened } = useAssetReports();
  const refreshPrice = useRefreshAssetPrice({ networkSymbol, tokenContract });
  return (
    <TransactionList
      accountKeys={candidateKeys}
      shownAccountKeys={accountKeys}
      tokenContract={tokenContract}
      ListHeaderComponent={listHeaderComponent}
      onRefresh={refreshPrice}
      onPressEntry={transactionOpened}
      subtitleComponent={AssetTransactionSubtitle}
      // There may be payments that nobody could read.
      renderEmptyComponent={hasFailed ? renderNothing : undefined}
    />
  );
}
