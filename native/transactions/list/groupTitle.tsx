import { Box, Text } from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { parseTransactionDateKey, parseTransactionMonthKey } from './groupKeys';
import { PENDING_KEY } from './historyRows';

type TransactionListGroupTitleProps = { dayKey: string } | { monthKey: string };

function Title(props: TransactionListGroupTitleProps) {
  const { DateFormatter, MonthNameFormatter } = useFormatters();
  const key = 'dayKey' in props ? props.dayKey : props.monthKey;
  if (key === PENDING_KEY) return <Translation id="transactions.status.pending" />;
  return 'dayKey' in props ? (
    <DateFormatter value={parseTransactionDateKey(key)} />
  ) : (
    <MonthNameFormatter value={parseTransactionMonthKey(key)} />
  );
}

export const TransactionListGroupTitle = (props: TransactionListGroupTitleProps) => (
  <Box paddingHorizontal="sp32" paddingTop="sp16" paddingBottom="sp8">
    <Text role="heading" variant="body-sm" color="contentSecondary">
      <Title {...props} />
    </Text>
  </Box>
);
