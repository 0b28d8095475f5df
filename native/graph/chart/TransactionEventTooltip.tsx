import { HStack, Text } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
} from '@velto-native/formatters';
import type { GraphMovementEvent, GraphPoint } from '../graphTypes';
import { ChartTooltip, type TooltipPlace } from './ChartTooltip';

/** The marked movement at a point of the line, or right beside it: a finger is no needle. */
export function findEventAt(
  events: readonly GraphMovementEvent[],
  points: readonly GraphPoint[],
  { date }: GraphPoint,
): GraphMovementEvent | undefined {
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last) return undefined;
  const distanceOf = (event: GraphMovementEvent) => Math.abs(event.date.getTime() - date.getTime());
  const reach = (last.date.getTime() - first.date.getTime()) / points.length;
  return events
    .filter((event) => distanceOf(event) <= reach)
    .sort((a, b) => distanceOf(a) - distanceOf(b))[0];
}

type AmountProps = { event: GraphMovementEvent; direction: 'received' | 'sent' };

function MovedAmount({ event, direction }: AmountProps) {
  const { symbol, contract } = event;
  const value = event[direction].toFixed();
  const isReceived = direction === 'received';
  const text = {
    variant: 'body-sm-strong',
    color: isReceived ? 'contentBrand' : 'contentPrimary',
    style: { flexShrink: 1 },
  } as const;
  if (!event[direction].gt(0)) return null;
  return (
    <HStack alignItems="center">
      <Text {...text}>{isReceived ? '+' : '\u2212'}</Text>
      {contract ? (
        <CompactTokenAmountFormatter
          {...text}
          networkSymbol={symbol}
          contractAddress={contract}
          value={asDecimalTokenAmount(value)}
        />
      ) : (
        <CompactCryptoAmountFormatter {...text} value={value} symbol={symbol} isBalance={false} />
      )}
    </HStack>
  );
}

/** What came and what went at a mark of the line. */
export function TransactionEventTooltip({
  event,
  ...place
}: TooltipPlace & { event: GraphMovementEvent }) {
  // A call that moved nothing has nothing to tell.
  if (!event.received.gt(0) && !event.sent.gt(0)) return null;
  return (
    <ChartTooltip {...place} testID="@graph/event-tooltip">
      <MovedAmount event={event} direction="received" />
      <MovedAmount event={event} direction="sent" />
    </ChartTooltip>
  );
}
