import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { usePreviousDefined } from '@velto-native/hooks';
import { useTransactionDetails } from '@velto-native/transaction-management';
import { useCallback, useEffect, useState } from 'react';

const CLOSING_DELAY = 1000;

/** Shows a transaction while it is pending, and a moment longer, unless the user has closed the sheet. */
export function useYieldPendingSheet<Transaction extends object>(pending?: Transaction | null) {
  const [isSheetPresented, setIsSheetPresented] = useState(false);
  const displayedPendingTransaction = usePreviousDefined(pending);
  const isPending = !!pending;
  useEffect(() => {
    if (isPending) setIsSheetPresented(true);
  }, [isPending]);
  useEffect(() => {
    if (!isSheetPresented || isPending) return;
    const timer = setTimeout(() => setIsSheetPresented(false), CLOSING_DELAY);
    return () => clearTimeout(timer);
  }, [isSheetPresented, isPending]);
  const handleSheetDismissed = useCallback(() => setIsSheetPresented(false), []);
  return { displayedPendingTransaction, isSheetPresented, handleSheetDismissed };
}

type DetailsOptions = Parameters<typeof useTransactionDetails>[0] & {
  transactionType?: string;
  vaultId?: string;
};

export function useYieldPendingTransactionDetails({
  transactionType,
  vaultId,
  ...transaction
}: DetailsOptions) {
  const details = useTransactionDetails(transaction);
  const { analytics } = useServices(injectNativeAnalytics);
  const { explorerUrl, openInBlockchain: open } = details;
  const networkSymbol = details.transaction?.symbol;
  const openInBlockchain = useCallback(() => {
    if (!explorerUrl) return;
    if (transactionType)
      analytics.report({
        type: events.yieldInteractionEvent.name,
        payload: { element: 'pending-tx-open', value: transactionType, networkSymbol, vaultId },
      });
    open();
  }, [analytics, explorerUrl, networkSymbol, open, transactionType, vaultId]);
  return { ...details, openInBlockchain };
}
