import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import type { Simulator } from '@velto-simulators/loopback';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
  '.ico': 'image/x-icon',
  '.wasm': 'application/wasm',
};

const isFile = (path: string) =>
  stat(path).then(
    (found) => found.isFile(),
    () => false,
  );

/** An unknown path without an ending is one of the app's own, and leads to its page. */
export const createFiles = (root: string): Simulator => ({
  async http(request, response) {
    const asked = join(root, normalize(decodeURIComponent(request.path)));
    const path = (await isFile(asked)) ? asked : join(root, 'index.html');
    if (path !== asked && extname(asked)) return void response.writeHead(404).end();
    const isHashed = /\.[0-9a-f]{32}\.|-[0-9a-f]{32}\./.test(path);
    response.writeHead(200, {
      'content-type': TYPES[extname(path)] ?? 'application/octet-stream',
      'cache-control': isHashed ? 'max-age=31536000' : 'no-cache',
    });
    createReadStream(path).pipe(response);
  },
});
