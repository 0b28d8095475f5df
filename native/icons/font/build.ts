// npx tsx native/icons/font/build.ts: makes the icon font and its table of glyphs anew.
import { readFileSync, writeFileSync } from 'node:fs';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';
import { coinCheck, marks } from './marks';
import { iconNames, phosphorNames } from './names';

const GRID = 256;
const EM = 1024;
const DESCENT = 192;
const FIRST_CODE_POINT = 0xe000;
const PHOSPHOR = 'node_modules/@phosphor-icons/core/assets';

const kebab = (name: string) => name.replace(/([A-Z])/g, '-$1').toLowerCase();

function drawing(name: (typeof iconNames)[number]): string {
  const own = marks[name];
  if (own) return own;
  const file = phosphorNames[name] ?? kebab(name).replace(/-filled$/, '-fill');
  const folder = file.endsWith('-fill') ? 'fill' : 'regular';
  const svg = readFileSync(`${PHOSPHOR}/${folder}/${file}.svg`, 'utf8');
  const path = [...svg.matchAll(/<path d="([^"]+)"/g)].map(([, d]) => d).join('');
  if (!path) throw new Error(`${file}.svg has no path`);
  return name === 'coinVerticalCheck' ? path + coinCheck : path;
}

const scale = EM / GRID;
const glyphs = iconNames.map((name, index) => ({
  name,
  codePoint: FIRST_CODE_POINT + index,
  // Fonts count upwards from the line that texts stand on.
  d: svgpath(drawing(name))
    .abs()
    .unshort()
    .unarc()
    .scale(scale, -scale)
    .translate(0, EM - DESCENT)
    .round(1)
    .toString(),
}));

const font = `<?xml version="1.0"?><svg xmlns="http://www.w3.org/2000/svg"><defs>
<font id="VeltoIcons" horiz-adv-x="${EM}">
<font-face font-family="VeltoIcons" units-per-em="${EM}" ascent="${EM - DESCENT}" descent="-${DESCENT}"/>
<missing-glyph horiz-adv-x="${EM}"/>
${glyphs
  .map(
    ({ name, codePoint, d }) =>
      `<glyph glyph-name="${name}" unicode="&#x${codePoint.toString(16)};" d="${d}"/>`,
  )
  .join('\n')}
</font></defs></svg>`;

// A fixed time stamp keeps the file the same while the drawings are.
const { buffer, byteOffset, byteLength } = svg2ttf(font, { ts: 1 });
writeFileSync('native/icons/generated/VeltoIcons.ttf', Buffer.from(buffer, byteOffset, byteLength));
writeFileSync(
  'native/icons/generated/glyphs.ts',
  `// Made by font/build.ts.\nexport const glyphs = {\n${glyphs
    .map(({ name, codePoint }) => `  ${name}: 0x${codePoint.toString(16)},`)
    .join('\n')}\n} as const;\n`,
);
console.log(`${glyphs.length} icons`);
