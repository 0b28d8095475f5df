import { useSelector } from '@velto-common/redux-utils';
import { selectTransactionConfirmations } from '@velto-common/transactions';
import { getNetworkType } from '@velto-common/wallet-config';
import type { AccountKey, AccountTransaction } from '@velto-common/wallet-types';
import { events } from '@velto-native/analytics';
import { Card, RowsCard, Text, VStack } from '@velto-native/atoms';
import { FeeFormatter } from '@velto-native/formatters';
import { ClipboardCopyMenu, CopyButton } from '@velto-native/forms';
import { Translation } from '@velto-native/intl';
import type { NetworkType } from '@velto-networks/core';
import { TransactionDetailRow } from '../summary/rows';
import { TransactionDetailSheet } from './TransactionDetailSheet';

type Parameter = 'feeRate' | 'broadcast' | 'lockTime' | 'ethereumSpecific';

const parametersByNetwork: Record<NetworkType, readonly Parameter[]> = {
  bitcoin: ['feeRate', 'broadcast', 'lockTime'],
  ethereum: ['ethereumSpecific', 'broadcast'],
  ripple: ['broadcast'],
  cardano: [],
  solana: [],
  stellar: [],
  tron: [],
};

const TEXTS = 'transactions.TransactionDetailScreen.parametersSheet';

export function EthereumParameters({ transaction }: { transaction: AccountTransaction }) {
  const { ethereumSpecific } = transaction;
  if (!ethereumSpecific) return null;
  const { gasLimit, gasUsed, nonce } = ethereumSpecific;
  return (
    <RowsCard>
      <TransactionDetailRow title={<Translation id={`${TEXTS}.ethereum.gasLimit`} />}>
        {gasLimit}
      </TransactionDetailRow>
      {gasUsed !== undefined && (
        <TransactionDetailRow title={<Translation id={`${TEXTS}.ethereum.gasUsed`} />}>
          {gasUsed}
        </TransactionDetailRow>
      )}
      <TransactionDetailRow title={<Translation id={`${TEXTS}.ethereum.gasPrice`} />}>
        <FeeFormatter variant="body-sm" transaction={transaction} />
      </TransactionDetailRow>
      <TransactionDetailRow title={<Translation id={`${TEXTS}.ethereum.nonce`} />}>
        {nonce}
      </TransactionDetailRow>
    </RowsCard>
  );
}

type ConfirmationsCountProps = { txid: string; accountKey: AccountKey };

export const ConfirmationsCount = ({ txid, accountKey }: ConfirmationsCountProps) => (
  <Text variant="body-sm">
    {useSelector((state) => selectTransactionConfirmations(state, txid, accountKey))}
  </Text>
);

/** The last four bytes, the least one first. Only what waits for its block still has its raw form. */
function getLockTime({ hex, symbol }: AccountTransaction): number | undefined {
  if (!hex || symbol === 'zec') return undefined;
  const bytes = hex.slice(-8).match(/../g) ?? [];
  return Number.parseInt(bytes.reverse().join(''), 16);
}

function ParameterRow({ kind, transaction }: { kind: Parameter; transaction: AccountTransaction }) {
  if (kind === 'ethereumSpecific') return <EthereumParameters transaction={transaction} />;
  const lockTime = getLockTime(transaction);
  if (kind === 'lockTime' && lockTime === undefined) return null;
  return (
    <Card noPadding>
      <TransactionDetailRow title={<Translation id={`${TEXTS}.${kind}`} />}>
        {kind === 'feeRate' && <FeeFormatter variant="body-sm" transaction={transaction} />}
        {kind === 'broadcast' && (
          <Text variant="body-sm">
            <Translation id={`${TEXTS}.broadcastDone`} />
          </Text>
        )}
        {kind === 'lockTime' && <Text variant="body-sm">{lockTime}</Text>}
      </TransactionDetailRow>
    </Card>
  );
}

type TransactionDetailParametersSheetProps = {
  transaction: AccountTransaction;
  accountKey: AccountKey;
};

export const TransactionDetailParametersSheet = ({
  transaction,
  accountKey,
}: TransactionDetailParametersSheetProps) => (
  <TransactionDetailSheet
    icon="sliders"
    title={<Translation id={`${TEXTS}.title`} />}
    eventName={events.transactionDetailParametersEvent.name}
    testID="@transaction-detail/parameters"
  >
    <VStack spacing="sp12">
      <Card>
        <VStack spacing="sp8">
          <Text variant="body-sm" color="contentSecondary">
            <Translation id={`${TEXTS}.transactionId`} />
          </Text>
          <ClipboardCopyMenu value={transaction.txid}>
            <Text variant="body-sm" testID="@transaction-detail/txid">
              {transaction.txid}
            </Text>
          </ClipboardCopyMenu>
          <CopyButton value={transaction.txid} />
        </VStack>
      </Card>
      <Card noPadding>
        <TransactionDetailRow title={<Translation id={`${TEXTS}.confirmations`} />}>
          <ConfirmationsCount txid={transaction.txid} accountKey={accountKey} />
        </TransactionDetailRow>
      </Card>
      {parametersByNetwork[getNetworkType(transaction.symbol)].map((kind) => (
        <ParameterRow key={kind} kind={kind} transaction={transaction} />
      ))}
    </VStack>
  </TransactionDetailSheet>
);
