export const arrayDistinct = <T>(item: T, index: number, list: readonly T[]): boolean =>
  list.indexOf(item) === index;

export function arrayPartition<T>(
  list: readonly T[],
  passes: (item: T, index: number) => boolean,
): [T[], T[]] {
  const passed: T[] = [];
  const failed: T[] = [];
  list.forEach((item, index) => {
    (passes(item, index) ? passed : failed).push(item);
  });
  return [passed, failed];
}

export function arrayChunk<T>(list: readonly T[], size: number): T[][] {
  if (!(size >= 1)) throw new RangeError(`chunks need a size of 1 or more, got ${size}`);
  const chunks: T[][] = [];
  for (let start = 0; start < list.length; start += size)
    chunks.push(list.slice(start, start + size));
  return chunks;
}

/** The random source is handed in: coins need an unpredictable one, tests a repeatable one. */
export function arrayShuffle<T>(
  list: readonly T[],
  { randomInt }: { randomInt: (minimum: number, maximum: number) => number },
): T[] {
  const shuffled = [...list];
  for (let last = shuffled.length - 1; last > 0; last--) {
    const other = randomInt(0, last + 1);
    [shuffled[last], shuffled[other]] = [shuffled[other] as T, shuffled[last] as T];
  }
  return shuffled;
}

export const isArrayMember = <T>(value: unknown, list: readonly T[]): value is T =>
  list.includes(value as T);
