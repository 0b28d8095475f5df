import { encode } from 'uqr';

type QrPath = {
  /** In modules, the squares that a code is made of. */
  size: number;
  /** The dark modules, as the drawing commands of one shape. */
  path: string;
};

/**
 * Each line's neighbouring modules are one bar: a key has thousands of them. The highest correction
 * level lets a reader restore what the icon in the middle covers.
 */
export function createQrPath(data: string): QrPath {
  const { size, data: lines } = encode(data, { ecc: 'H', border: 0 });
  const bars = lines.flatMap((line, y) => {
    const found: string[] = [];
    for (let start = 0; start < size; start++) {
      if (!line[start]) continue;
      let end = start + 1;
      while (line[end]) end++;
      found.push(`M${start} ${y}h${end - start}v1h-${end - start}z`);
      start = end;
    }
    return found;
  });
  return { size, path: bars.join('') };
}
