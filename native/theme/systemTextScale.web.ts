const DEFAULT_SIZE = 16;

/** The text size that the reader chose in the browser's settings. */
export function systemTextScale(): number {
  if (typeof document === 'undefined') return 1;
  const size = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
  return size > 0 ? size / DEFAULT_SIZE : 1;
}
