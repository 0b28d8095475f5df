import { selectAccountNetworkSymbol } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { selectExplorer, selectTransactionByAccountKeyAndTxid } from '@velto-common/transactions';
import { getExplorerPageUrl } from '@velto-common/wallet-config';
import type { AccountKey } from '@velto-common/wallet-types';
import { useOpenLink } from '@velto-native/link';
import { useCallback } from 'react';

/** What the flows after a broadcast show of it. */
export function useTransactionDetails({
  accountKey,
  txid,
}: {
  accountKey: AccountKey;
  txid: string | null;
}) {
  const openLink = useOpenLink();
  const transaction = useSelector((state) =>
    txid ? selectTransactionByAccountKeyAndTxid(state, accountKey, txid) : undefined,
  );
  const explorer = useSelector((state) =>
    selectExplorer(state, selectAccountNetworkSymbol(state, accountKey)),
  );
  const explorerUrl = (explorer && txid && getExplorerPageUrl(explorer, 'tx', txid)) || '';
  const openInBlockchain = useCallback(() => {
    if (explorerUrl) openLink(explorerUrl);
  }, [explorerUrl, openLink]);
  return { transaction: transaction ?? undefined, explorerUrl, openInBlockchain };
}
