import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { GraphPoint } from '../graphTypes';

export type GraphExtreme = {
  value: number;
  /** 0 at the first point's time, 1 at that of the last one. */
  relativeX: number;
};
export type GraphExtremes = { high: GraphExtreme; low: GraphExtreme };

/** Nothing where all points are of one moment. */
export function getGraphExtremes(points: readonly GraphPoint[]): GraphExtremes | undefined {
  const [first] = points;
  const last = points.at(-1);
  if (!first || !last) return undefined;
  const start = first.date.getTime();
  const span = last.date.getTime() - start;
  if (span <= 0) return undefined;
  let [high, low] = [first, first];
  for (const point of points) {
    if (point.value > high.value) high = point;
    if (point.value < low.value) low = point;
  }
  const toExtreme = ({ value, date }: GraphPoint): GraphExtreme => ({
    value,
    relativeX: (date.getTime() - start) / span,
  });
  return { high: toExtreme(high), low: toExtreme(low) };
}

export const GraphExtremesContext = createContext<GraphExtremes | undefined>(undefined);

export const useGraphExtremes = () => useContext(GraphExtremesContext);

type GraphExtremesProviderProps = {
  points: readonly GraphPoint[];
  isHidden?: boolean;
  children: ReactNode;
};

export function GraphExtremesProvider({
  points,
  isHidden = false,
  children,
}: GraphExtremesProviderProps) {
  const extremes = useMemo(
    () => (isHidden ? undefined : getGraphExtremes(points)),
    [points, isHidden],
  );
  return <GraphExtremesContext.Provider value={extremes}>{children}</GraphExtremesContext.Provider>;
}
