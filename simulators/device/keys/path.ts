export const HARDENED = 0x80000000;

export const hardened = (index: number) => index + HARDENED;
export const isHardened = (index: number) => index >= HARDENED;

/** Reads "m/84'/0'/0'" as the numbers that go over the wire. */
export const parsePath = (text: string): number[] =>
  text
    .split('/')
    .slice(1)
    .map((part) => Number.parseInt(part, 10) + (part.endsWith("'") ? HARDENED : 0));

export const formatPath = (path: readonly number[]) =>
  ['m', ...path.map((index) => (isHardened(index) ? `${index - HARDENED}'` : `${index}`))].join(
    '/',
  );
