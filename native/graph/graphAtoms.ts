// What the line, the finger on it and the balance above it share.
import { atom, type PrimitiveAtom, useSetAtom } from 'jotai';
import { useCallback } from 'react';
import type { TimeframeHours } from './graphSlice';
import type { GraphMovementEvent, GraphPoint } from './graphTypes';

export function createGraphAtoms() {
  const graphPointsAtom = atom<GraphPoint[]>([]);
  const selectedPointAtom = atom<GraphPoint | null>(null);
  const shownPointAtom = atom((get) => get(selectedPointAtom) ?? get(graphPointsAtom).at(-1));
  /** A change since nothing has no measure, so it is measured from the first money on. */
  const referencePointAtom = atom((get) => {
    const points = get(graphPointsAtom);
    return points.find(({ value }) => value > 0) ?? points[0] ?? null;
  });
  return {
    graphPointsAtom,
    graphEventsAtom: atom<GraphMovementEvent[]>([]),
    /** Whose points they are, and in which currency: one set may serve many accounts. */
    drawnGraphAtom: atom<string | null>(null),
    /** Which span of time they show. */
    drawnTimeframeAtom: atom<TimeframeHours | undefined>(undefined),
    selectedPointAtom,
    isGestureActiveAtom: atom((get) => get(selectedPointAtom) !== null),
    selectedPointFiatValueAtom: atom((get) => get(shownPointAtom)?.value ?? 0),
    selectedPointTimestampAtom: atom((get) => get(selectedPointAtom)?.date.getTime() ?? null),
    referencePointAtom,
    /** 0.05 is five per cent. */
    percentageChangeAtom: atom((get) => {
      const reference = get(referencePointAtom);
      const shown = get(shownPointAtom);
      if (!reference || !shown) return null;
      if (reference.value === 0 || shown.date < reference.date) return 0;
      return (shown.value - reference.value) / reference.value;
    }),
  };
}

export type GraphAtoms = ReturnType<typeof createGraphAtoms>;

export const portfolioGraphAtoms = createGraphAtoms();
/** Of whichever account is on screen. */
export const accountDetailGraphAtoms = createGraphAtoms();

/** What the line reports goes to everything that reads the atom. */
export function useGraphGestureHandlers<Point>(selectedPointAtom: PrimitiveAtom<Point | null>) {
  const setSelectedPoint = useSetAtom(selectedPointAtom);
  const handleGestureEnd = useCallback(() => setSelectedPoint(null), [setSelectedPoint]);
  return { setSelectedPoint, handleGestureEnd };
}
