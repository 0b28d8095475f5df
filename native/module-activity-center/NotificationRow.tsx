/*
 * Draws one notification as a transaction row with an arrow for the direction, a title, network,
 * time and amount. The fields come from getTxNotificationFields, which evens out the notification
 * types. Tapping leads to the transaction's details, provided an account in the store already
 * knows that transaction.
 */
import { selectAccounts } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { TransactionNotification } from '@velto-common/toast-notifications';
import { selectTransactionByAccountKeyAndTxid } from '@velto-common/transactions';
import { getNetwork } from '@velto-common/wallet-config';
import { IconCircle, Text } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  ExactCryptoAmountFormatter,
  ExactTokenAmountFormatter,
  useFormatters,
} from '@velto-native/formatters';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { useNavigateToTransactionDetail } from '@velto-native/navigation';
import { TransactionListItemContainer } from '@velto-native/transactions';
import { memo } from 'react';
import { getTxNotificationFields } from './notificationFields';

/**
 * Typed as a full Record, so that a notification type added to the union fails to compile until it
 * has a title here.
 */
const titles: Record<TransactionNotification['type'], TranslationKey> = {
  'tx-received': 'moduleActivityCenter.notifications.received',
  'raw-tx-sent': 'notifications.transactionSent',
  'tx-staked': 'notifications.earn.staked',
  'tx-unstaked': 'notifications.earn.unstaked',
  'tx-claimed': 'notifications.earn.claimed',
  'tx-withdrawn': 'notifications.earn.withdrawn',
  'tx-voted': 'notifications.earn.voted',
  'tx-yield-deposit': 'notifications.earn.yieldDeposit',
  'tx-yield-withdraw': 'notifications.earn.yieldWithdraw',
  'tx-yield-claim': 'notifications.earn.yieldClaim',
};

/** After these there is more in the account than before. */
const incoming: readonly TransactionNotification['type'][] = [
  'tx-received',
  'tx-claimed',
  'tx-withdrawn',
  'tx-yield-withdraw',
  'tx-yield-claim',
];

/**
 * isFirst and isLast refer to the place within the seen or unseen group, not within the whole
 * list.
 */
type NotificationRowProps = {
  notification: TransactionNotification;
  isFirst: boolean;
  isLast: boolean;
};

function Amount({ notification }: Pick<NotificationRowProps, 'notification'>) {
  const { symbol, amount, token } = getTxNotificationFields(notification);
  // Types without an amount leave the value column empty rather than showing zero.
  if (amount === undefined) return null;
  // A token counts only with a contract; otherwise the amount is formatted as the network's own
  // coin.
  return token?.contract ? (
    <ExactTokenAmountFormatter
      networkSymbol={symbol}
      contractAddress={token.contract}
      value={asDecimalTokenAmount(amount)}
      variant="body-md-strong"
    />
  ) : (
    <ExactCryptoAmountFormatter symbol={symbol} value={amount} variant="body-md-strong" />
  );
}

/**
 * List rows are rebuilt on every render of the list, but the props spread from them are a
 * notification and two booleans. The shallow comparison of memo therefore skips rows whose
 * notification object and place are unchanged.
 */
export const NotificationRow = memo(({ notification, ...place }: NotificationRowProps) => {
  const { DateTimeFormatter } = useFormatters();
  const openTransaction = useNavigateToTransactionDetail();
  const { type, symbol, descriptor, txid, token } = getTxNotificationFields(notification);
  // A type missing from the list counts as outgoing: 'tx-claimed' gets the brand-coloured down
  // arrow, while 'tx-staked' and 'tx-voted' get the neutral up arrow.
  const isIncoming = incoming.includes(type);
  // The account may be gone, or not have been read again yet: then there is nothing to open.
  const accountKey = useSelector(
    (state) =>
      selectAccounts(state).find(
        (account) =>
          account.descriptor === descriptor &&
          account.symbol === symbol &&
          selectTransactionByAccountKeyAndTxid(state, account.key, txid),
      )?.key,
  );
  // Without an account key onPress is undefined, so the row still shows but opens nothing. The key
  // is a string, so the selector causes a new render only when the match itself changes, for
  // instance when the transaction arrives in the account. The notification id doubles as the time
  // shown.
  return (
    <TransactionListItemContainer
      {...place}
      icon={
        <IconCircle
          name={isIncoming ? 'arrowLineDown' : 'arrowLineUp'}
          intent={isIncoming ? 'brand' : 'neutral'}
        />
      }
      values={<Amount notification={notification} />}
      onPress={
        accountKey
          ? () => openTransaction({ accountKey, txid, tokenContract: token?.contract })
          : undefined
      }
      testID={`@activity-center/${txid}`}
    >
      <Text variant="body-md-strong">
        <Translation id={titles[type]} />
      </Text>
      <Text variant="body-sm" color="contentSecondary">
        {getNetwork(symbol).name} · <DateTimeFormatter value={notification.id} />
      </Text>
    </TransactionListItemContainer>
  );
});
// Set by hand because memo wraps an anonymous function, which would have no name in developer
// tools.
NotificationRow.displayName = 'NotificationRow';
