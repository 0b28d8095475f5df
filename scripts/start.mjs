// npm start: builds the browser app and serves it with the simulators on loopback.
// npm run dev: the same, and the app reloads on change.

import { spawn } from 'node:child_process';
import { bundle } from './lib/bundle.mjs';
import { install } from './lib/install.mjs';
import { bundleLabelsWorker } from './lib/labelsWorker.mjs';
import { bin } from './lib/run.mjs';

const isDev = process.argv.includes('--dev');
await install();
const children = [];
const start = (name, args, env = {}) => {
  const child = spawn(bin(name), args, { stdio: 'inherit', env: { ...process.env, ...env } });
  child.on('exit', (code) => stop(code ?? 0));
  children.push(child);
};
function stop(code) {
  for (const child of children) child.kill('SIGTERM');
  process.exitCode = code;
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

if (isDev) {
  // The app comes from the bundler's own server and finds the simulators by this address.
  const { findPort } = await import('./lib/port.mjs');
  const port = await findPort(8600);
  const devPort = await findPort(8081);
  // The bundler's server gives out what lies there.
  await bundleLabelsWorker('public');
  start('tsx', ['simulators/stage/main.ts'], {
    PORT: String(port),
    APP_URL: `http://127.0.0.1:${devPort}`,
  });
  start('expo', ['start', '--web', '--port', String(devPort)], {
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_TYPESCRIPT_SETUP: '1', // it would rewrite tsconfig.json
    BROWSER: 'none',
    EXPO_PUBLIC_STAGE_URL: `http://127.0.0.1:${port}`,
  });
} else {
  const webRoot = await bundle('web');
  start('tsx', ['simulators/stage/main.ts'], { WEB_ROOT: webRoot });
}
