// Adds multiples of the curve's base point to many public points at once. Public keys alone: it takes
// no care to run equally long for every number, as secrets would need.

import { bytesToHex } from '@korvel/utils';
import { normalizeZ } from '@noble/curves/abstract/curve.js';
import { secp256k1 } from '@noble/curves/secp256k1.js';

export type AffinePoint = { x: bigint; y: bigint };

const { Point } = secp256k1;
const PRIME = Point.Fp.ORDER;
/** The prime is 2^256 minus this. */
const GAP = 2n ** 256n - PRIME;

// Folding the upper half down is several times faster than a division, most of all on the phone.
function multiply(a: bigint, b: bigint): bigint {
  let product = a * b;
  product = BigInt.asUintN(256, product) + (product >> 256n) * GAP;
  product = BigInt.asUintN(256, product) + (product >> 256n) * GAP;
  return product >= PRIME ? product - PRIME : product;
}

const subtract = (a: bigint, b: bigint) => (a >= b ? a - b : a - b + PRIME);

/** All inverses for the price of one and three multiplications each. None may be zero. */
function invertAll(values: bigint[]): bigint[] {
  const products = [1n];
  for (const value of values) products.push(multiply(products.at(-1)!, value));
  let inverse = Point.Fp.inv(products.at(-1)!);
  for (let index = values.length - 1; index >= 0; index--) {
    const value = values[index]!;
    values[index] = multiply(inverse, products[index]!);
    inverse = multiply(inverse, value);
  }
  return values;
}

/** Adds points pair by pair; nothing for a pair on one vertical line. */
function addPairs(pairs: [AffinePoint, AffinePoint][]): (AffinePoint | undefined)[] {
  const inverses = invertAll(pairs.map(([a, b]) => subtract(b.x, a.x) || 1n));
  return pairs.map(([a, b], index) => {
    if (a.x === b.x) return undefined;
    const slope = multiply(subtract(b.y, a.y), inverses[index]!);
    const x = subtract(subtract(multiply(slope, slope), a.x), b.x);
    return { x, y: subtract(multiply(slope, subtract(a.x, x)), a.y) };
  });
}

const WINDOWS = 33;
const HALF = 128;
let table: AffinePoint[][] | undefined;

/** For each byte of a number, 1 to 128 times that byte's power of the base point. */
function baseMultiples(): AffinePoint[][] {
  if (table) return table;
  const powers = [Point.BASE];
  for (let bit = 1; bit < WINDOWS * 8; bit++) powers.push(powers[bit - 1]!.double());
  const affine = normalizeZ(Point, powers).map((point) => point.toAffine());
  const made = Array.from({ length: WINDOWS }, (_, window) => [affine[window * 8]!]);
  for (let bit = 1; bit < 8; bit++) {
    const known = made[0]!.length;
    const sums = addPairs(
      made.flatMap((points, window) =>
        points.map((point): [AffinePoint, AffinePoint] => [affine[window * 8 + bit]!, point]),
      ),
    ) as AffinePoint[];
    made.forEach((points, window) => {
      points.push(affine[window * 8 + bit]!, ...sums.slice(window * known, (window + 1) * known));
    });
  }
  table = made;
  return made;
}

/** The multiples of the base point that make up a number of 32 bytes. */
function partsOf(scalar: Uint8Array): AffinePoint[] {
  const multiples = baseMultiples();
  const parts: AffinePoint[] = [];
  let carry = 0;
  for (let window = 0; window < WINDOWS; window++) {
    const digit = (scalar[31 - window] ?? 0) + carry;
    carry = digit > HALF ? 1 : 0;
    const size = carry ? 256 - digit : digit;
    if (!size) continue;
    const { x, y } = multiples[window]![size - 1]!;
    parts.push({ x, y: carry ? PRIME - y : y });
  }
  return parts;
}

function addSlowly({ x, y }: AffinePoint, scalar: Uint8Array): AffinePoint {
  const number = BigInt(`0x${bytesToHex(scalar)}`);
  return Point.fromAffine({ x, y }).add(Point.BASE.multiplyUnsafe(number)).toAffine();
}

/** For each point: the point plus so many times the base point. */
export function addBaseMultiples(points: AffinePoint[], scalars: Uint8Array[]): AffinePoint[] {
  const lists = scalars.map((scalar, index) => [points[index]!, ...partsOf(scalar)]);
  const clashes = new Set<number>();
  while (lists.some(({ length }) => length > 1)) {
    const pairs: [AffinePoint, AffinePoint][] = [];
    for (const list of lists)
      for (let at = 0; at + 1 < list.length; at += 2) pairs.push([list[at]!, list[at + 1]!]);
    const sums = addPairs(pairs);
    let next = 0;
    lists.forEach((list, index) => {
      const halved: AffinePoint[] = [];
      for (let at = 0; at + 1 < list.length; at += 2) {
        const sum = sums[next++];
        if (!sum) clashes.add(index);
        halved.push(sum ?? points[index]!);
      }
      if (list.length % 2) halved.push(list.at(-1)!);
      lists[index] = halved;
    });
  }
  return lists.map(([sum], index) =>
    clashes.has(index) ? addSlowly(points[index]!, scalars[index]!) : sum!,
  );
}
