import { useReadingScale } from '@velto-native/theme';
import { memo, type ReactNode, useCallback, useMemo, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import type { GraphMovementEvent, GraphPoint } from '../graphTypes';
import type { TooltipPlace } from './ChartTooltip';
import { HighExtremeLabel, LowExtremeLabel } from './extremeLabels';
import { findNearestPlace, type Layout, layOut } from './geometry';
import { Line } from './Line';
import { SelectionDotWithLine } from './SelectionDotWithLine';

/** Above and below the line, for the labels of its highest and lowest value. */
const LABEL_ROOM = 28;

type LineChartProps = {
  points: readonly GraphPoint[];
  height: number;
  onPointSelected?: (point: GraphPoint) => void;
  onGestureEnd?: () => void;
  events?: readonly GraphMovementEvent[];
  /** Drawn beside the selected point. */
  renderTooltip?: (point: GraphPoint, place: TooltipPlace) => ReactNode;
  accessibilityLabel: string;
};

/** A finger that moves up or down scrolls the page; one that moves along the line, or rests, picks. */
const createGesture = (pick: (x: number) => void, end: () => void) => {
  const swipe = Gesture.Pan().activeOffsetX([-8, 8]).failOffsetY([-12, 12]);
  const hold = Gesture.Pan().activateAfterLongPress(180);
  const hover = Gesture.Hover()
    .runOnJS(true)
    .onUpdate(({ x }) => pick(x))
    .onEnd(end);
  const touches = [swipe, hold].map((gesture) =>
    gesture
      .runOnJS(true)
      .onStart(({ x }) => pick(x))
      .onUpdate(({ x }) => pick(x))
      .onFinalize(end),
  );
  return Gesture.Simultaneous(hover, Gesture.Race(...touches));
};

type SelectableLineProps = Omit<LineChartProps, 'height'> & { layout: Layout };

function SelectableLine({
  points,
  layout,
  events,
  onPointSelected,
  onGestureEnd,
  renderTooltip,
  accessibilityLabel,
}: SelectableLineProps) {
  const [selected, setSelected] = useState<number | null>(null);
  const gesture = useMemo(() => {
    const pick = (x: number) => {
      const place = findNearestPlace(layout, x);
      const point = points[place];
      if (!point) return;
      setSelected(place);
      onPointSelected?.(point);
    };
    const end = () => {
      setSelected(null);
      onGestureEnd?.();
    };
    return createGesture(pick, end);
  }, [points, layout, onPointSelected, onGestureEnd]);
  const point = selected === null ? undefined : points[selected];
  const spot = selected === null ? undefined : layout.spots[selected];
  return (
    <GestureDetector gesture={gesture}>
      <View
        role="img"
        accessibilityLabel={accessibilityLabel}
        style={{ height: layout.height }}
        testID="@graph/line"
      >
        <Line layout={layout} points={points} events={events} />
        {point && spot && (
          <>
            <SelectionDotWithLine {...spot} height={layout.height} />
            {renderTooltip?.(point, { x: spot.x, width: layout.width })}
          </>
        )}
      </View>
    </GestureDetector>
  );
}

/** Values over time. A finger or mouse on it picks the nearest point. */
export const LineChart = memo(function LineChart({ height, ...props }: LineChartProps) {
  const { points } = props;
  const scale = useReadingScale();
  const [width, setWidth] = useState(0);
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    [],
  );
  const lineHeight = height - 2 * LABEL_ROOM * Math.min(scale, 1.5);
  const layout = useMemo(() => layOut(points, width, lineHeight), [points, width, lineHeight]);
  return (
    <View onLayout={onLayout} style={{ height, justifyContent: 'space-between' }}>
      <HighExtremeLabel />
      {width > 0 && <SelectableLine {...props} layout={layout} />}
      <LowExtremeLabel />
    </View>
  );
});
