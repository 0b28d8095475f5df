// npm run lives [-- COUNT [SEED [PROCESSES]]]: so many lives with the wallet, by chance, from a seed on. Each that
// breaks a truth is told by its seed and its shortest story.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { install } from './lib/install.mjs';
import { bin, run } from './lib/run.mjs';

/** A process keeps some megabytes of each life. */
const PORTION = 50;
const folder = '.work/lives';

await install();
const [count = 50, first = Date.now() % 1e9, processes = availableParallelism()] = process.argv
  .slice(2)
  .map(Number);
mkdirSync(folder, { recursive: true });
const start = Date.now();
const portion = Math.min(PORTION, Math.ceil(count / processes));
const broken = [];
let next = 0;
let lived = 0;

async function liveOn() {
  while (next < count) {
    const seed = first + next;
    const size = Math.min(portion, count - next);
    next += size;
    const report = `${folder}/${seed}.json`;
    const options = ['--silent', '--reporter=json', `--outputFile=${report}`];
    const speed = [
      '--execArgv=--max-semi-space-size=64',
      '--experimental.fsModuleCache',
      `--experimental.fsModuleCachePath=${folder}/modules`,
    ];
    const { output } = await run(
      bin('vitest'),
      ['run', 'app/lives.test.ts', ...options, ...speed],
      { quiet: true, env: { LIVES: size, FIRST_LIFE: seed } },
    );
    let tests = [];
    try {
      tests = JSON.parse(readFileSync(report, 'utf8')).testResults[0].assertionResults;
      rmSync(report);
    } catch {
      console.error(output);
    }
    // A process that ends early is a fault too.
    const ended = tests.filter(({ status }) => status === 'passed' || status === 'failed');
    if (ended.length < size) broken.push(`${size - ended.length} from ${seed} on that never ended`);
    lived += ended.length;
    for (const { title, status, failureMessages } of tests) {
      if (status !== 'failed') continue;
      broken.push(title);
      console.log(`\n${failureMessages.join('\n')}`);
    }
    console.log(`${lived} of ${count} lives after ${Math.round((Date.now() - start) / 1000)} s`);
  }
}

await Promise.all(Array.from({ length: processes }, liveOn));
console.log(
  `\n${lived} lives from seed ${first} on, ${broken.length ? `and truths broke in: ${broken.join(', ')}` : 'and no truth broke'}`,
);
process.exitCode = broken.length ? 1 : 0;
