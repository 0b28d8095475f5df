// The browser's worker for labels: the bundler of the app follows no workers, so it is built on its own.
import { copyFileSync } from 'node:fs';
import { join } from 'node:path';

export async function bundleLabelsWorker(webFolder) {
  // Not before: on a fresh clone the scripts that import this one install it first.
  const { build } = await import('esbuild');
  const folder = join(webFolder, 'label-storage');
  await build({
    entryPoints: ['native/label-storage/labels.worker.ts'],
    outfile: join(folder, 'worker.js'),
    bundle: true,
    format: 'esm',
    target: 'es2022',
    minify: true,
    logLevel: 'error',
  });
  copyFileSync(
    'node_modules/@evolu/sqlite-wasm/sqlite-wasm/jswasm/sqlite3.wasm',
    join(folder, 'sqlite3.wasm'),
  );
}
