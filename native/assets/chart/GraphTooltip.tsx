import { BigNumber } from '@korvel/utils';
import { Text, VStack } from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import type { GraphPoint } from '@velto-native/graph';
import { useNativeStyles, useReadingScale } from '@velto-native/theme';

const WIDTH = 150;
const EDGE = 12;
const GAP = 12;

/** Beside the finger, on the side where there is more room. */
export function getGraphTooltipPosition(x: number, width: number, tooltipWidth: number): number {
  const left = x > width / 2 ? x - GAP - tooltipWidth : x + GAP;
  return Math.max(EDGE, Math.min(left, width - EDGE - tooltipWidth));
}

type GraphTooltipProps = { point: GraphPoint; x: number; width: number };

export function GraphTooltip({ point, x, width }: GraphTooltipProps) {
  const { colors, borders, boxShadows } = useNativeStyles().utils;
  const { BaseCurrencyAmountFormatter, DateTimeFormatter } = useFormatters();
  const tooltipWidth = Math.min(WIDTH * useReadingScale(), width - 2 * EDGE);
  return (
    <VStack
      padding="sp8"
      testID="@asset/price-tooltip"
      style={{
        position: 'absolute',
        pointerEvents: 'none',
        top: 0,
        left: getGraphTooltipPosition(x, width, tooltipWidth),
        width: tooltipWidth,
        borderRadius: borders.radii.r8,
        backgroundColor: colors.elementFillElevated,
        ...boxShadows.small,
      }}
    >
      <Text variant="body-sm-strong" style={{ fontVariant: ['tabular-nums'] }}>
        {BaseCurrencyAmountFormatter.format(new BigNumber(point.value), {
          maximumFractionDigits: point.value < 1 ? 8 : 2,
        })}
      </Text>
      <Text variant="body-xs" color="contentSecondary">
        <DateTimeFormatter value={point.date} />
      </Text>
    </VStack>
  );
}
