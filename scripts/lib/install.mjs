// Installs what package.json asks for and node_modules lacks.
import { existsSync, readFileSync } from 'node:fs';
import { run } from './run.mjs';

const readJson = (path) => JSON.parse(readFileSync(path, 'utf8'));

function missing() {
  const { dependencies, devDependencies } = readJson('package.json');
  return Object.entries({ ...dependencies, ...devDependencies }).filter(([name, version]) => {
    const manifest = `node_modules/${name}/package.json`;
    return !existsSync(manifest) || readJson(manifest).version !== version;
  });
}

export async function install() {
  if (existsSync('node_modules') && !missing().length) return;
  console.log('Installing libraries (a minute or two the first time) …');
  // `ci` starts from nothing, so it may only run where nobody works yet.
  const { code } = await run('npm', [
    existsSync('node_modules') ? 'install' : 'ci',
    '--no-audit',
    '--no-fund',
  ]);
  if (code) process.exit(code);
}
