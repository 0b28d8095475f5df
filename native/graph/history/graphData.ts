import type { GraphAccountItem, GraphMovementEvent, GraphPoint } from '../graphTypes';
import { getAccountMovementEvents } from './events';
import { getMultipleAccountBalanceHistoryWithFiat, type HistoryOptions } from './portfolio';

/** A mark at the very edge would be cut in half. */
const MARGIN = 0.02;

type GraphData = { points: GraphPoint[]; events?: GraphMovementEvent[] };

export async function fetchGraphData({
  eventsAccount,
  ...options
}: HistoryOptions & { eventsAccount?: GraphAccountItem }): Promise<GraphData> {
  const points = await getMultipleAccountBalanceHistoryWithFiat(options);
  if (!eventsAccount) return { points };
  const { startOfTimeFrameDate, endOfTimeFrameDate, dispatch } = options;
  const events = await getAccountMovementEvents({
    account: eventsAccount,
    startOfTimeFrameDate,
    endOfTimeFrameDate,
    dispatch,
  });
  const start = (startOfTimeFrameDate ?? points[0]?.date ?? new Date()).getTime();
  const end = endOfTimeFrameDate.getTime();
  const margin = MARGIN * (end - start);
  const [first] = events;
  const last = events.at(-1);
  if (first && first.date.getTime() < start + margin) first.date = new Date(start + margin);
  if (last && last.date.getTime() > end - margin) last.date = new Date(end - margin);
  return { points, events };
}
