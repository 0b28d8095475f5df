// The marks that the Phosphor set lacks, drawn on its grid of 256 with its line of 16.
const LINE = 16;

type Point = [x: number, y: number];

const at = ([x, y]: Point) => `${x.toFixed(2)} ${y.toFixed(2)}`;

/** A line with round ends, as an outline. */
function line([x1, y1]: Point, [x2, y2]: Point, width = LINE): string {
  const r = width / 2;
  const length = Math.hypot(x2 - x1, y2 - y1);
  const dx = ((x2 - x1) / length) * r;
  const dy = ((y2 - y1) / length) * r;
  return (
    `M${at([x1 + dy, y1 - dx])}L${at([x2 + dy, y2 - dx])}` +
    `A${r} ${r} 0 0 1 ${at([x2 - dy, y2 + dx])}` +
    `L${at([x1 - dy, y1 + dx])}A${r} ${r} 0 0 1 ${at([x1 + dy, y1 - dx])}Z`
  );
}

const lines = (points: Point[], width = LINE): string =>
  points
    .slice(1)
    .map((point, index) => line(points[index] as Point, point, width))
    .join('');

const dot = ([x, y]: Point, r: number): string =>
  `M${x - r} ${y}A${r} ${r} 0 0 1 ${x + r} ${y}A${r} ${r} 0 0 1 ${x - r} ${y}Z`;

/** Part of a circle with round ends; angles in degrees, clockwise from the right. */
function arc([x, y]: Point, radius: number, from: number, to: number, width = LINE): string {
  const r = width / 2;
  const on = (angle: number, distance: number): string => {
    const radians = (angle * Math.PI) / 180;
    return at([x + Math.cos(radians) * distance, y + Math.sin(radians) * distance]);
  };
  const isLarge = to - from > 180 ? 1 : 0;
  return (
    `M${on(from, radius + r)}A${radius + r} ${radius + r} 0 ${isLarge} 1 ${on(to, radius + r)}` +
    `A${r} ${r} 0 0 1 ${on(to, radius - r)}` +
    `A${radius - r} ${radius - r} 0 ${isLarge} 0 ${on(from, radius - r)}` +
    `A${r} ${r} 0 0 1 ${on(from, radius + r)}Z`
  );
}

function rounded(x: number, y: number, width: number, height: number, r: number): string {
  return (
    `M${x + r} ${y}H${x + width - r}A${r} ${r} 0 0 1 ${x + width} ${y + r}` +
    `V${y + height - r}A${r} ${r} 0 0 1 ${x + width - r} ${y + height}` +
    `H${x + r}A${r} ${r} 0 0 1 ${x} ${y + height - r}V${y + r}A${r} ${r} 0 0 1 ${x + r} ${y}Z`
  );
}

/** The same shape walked the other way round, so that it cuts a hole. */
function hole(x: number, y: number, width: number, height: number, r: number): string {
  return (
    `M${x + r} ${y}A${r} ${r} 0 0 0 ${x} ${y + r}V${y + height - r}` +
    `A${r} ${r} 0 0 0 ${x + r} ${y + height}H${x + width - r}` +
    `A${r} ${r} 0 0 0 ${x + width} ${y + height - r}V${y + r}` +
    `A${r} ${r} 0 0 0 ${x + width - r} ${y}Z`
  );
}

/** A frame whose line runs in the middle of the given edge. */
function frame(x: number, y: number, width: number, height: number, r: number): string {
  const half = LINE / 2;
  return (
    rounded(x - half, y - half, width + LINE, height + LINE, r + half) +
    hole(x + half, y + half, width - LINE, height - LINE, Math.max(r - half, 2))
  );
}

export const marks: Record<string, string> = {
  coinSlash:
    arc([128, 128], 88, 62, 214) + arc([128, 128], 88, 242, 394) + line([48, 40], [208, 216]),
  korvelLogo:
    rounded(60, 40, 32, 176, 12) +
    lines(
      [
        [180, 56],
        [124, 128],
        [180, 200],
      ],
      32,
    ),
  korvelBackup:
    frame(40, 56, 176, 144, 16) +
    [72, 128]
      .map(
        (x) =>
          lines([
            [x, 96],
            [x + 8, 96],
          ]) +
          lines([
            [x + 32, 96],
            [x + 56, 96],
          ]),
      )
      .join('') +
    [72, 128]
      .map(
        (x) =>
          lines([
            [x, 128],
            [x + 8, 128],
          ]) +
          lines([
            [x + 32, 128],
            [x + 56, 128],
          ]),
      )
      .join('') +
    [72, 128]
      .map(
        (x) =>
          lines([
            [x, 160],
            [x + 8, 160],
          ]) +
          lines([
            [x + 32, 160],
            [x + 56, 160],
          ]),
      )
      .join(''),
  korvelZenta1:
    frame(80, 32, 96, 192, 32) +
    frame(108, 72, 40, 32, 4) +
    dot([108, 148], 10) +
    dot([148, 148], 10),
  korvelZenta2:
    frame(64, 32, 128, 192, 24) + frame(92, 64, 72, 72, 4) + line([116, 184], [140, 184]),
  korvelZenta3:
    frame(80, 32, 96, 192, 20) +
    frame(108, 64, 40, 56, 4) +
    dot([108, 172], 10) +
    dot([148, 172], 10),
  korvelZenta5: frame(72, 32, 112, 192, 28) + frame(100, 64, 56, 72, 8),
  korvelZenta7:
    frame(64, 24, 128, 208, 32) + frame(92, 56, 72, 120, 8) + line([120, 204], [136, 204]),
  walletConnect:
    arc([128, 152], 96, 218, 322) +
    lines([
      [28, 124],
      [80, 172],
      [128, 128],
      [176, 172],
      [228, 124],
    ]),
};

/** Drawn into the middle of a coin that is seen from the side. */
export const coinCheck = lines(
  [
    [82, 130],
    [98, 148],
    [126, 110],
  ],
  14,
);
