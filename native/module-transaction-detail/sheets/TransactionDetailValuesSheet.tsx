import { selectFiatRatesByFiatRateKey } from '@velto-common/fiat-rates';
import { useSelector } from '@velto-common/redux-utils';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { getFiatRateKey } from '@velto-common/wallet-utils';
import { events } from '@velto-native/analytics';
import { RowsCard, Text } from '@velto-native/atoms';
import {
  CryptoToFiatAmountFormatter,
  convertCryptoToFiatAmount,
  PercentageDifferenceFormatter,
} from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { selectTransactionRate } from '@velto-native/transactions';
import type { NetworkSymbol } from '@velto-networks/core';
import { TransactionDetailRow } from '../summary/rows';
import { TransactionDetailSheet } from './TransactionDetailSheet';

const TEXTS = 'transactions.TransactionDetailScreen.valuesSheet';

type TodayHeaderCellProps = {
  /** In the network's smallest unit. */
  cryptoValue: string;
  symbol: NetworkSymbol;
  historicRate?: number;
};

/** How the value has changed since. */
export function TodayHeaderCell({ cryptoValue, symbol, historicRate }: TodayHeaderCellProps) {
  const key = getFiatRateKey(symbol, useSelector(selectBaseCurrency));
  const current = useSelector((state) => selectFiatRatesByFiatRateKey(state, key));
  if (!current || !historicRate) return null;
  const valueAt = (rate: number | undefined) =>
    convertCryptoToFiatAmount({ amount: cryptoValue, symbol, rate })?.toNumber() ?? 0;
  return (
    <Text variant="body-sm" color="contentSecondary">
      <Translation
        id={`${TEXTS}.today`}
        values={{
          percentageDifference: (
            <PercentageDifferenceFormatter
              key="difference"
              variant="body-sm"
              oldValue={valueAt(historicRate)}
              newValue={valueAt(current.rate)}
            />
          ),
        }}
      />
    </Text>
  );
}

type TransactionDetailValuesSheetProps = {
  transaction: AccountTransaction;
  /** In the network's smallest unit. */
  amount: string;
};

/** Nothing while nobody knows what the coins were worth. */
export function TransactionDetailValuesSheet({
  transaction,
  amount,
}: TransactionDetailValuesSheetProps) {
  const historicRate = useSelector((state) => selectTransactionRate(state, transaction));
  if (!historicRate) return null;
  const { symbol, fee } = transaction;
  const rows = [
    { id: 'amount', value: amount },
    { id: 'fee', value: fee },
  ] as const;
  return (
    <TransactionDetailSheet
      icon="trendUp"
      title={<Translation id={`${TEXTS}.title`} />}
      eventName={events.transactionDetailCompareValuesEvent.name}
      testID="@transaction-detail/values"
    >
      <RowsCard>
        {rows.flatMap(({ id, value }) => [
          <TransactionDetailRow
            key={`${id}-then`}
            title={<Translation id={`${TEXTS}.${id}Then`} />}
          >
            <CryptoToFiatAmountFormatter
              variant="body-sm-strong"
              value={value}
              symbol={symbol}
              historicRate={historicRate}
              useHistoricRate
            />
          </TransactionDetailRow>,
          <TransactionDetailRow
            key={`${id}-today`}
            title={
              <TodayHeaderCell cryptoValue={value} symbol={symbol} historicRate={historicRate} />
            }
          >
            <CryptoToFiatAmountFormatter variant="body-sm-strong" value={value} symbol={symbol} />
          </TransactionDetailRow>,
        ])}
      </RowsCard>
    </TransactionDetailSheet>
  );
}
