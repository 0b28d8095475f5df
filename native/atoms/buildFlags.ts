// npx tsx native/atoms/buildFlags.ts: makes the table of flags anew.
import { readdirSync, writeFileSync } from 'node:fs';

const codes = readdirSync('node_modules/circle-flags/flags')
  .flatMap((file) => file.match(/^([a-z]{2})\.svg$/)?.[1] ?? [])
  .sort();

writeFileSync(
  'native/atoms/generated/flags.ts',
  `// Made by buildFlags.ts.\n${codes
    .map((code) => `import ${code.toUpperCase()} from 'circle-flags/flags/${code}.svg';`)
    .join('\n')}\n\nexport const flags = {\n${codes
    .map((code) => `  ${code.toUpperCase()},`)
    .join('\n')}\n} as const;\n`,
);
console.log(`${codes.length} flags`);
