import { useNavigation } from '@react-navigation/native';
import { PORTFOLIO_TRACKER_DEVICE_STATE } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { Account, AccountTransaction } from '@velto-common/wallet-types';
import { Button } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { RootStackRoutes, TransactionDetailStackRoutes } from '@velto-native/navigation';
import { useReviewOffer } from '@velto-native/transaction-management';
import { describeCancellation, selectIsCancellable } from './cancellation';

type CancelTransactionButtonProps = { account: Account; transaction: AccountTransaction };

export function CancelTransactionButton({
  account: { key: accountKey, deviceState },
  transaction,
}: CancelTransactionButtonProps) {
  const navigation = useNavigation();
  const isCancellable = useSelector((state) => selectIsCancellable(state, accountKey, transaction));
  // What is sent already needs no second one.
  const isSending = useReviewOffer(describeCancellation(accountKey, transaction.txid)) === 'leave';
  // Accounts that are only watched can't sign anything.
  if (isSending || deviceState === PORTFOLIO_TRACKER_DEVICE_STATE || !isCancellable) return null;
  return (
    <Button
      isFullWidth
      intent="neutral"
      priority="secondary"
      onPress={() =>
        navigation.navigate(RootStackRoutes.TransactionDetailStack, {
          screen: TransactionDetailStackRoutes.CancelTransaction,
          params: { accountKey, txid: transaction.txid },
        })
      }
      testID="@transaction-detail/cancel"
    >
      <Translation id="transactions.detail.cancelTransaction.button" />
    </Button>
  );
}
