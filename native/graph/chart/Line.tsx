import { useNativeStyles } from '@velto-native/theme';
import { memo, useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import type { GraphMovementEvent, GraphPoint } from '../graphTypes';
import { drawPath, findSpotAt, type Layout } from './geometry';

type LineProps = {
  layout: Layout;
  points: readonly GraphPoint[];
  events?: readonly GraphMovementEvent[];
};

/** Something came or went. */
function TransactionEvent({ event, layout, points }: LineProps & { event: GraphMovementEvent }) {
  const { colors } = useNativeStyles().utils;
  const spot = findSpotAt(points, layout, event.date);
  if (!spot) return null;
  return (
    <Circle
      cx={spot.x}
      cy={spot.y}
      r={3.5}
      fill={colors.surfaceFillPage}
      stroke={colors.contentBrand}
      strokeWidth={2}
    />
  );
}

export const Line = memo(function Line({ layout, points, events = [] }: LineProps) {
  const { colors } = useNativeStyles().utils;
  const shade = useId();
  const { width, height, spots } = layout;
  const end = spots.at(-1);
  if (!end) return null;
  const path = drawPath(spots);
  return (
    <Svg width={width} height={height} aria-hidden>
      <Defs>
        <LinearGradient id={shade} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={colors.contentBrand} stopOpacity={0.16} />
          <Stop offset="1" stopColor={colors.contentBrand} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Path d={`${path}L${end.x} ${height}L0 ${height}Z`} fill={`url(#${shade})`} />
      <Path
        d={path}
        stroke={colors.contentBrand}
        strokeWidth={2.5}
        strokeLinecap="round"
        fill="none"
      />
      {events.map((event) => (
        <TransactionEvent
          key={event.date.getTime()}
          event={event}
          layout={layout}
          points={points}
        />
      ))}
      <Circle cx={end.x} cy={end.y} r={9} fill={colors.contentBrand} opacity={0.2} />
      <Circle cx={end.x} cy={end.y} r={4.5} fill={colors.contentBrand} />
    </Svg>
  );
});
