import { Box, Button, Loader, Text, useDiscreetMode, VStack } from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { type ReactNode, useCallback, useRef } from 'react';
import { View } from 'react-native';
import type { TooltipPlace } from './chart/ChartTooltip';
import { GraphExtremesProvider } from './chart/extremes';
import { LineChart } from './chart/LineChart';
import { findEventAt, TransactionEventTooltip } from './chart/TransactionEventTooltip';
import type { GraphMovementEvent, GraphPoint } from './graphTypes';

const GRAPH_HEIGHT = 250;
const NO_EVENTS: readonly GraphMovementEvent[] = [];

/** Browsers have none. */
export const triggerHaptics = (): void => {
  impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
};

const Overlay = ({ children }: { children: ReactNode }) => (
  <Box
    alignItems="center"
    justifyContent="center"
    paddingHorizontal="sp32"
    style={{ position: 'absolute', width: '100%', height: '90%' }}
  >
    {children}
  </Box>
);

const GraphLoading = ({ isLong }: { isLong: boolean }) => (
  <Overlay>
    <VStack alignItems="center" spacing="sp12">
      <Loader />
      <Text variant="body-sm" color="contentSecondary" textAlign="center">
        <Translation id={isLong ? 'graph.loadingTakesLong' : 'graph.loading'} />
      </Text>
    </VStack>
  </Overlay>
);

const GraphError = ({ onTryAgain }: { onTryAgain: () => void }) => (
  <Overlay>
    <VStack alignItems="center" spacing="sp12">
      <Text variant="body-sm" color="contentSecondary" textAlign="center">
        <Translation id="graph.error.title" />
      </Text>
      <Button
        size="small"
        intent="neutral"
        priority="secondary"
        onPress={onTryAgain}
        testID="@graph/try-again"
      >
        <Translation id="graph.error.button" />
      </Button>
    </VStack>
  </Overlay>
);

type GraphProps = {
  points: readonly GraphPoint[];
  loading?: boolean;
  loadingTakesLongerThanExpected?: boolean;
  onPointSelected?: (point: GraphPoint) => void;
  onGestureEnd?: () => void;
  onTryAgain: () => void;
  error?: string | null;
  events?: readonly GraphMovementEvent[];
};

/** A line over time that tells the value of any of its moments. */
export function Graph({
  points,
  loading = false,
  loadingTakesLongerThanExpected = false,
  onPointSelected,
  onGestureEnd,
  onTryAgain,
  error,
  events = NO_EVENTS,
}: GraphProps) {
  const { translate } = useTranslate();
  const { isDiscreetMode } = useDiscreetMode();
  const isTouched = useRef(false);
  const selectPoint = useCallback(
    (point: GraphPoint) => {
      if (!isTouched.current) triggerHaptics();
      isTouched.current = true;
      onPointSelected?.(point);
    },
    [onPointSelected],
  );
  const endGesture = useCallback(() => {
    isTouched.current = false;
    onGestureEnd?.();
  }, [onGestureEnd]);
  const renderTooltip = useCallback(
    (point: GraphPoint, place: TooltipPlace) => {
      const event = findEventAt(events, points, point);
      return event && <TransactionEventTooltip {...place} event={event} />;
    },
    [events, points],
  );
  const hasLine = points.length > 1;
  return (
    <View style={{ height: GRAPH_HEIGHT, width: '100%' }}>
      {hasLine && (
        // The line of before stays until the next one is there.
        <View style={{ opacity: loading ? 0.5 : 1 }}>
          <GraphExtremesProvider points={points} isHidden={isDiscreetMode}>
            <LineChart
              points={points}
              height={GRAPH_HEIGHT}
              events={events}
              onPointSelected={selectPoint}
              onGestureEnd={endGesture}
              renderTooltip={renderTooltip}
              accessibilityLabel={translate('graph.line')}
            />
          </GraphExtremesProvider>
        </View>
      )}
      {!hasLine && loading && <GraphLoading isLong={loadingTakesLongerThanExpected} />}
      {!hasLine && !loading && !!error && <GraphError onTryAgain={onTryAgain} />}
    </View>
  );
}
