/*
 * Shows the graph with generated points and one payment, then its loading, slow and failed states.
 * The time switch changes only its own selection; the points stay the same.
 */
import { BigNumber } from '@korvel/utils';
import {
  Graph,
  type GraphMovementEvent,
  type TimeframeHours,
  TimeSwitch,
} from '@velto-native/graph';
import { useState } from 'react';
import { Section } from '../Section';

const HOUR = 3_600_000;
/**
 * Four hours apart, from 156 hours before loading up to that moment. After place 25 the value
 * jumps by 700.
 */
const points = Array.from({ length: 40 }, (_, place) => ({
  date: new Date(Date.now() - (39 - place) * 4 * HOUR),
  value: 48_000 + 900 * Math.sin(place / 3) + 25 * place + (place > 25 ? 700 : 0),
}));
/**
 * Sits on the last point before the jump, 56 hours back.
 */
const events: GraphMovementEvent[] = [
  {
    date: points[25]?.date ?? new Date(),
    received: new BigNumber(1_500_000),
    sent: new BigNumber(0),
    symbol: 'btc',
  },
];
const nothing = () => {};

export function GraphPage() {
  const [hours, setHours] = useState<TimeframeHours>(168);
  return (
    <>
      <Section title="A graph, with a payment marked">
        <Graph points={points} events={events} onTryAgain={nothing} />
        <TimeSwitch selectedTimeFrame={hours} onSelectTimeFrame={setHours} />
      </Section>
      <Section title="Loading, taking long, failed">
        <Graph points={[]} loading onTryAgain={nothing} />
        <Graph points={[]} loading loadingTakesLongerThanExpected onTryAgain={nothing} />
        <Graph points={[]} error="-" onTryAgain={nothing} />
      </Section>
    </>
  );
}
