// npm run format [-- ROOM]: writes the format, the order of imports and the safe fixes.
import { install } from './lib/install.mjs';
import { bin, run } from './lib/run.mjs';

await install();
const { code } = await run(bin('biome'), ['check', '--write', process.argv[2] ?? '.']);
process.exitCode = code;
