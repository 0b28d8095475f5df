// npm run bench [-- ROOM]: each *.bench.ts prints a line for every workload it measures.
import { readdirSync } from 'node:fs';
import { install } from './lib/install.mjs';
import { bin, run } from './lib/run.mjs';

await install();
const folders = process.argv[2]
  ? [process.argv[2]]
  : ['packages', 'networks', 'common', 'native', 'app', 'simulators'];
const files = folders
  .flatMap((folder) => readdirSync(folder, { recursive: true }).map((name) => `${folder}/${name}`))
  .filter((path) => path.endsWith('.bench.ts'))
  .sort();
for (const file of files) {
  const { code } = await run(bin('tsx'), ['--expose-gc', file]);
  if (code) process.exitCode = 1;
}
