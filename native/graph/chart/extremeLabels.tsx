import { HStack, Text } from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import { View } from 'react-native';
import { type GraphExtreme, type GraphExtremes, useGraphExtremes } from './extremes';

/** Cents say nothing beside thousands, and everything beside fractions of them. */
export function getFractionDigits(value: number): number {
  const size = Math.abs(value);
  if (size >= 10_000) return 0;
  return size >= 1 || size === 0 ? 2 : Math.min(12, 2 - Math.floor(Math.log10(size)));
}

/** Under its point as far as there is room: it never leaves the screen. */
export function ChartAxisLabel({ extreme }: { extreme: GraphExtreme }) {
  const { BaseCurrencyAmountFormatter } = useFormatters();
  const digits = getFractionDigits(extreme.value);
  return (
    <HStack paddingHorizontal="sp12" style={{ gap: 0 }}>
      <View style={{ flexGrow: extreme.relativeX }} />
      <Text
        variant="body-xs"
        color="contentSecondary"
        numberOfLines={1}
        style={{ fontVariant: ['tabular-nums'] }}
      >
        {BaseCurrencyAmountFormatter.format(extreme.value, {
          minimumFractionDigits: Math.min(digits, 2),
          maximumFractionDigits: digits,
        })}
      </Text>
      <View style={{ flexGrow: 1 - extreme.relativeX }} />
    </HStack>
  );
}

export function ExtremeLabel({ extremeName }: { extremeName: keyof GraphExtremes }) {
  const extreme = useGraphExtremes()?.[extremeName];
  if (!extreme) return <View />;
  return <ChartAxisLabel key={`${extreme.value}-${extreme.relativeX}`} extreme={extreme} />;
}

export const HighExtremeLabel = () => <ExtremeLabel extremeName="high" />;
export const LowExtremeLabel = () => <ExtremeLabel extremeName="low" />;
