// Builds the app for the browser or the phone, and only when a source is newer than the last build.
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { bundleLabelsWorker } from './labelsWorker.mjs';
import { bin, run } from './run.mjs';
import { inTurn } from './turn.mjs';

const SOURCES = ['app', 'native', 'common', 'networks', 'packages'];
const SETTINGS = [
  'package.json',
  'package-lock.json',
  'app.json',
  'app.config.cjs',
  'babel.config.cjs',
  'metro.config.cjs',
  'tsconfig.json',
];

function newest(path) {
  const stat = statSync(path);
  if (!stat.isDirectory()) return /\.(test|bench|walk)\./.test(path) ? 0 : stat.mtimeMs;
  return readdirSync(path).reduce((latest, name) => Math.max(latest, newest(join(path, name))), 0);
}

const settingsOf = (env) =>
  JSON.stringify(
    Object.entries(env)
      .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
      .sort(),
  );

/** The bundler loads it before the first screen, which needs none of it: see app/setUp/platform.web.ts. */
function postponeSharedParts(folder) {
  const page = `${folder}/index.html`;
  const html = readFileSync(page, 'utf8');
  const shared = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;
  writeFileSync(page, html.replace(shared, '<link rel="prefetch" href="$1">'));
}

/** Whether the settings in the bundle are those of this build: a bundler that keeps modules may mix them up. */
function hasSettingsOf(folder, { EXPO_PUBLIC_BUILD_KIND: kind = 'debug' }) {
  const scripts = readdirSync(folder, { recursive: true }).filter((name) => name.endsWith('.js'));
  const written = scripts.flatMap((name) =>
    [...readFileSync(join(folder, name), 'utf8').matchAll(/buildKind:\s*["'](\w+)["']/g)].map(
      ([, found]) => found,
    ),
  );
  return written.length > 0 && written.every((found) => found === kind);
}

export const bundle = (platform, { folder = `dist/${platform}`, env = {} } = {}) =>
  inTurn(folder, (turn) => build(platform, folder, env, turn));

async function build(platform, folder, env, turn) {
  const stamp = `${folder}/.built`;
  const latest = [...SOURCES, ...SETTINGS].filter(existsSync).map(newest);
  const wanted = `${Math.max(...latest)} ${settingsOf({ ...process.env, ...env })}`;
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return folder;

  console.log(`Building the ${platform} app (a minute or more the first time) …`);
  for (const path of [stamp, folder]) rmSync(path, { recursive: true, force: true });
  const { code, output } = await run(
    bin('expo'),
    ['export', '--platform', platform, '--output-dir', folder],
    { quiet: true, turn, env: { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env } },
  );
  if (code) {
    console.error(output.slice(-6000));
    throw new Error(`the ${platform} app could not be built`);
  }
  // The phone's bundle is bytecode, made from the same modules.
  if (platform === 'web' && !hasSettingsOf(folder, { ...process.env, ...env }))
    throw new Error('the bundle has settings of another build');
  if (platform === 'web') {
    postponeSharedParts(folder);
    await bundleLabelsWorker(folder);
  }
  writeFileSync(stamp, wanted);
  return folder;
}
