// Which moments a graph shows.
import type { GraphTimeFrame } from '../graphTypes';

export const NUMBER_OF_POINTS = 40;
const HOUR = 3600;
const DAY = 24 * HOUR;

export const getTimeFrameForHistoryHours = (
  hours: number | null,
  now = Date.now(),
): GraphTimeFrame => ({
  startOfTimeFrameDate: hours === null ? null : new Date(now - hours * HOUR * 1000),
  endOfTimeFrameDate: new Date(now),
});

export const toSeconds = (date: Date): number => Math.floor(date.getTime() / 1000);

/** Seconds between two points. Whole hours where the start is not known yet. */
export const getStep = (start: number | null, end: number): number =>
  start === null ? HOUR : Math.max(1, Math.ceil((end - start) / (NUMBER_OF_POINTS - 1)));

/** So that the first of the points lies before the first movement. */
export const getStepSince = (first: number | undefined, end: number): number =>
  HOUR * Math.max(1, Math.ceil((end - (first ?? end - DAY)) / (NUMBER_OF_POINTS - 2) / HOUR));

/**
 * Unix seconds. All but the last one lie on a grid, so that graphs drawn soon after one another ask
 * for prices of the same moments.
 */
export function getTimes(step: number, end: number): number[] {
  const last = Math.floor((end - 1) / step) * step;
  const earlier = Array.from(
    { length: NUMBER_OF_POINTS - 1 },
    (_, place) => last - (NUMBER_OF_POINTS - 2 - place) * step,
  );
  return [...earlier, end];
}
