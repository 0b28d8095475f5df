import { useSelector } from '@velto-common/redux-utils';
import { selectIsAccountTransactionPhishing } from '@velto-common/transactions';
import type { AccountKey, AccountTransaction, TokenTransfer } from '@velto-common/wallet-types';
import { isPending } from '@velto-common/wallet-utils';
import { Text } from '@velto-native/atoms';
import { AddressFormatter, useFormatters } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { useNavigateToTransactionDetail } from '@velto-native/navigation';
import { TokenName } from '@velto-native/tokens';
import { type ComponentType, memo, type ReactNode } from 'react';
import { shallowEqual } from 'react-redux';
import type { HistoryEntry } from '../list/historyRows';
import { selectPaymentLabel } from '../names/paymentLabels';
import { TransactionName } from '../names/TransactionName';
import { InstantStakeBanner } from './InstantStakeBanner';
import { TransactionIcon } from './TransactionIcon';
import { TransactionListItemContainer } from './TransactionListItemContainer';
import { CoinValues, TokenValues } from './values';

const SUBTITLE = { variant: 'body-sm', color: 'contentSecondary', numberOfLines: 1 } as const;

/** Whom the coins went to, if it was one: everybody knows whom he pays, and hardly who paid him. */
const getRecipient = ({ type, targets }: AccountTransaction): string | undefined => {
  const others = targets.filter(({ isAccountTarget, isAddress }) => !isAccountTarget && isAddress);
  return type === 'sent' && others.length === 1 ? others[0]?.addresses[0] : undefined;
};

function When({ transaction }: { transaction: AccountTransaction }) {
  const { TimeFormatter } = useFormatters();
  if (!transaction.blockTime) return null;
  return (
    <Text {...SUBTITLE}>
      <TimeFormatter value={transaction.blockTime * 1000} />
    </Text>
  );
}

/** In place of the usual second line, where a list holds several accounts. */
export type TransactionSubtitle = ComponentType<{
  accountKey: AccountKey;
  /** In unix seconds; null while the payment waits for its block. */
  blockTime: number | null;
}>;

type ItemProps = {
  entry: HistoryEntry;
  isFirst: boolean;
  isLast: boolean;
  onPress?: (entry: HistoryEntry) => void;
  subtitleComponent?: TransactionSubtitle;
};

/** A new payment makes the entries of its whole day anew, and a busy day fills the screen. */
const showsSame = ({ entry: before, ...old }: ItemProps, { entry, ...props }: ItemProps): boolean =>
  shallowEqual(before, entry) && shallowEqual(old, props);

function Frame({
  entry,
  name,
  subtitle,
  values,
  onPress,
  subtitleComponent: Subtitle,
  ...place
}: ItemProps & { name: ReactNode; subtitle: ReactNode; values: ReactNode }) {
  const { accountKey, transaction, transfer } = entry;
  const navigateToDetail = useNavigateToTransactionDetail();
  const isPhishing = useSelector((state) =>
    selectIsAccountTransactionPhishing(state)(accountKey, transaction),
  );
  const label = useSelector((state) => selectPaymentLabel(state, transaction, transfer));
  const open = () => {
    onPress?.(entry);
    navigateToDetail({
      accountKey,
      txid: transaction.txid,
      tokenContract: transfer?.contract,
      transferPlace: transfer && transaction.tokens.indexOf(transfer),
      closeActionType: 'back',
    });
  };
  return (
    <TransactionListItemContainer
      {...place}
      icon={<TransactionIcon transaction={transaction} transfer={transfer} />}
      values={values}
      onPress={open}
      testID={`@transactions/item/${transaction.txid}`}
    >
      {name}
      {isPhishing ? (
        <Text {...SUBTITLE} color="contentWarning">
          <Translation id="transactions.suspicious" />
        </Text>
      ) : Subtitle ? (
        <Subtitle
          accountKey={accountKey}
          blockTime={isPending(transaction) ? null : transaction.blockTime}
        />
      ) : label ? (
        <Text {...SUBTITLE}>{label}</Text>
      ) : (
        subtitle
      )}
      {!transfer && <InstantStakeBanner transaction={transaction} />}
    </TransactionListItemContainer>
  );
}

export const TransactionListItem = memo(function TransactionListItem(props: ItemProps) {
  const { transaction } = props.entry;
  const recipient = getRecipient(transaction);
  return (
    <Frame
      {...props}
      name={
        <TransactionName transaction={transaction} variant="body-md-strong" numberOfLines={2} />
      }
      subtitle={
        recipient && !isPending(transaction) ? (
          <AddressFormatter {...SUBTITLE} value={recipient} format="short" />
        ) : (
          <When transaction={transaction} />
        )
      }
      values={<CoinValues transaction={transaction} />}
    />
  );
}, showsSame);

type TokenTransferListItemProps = ItemProps & { transfer: TokenTransfer };

export const TokenTransferListItem = memo(function TokenTransferListItem({
  transfer,
  ...props
}: TokenTransferListItemProps) {
  const { transaction } = props.entry;
  return (
    <Frame
      {...props}
      name={
        <TransactionName
          transaction={transaction}
          transfer={transfer}
          variant="body-md-strong"
          numberOfLines={2}
        />
      }
      subtitle={
        <TokenName
          {...SUBTITLE}
          networkSymbol={transaction.symbol}
          contractAddress={transfer.contract}
        />
      }
      values={<TokenValues transaction={transaction} transfer={transfer} />}
    />
  );
}, showsSame);
