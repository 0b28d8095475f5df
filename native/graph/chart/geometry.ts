import type { GraphPoint } from '../graphTypes';

export type Spot = { x: number; y: number };
export type Layout = { width: number; height: number; spots: Spot[] };

/** So that neither the line nor the dot at its end is cut. */
const EDGE = 10;

/** Where each point lies in the picture. */
export function layOut(points: readonly GraphPoint[], width: number, height: number): Layout {
  const times = points.map(({ date }) => date.getTime());
  const start = times[0] ?? 0;
  const span = (times.at(-1) ?? 0) - start;
  // Not by spreading the list: a long one would exceed what a call can take.
  const high = points.reduce((most, { value }) => Math.max(most, value), Number.NEGATIVE_INFINITY);
  const low = points.reduce((least, { value }) => Math.min(least, value), Number.POSITIVE_INFINITY);
  const spots = points.map(({ value }, place) => ({
    x: span ? (((times[place] as number) - start) / span) * (width - EDGE) : 0,
    // What never changes runs through the middle.
    y: EDGE + (high > low ? (high - value) / (high - low) : 0.5) * (height - 2 * EDGE),
  }));
  return { width, height, spots };
}

export function findNearestPlace({ spots }: Layout, x: number): number {
  let nearest = 0;
  spots.forEach((spot, place) => {
    if (Math.abs(spot.x - x) < Math.abs((spots[nearest] as Spot).x - x)) nearest = place;
  });
  return nearest;
}

/** How steep the line is at a spot: level at each peak, so that it never shows more than there was. */
function getSlope(spots: readonly Spot[], place: number): number {
  const [before, at, after] = [spots[place - 1], spots[place], spots[place + 1]];
  if (!before || !at || !after) return 0;
  const [left, right] = [at.x - before.x, after.x - at.x];
  const [rise, next] = [(at.y - before.y) / left, (after.y - at.y) / right];
  if (!(rise * next > 0)) return 0;
  const mean = (rise * right + next * left) / (left + right);
  return Math.sign(rise) * Math.min(2 * Math.abs(rise), 2 * Math.abs(next), Math.abs(mean));
}

/** A soft line through all spots. */
export const drawPath = (spots: readonly Spot[]): string =>
  spots
    .map(({ x, y }, place) => {
      const before = spots[place - 1];
      if (!before) return `M${x} ${y}`;
      const third = (x - before.x) / 3;
      const leaving = before.y + getSlope(spots, place - 1) * third;
      const arriving = y - getSlope(spots, place) * third;
      return `C${before.x + third} ${leaving} ${x - third} ${arriving} ${x} ${y}`;
    })
    .join('');

/** Where the line is at that moment, as near as its points tell. */
export function findSpotAt(
  points: readonly GraphPoint[],
  { spots }: Layout,
  date: Date,
): Spot | undefined {
  const next = points.findIndex((point) => point.date >= date);
  const [a, b] = [points[next - 1], points[next]];
  const [from, to] = [spots[next - 1], spots[next]];
  if (!a || !b || !from || !to) return spots[next];
  const part = (date.getTime() - a.date.getTime()) / (b.date.getTime() - a.date.getTime());
  return { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part };
}
