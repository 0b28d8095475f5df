// npm run bench [-- ROOM]: each *.bench.ts prints a line for every workload it measures; those named
// *.phone.bench.ts run on the phone's engine as well. Goals that are missed are named at the end.
import { readdirSync } from 'node:fs';
import { install } from './lib/install.mjs';
import { runOnPhoneEngine } from './lib/phoneEngine.mjs';
import { bin, run } from './lib/run.mjs';

await install();
const folders = process.argv[2]
  ? [process.argv[2]]
  : ['packages', 'networks', 'common', 'native', 'app', 'simulators'];
const files = folders
  .flatMap((folder) => readdirSync(folder, { recursive: true }).map((name) => `${folder}/${name}`))
  .filter((path) => path.endsWith('.bench.ts'))
  .sort();

const missed = [];
async function measure(file, where, work) {
  console.log(`\n${file}${where}`);
  const { code, output } = await work();
  console.log(output.trimEnd());
  const lines = output.split('\n').filter((line) => line.includes('MISSED'));
  missed.push(...lines.map((line) => `${line.trim()}${where}`));
  if (code && !lines.length) missed.push(`${file}${where} failed`);
}

for (const file of files) {
  await measure(file, '', () =>
    run(bin('tsx'), ['--expose-gc', file], { quiet: true, env: { NODE_ENV: 'production' } }),
  );
  if (file.endsWith('.phone.bench.ts'))
    await measure(file, ", on the phone's engine", () => runOnPhoneEngine(file));
}
if (missed.length) {
  console.log(`\nGoals missed:\n${missed.join('\n')}`);
  process.exitCode = 1;
}
