import { ListRow, RowsCard, Text, VStack } from '@velto-native/atoms';
import { CryptoToFiatAmountFormatter, ExactCryptoAmountFormatter } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { useSendScope } from './sendScope';

/** What the network takes for the payment. */
export function FeeRow() {
  const { symbol, levels, lastLevels, feeLevel } = useSendScope();
  const chosen = (levels ?? lastLevels)?.[feeLevel.label];
  const fee = chosen && chosen.type !== 'error' ? chosen.fee : null;
  return (
    <RowsCard>
      <ListRow
        padding="sp16"
        trailing={
          <VStack alignItems="flex-end" spacing="sp2">
            <CryptoToFiatAmountFormatter
              variant="body-md-strong"
              value={fee}
              symbol={symbol}
              isLoading={!chosen}
            />
            <ExactCryptoAmountFormatter
              variant="body-sm"
              color="contentSecondary"
              value={fee}
              symbol={symbol}
              isBalance={false}
              isLoading={!chosen}
            />
          </VStack>
        }
      >
        <Text variant="body-md-strong">
          <Translation id="moduleSend.outputs.fee" />
        </Text>
      </ListRow>
    </RowsCard>
  );
}
