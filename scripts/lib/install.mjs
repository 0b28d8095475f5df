// Installs what package.json asks for and node_modules lacks, our mends of libraries included.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { run } from './run.mjs';
import { inTurn } from './turn.mjs';

/** What the libraries were installed from: each file with its hash. */
const RECORD = 'node_modules/.installed.json';
/** npm's own record, which it writes once all libraries are in place. */
const NPM_RECORD = 'node_modules/.package-lock.json';

const hash = (file) => createHash('sha256').update(readFileSync(file)).digest('hex');

function readSources() {
  const patches = existsSync('patches') ? readdirSync('patches') : [];
  return Object.fromEntries(
    ['package.json', 'package-lock.json', ...patches.map((name) => `patches/${name}`)].map(
      (file) => [file, hash(file)],
    ),
  );
}

const readRecord = () => (existsSync(RECORD) ? JSON.parse(readFileSync(RECORD, 'utf8')) : {});

function isUpToDate() {
  const [before, now] = [readRecord(), readSources()];
  return Object.keys({ ...before, ...now }).every((file) => before[file] === now[file]);
}

/** A mend fits only the library as it was published: takes out those whose mend is another one now, or gone. */
function removeOutdatedMends() {
  const now = readSources();
  for (const [file, known] of Object.entries(readRecord())) {
    const [, library] = /^patches\/((?:@[^+]+\+)?[^+]+)/.exec(file) ?? [];
    if (library && now[file] !== known)
      rmSync(`node_modules/${library.replace('+', '/')}`, { recursive: true, force: true });
  }
}

export const recordInstallation = () =>
  writeFileSync(RECORD, JSON.stringify(readSources(), undefined, 2));

export async function install() {
  if (isUpToDate()) return;
  await inTurn('node_modules', async (turn) => {
    if (isUpToDate()) return;
    console.log('Installing libraries (a minute or two the first time) …');
    // `npm install` takes half a library for a whole one, so after a broken installation `npm ci` starts from
    // nothing. Elsewhere it may not: somebody may be working with these libraries.
    const command = existsSync(NPM_RECORD) ? 'install' : 'ci';
    removeOutdatedMends();
    for (const record of [RECORD, NPM_RECORD]) rmSync(record, { force: true });
    const options = ['--no-audit', '--no-fund', '--loglevel=error'];
    const { code } = await run('npm', [command, ...options], { turn });
    if (code) process.exit(code);
  });
}
