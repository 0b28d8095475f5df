import { BigNumber } from '@korvel/utils';
import { Text } from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import { ChartTooltip, type GraphPoint, type TooltipPlace } from '@velto-native/graph';

export function GraphTooltip({ point, ...place }: TooltipPlace & { point: GraphPoint }) {
  const { BaseCurrencyAmountFormatter, DateTimeFormatter } = useFormatters();
  return (
    <ChartTooltip {...place} testID="@asset/price-tooltip">
      <Text variant="body-sm-strong" style={{ fontVariant: ['tabular-nums'] }}>
        {BaseCurrencyAmountFormatter.format(new BigNumber(point.value), {
          maximumFractionDigits: point.value < 1 ? 8 : 2,
        })}
      </Text>
      <Text variant="body-xs" color="contentSecondary">
        <DateTimeFormatter value={point.date} />
      </Text>
    </ChartTooltip>
  );
}
