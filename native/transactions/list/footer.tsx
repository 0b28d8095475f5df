import { Box, Button, Loader, Text, VStack } from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import type { ReactNode } from 'react';

type OlderHistoryStatusProps = {
  /** In unix seconds. */
  historyCoveredSince?: number;
  hasLoadingFailed: boolean;
};

export function OlderHistoryStatus({
  historyCoveredSince,
  hasLoadingFailed,
}: OlderHistoryStatusProps) {
  const { DateTimeFormatter } = useFormatters();
  return (
    <>
      {historyCoveredSince !== undefined && (
        <Text variant="body-sm" color="contentSecondary" textAlign="center">
          <Translation
            id="transactions.historyCoveredSince"
            values={{ date: DateTimeFormatter.format(historyCoveredSince * 1000) }}
          />
        </Text>
      )}
      {hasLoadingFailed && (
        <Text variant="body-sm" color="contentCritical" textAlign="center">
          <Translation id="transactions.loadFailed" />
        </Text>
      )}
    </>
  );
}

type TransactionsListFooterProps = {
  hasMoreTransactions: boolean;
  isOlderHistory: boolean;
  isLoading: boolean;
  onButtonPress: () => void;
  children?: ReactNode;
};

export function TransactionsListFooter({
  hasMoreTransactions,
  isOlderHistory,
  isLoading,
  onButtonPress,
  children,
}: TransactionsListFooterProps) {
  if (isLoading)
    return (
      <Box alignItems="center" paddingVertical="sp32">
        <Loader />
      </Box>
    );
  if (!hasMoreTransactions) return null;
  return (
    <VStack alignItems="center" spacing="sp16" paddingVertical="sp24" paddingHorizontal="sp16">
      {children}
      <Button
        intent="neutral"
        priority="secondary"
        onPress={onButtonPress}
        testID="@transactions/list/more-button"
      >
        <Translation id={isOlderHistory ? 'transactions.loadOlder' : 'transactions.more'} />
      </Button>
    </VStack>
  );
}
