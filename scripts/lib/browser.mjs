// Finds Chromium or Chrome, and installs Debian's where there is none and it may.
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.mjs';
import { inTurn } from './turn.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

export function findBrowser() {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => NAMES.map((name) => join(folder, name)));
  return [process.env.VELTO_BROWSER, ...onPath, ...PLACES].find((path) => path && existsSync(path));
}

async function installBrowser(turn) {
  if (findBrowser()) return;
  console.log('Installing Chromium for the browser tests …');
  const options = { quiet: true, turn, env: { DEBIAN_FRONTEND: 'noninteractive' } };
  await run('dpkg', ['--configure', '-a'], options); // goes on where an installation was broken off
  await run('apt-get', ['update'], options);
  await run('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], options);
}

export async function needBrowser() {
  const found = findBrowser();
  if (found) return found;
  const apt = '/usr/bin/apt-get';
  if (process.getuid?.() === 0 && existsSync(apt)) await inTurn(apt, installBrowser);
  const installed = findBrowser();
  if (!installed) {
    console.error('No Chromium or Chrome found: install one, or name it in VELTO_BROWSER.');
    process.exit(1);
  }
  return installed;
}
