// Runs a benchmark on the phone's own engine, which has no just-in-time compiler: as one script, with what
// the engine lacks written in older words.
import { mkdirSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { run } from './run.mjs';

const ENGINES = {
  linux: 'linux64-bin/hermes',
  darwin: 'osx-bin/hermes',
  win32: 'win64-bin/hermes.exe',
};

// What a phone's set-up modules bring, and what this somewhat older build of the engine lacks.
const SURROUNDINGS = `
var at = function (index) { return this[index < 0 ? this.length + index : index]; };
[Array, String, Object.getPrototypeOf(Uint8Array)].forEach(function (kind) {
  Object.defineProperty(kind.prototype, 'at', { value: at });
});
Object.hasOwn = function (record, key) { return Object.prototype.hasOwnProperty.call(record, key); };
globalThis.console = { log: print, error: print, warn: print, info: print, debug: function () {} };
globalThis.performance = { now: function () { return Date.now(); } };
globalThis.buildSettings = { NODE_ENV: 'production' };
globalThis.process = { env: buildSettings, exitCode: 0, exit: function () {} };
globalThis.window = globalThis.self = globalThis;
globalThis.TextEncoder = function () {};
TextEncoder.prototype.encode = function (text) {
  var escaped = unescape(encodeURIComponent(text));
  var bytes = new Uint8Array(escaped.length);
  for (var i = 0; i < bytes.length; i++) bytes[i] = escaped.charCodeAt(i);
  return bytes;
};
globalThis.TextDecoder = function () {};
TextDecoder.prototype.decode = function (bytes) {
  var text = '';
  for (var i = 0; i < bytes.length; i++) text += String.fromCharCode(bytes[i]);
  return decodeURIComponent(escape(text));
};
`;

async function bundle(file) {
  // Not before: on a fresh clone the script that imports this one installs them first.
  const [{ build }, { transformSync }] = await Promise.all([
    import('esbuild'),
    import('@babel/core'),
  ]);
  const { outputFiles } = await build({
    entryPoints: [file],
    bundle: true,
    write: false,
    format: 'esm',
    platform: 'browser',
    mainFields: ['module', 'main'],
    inject: ['scripts/lib/phoneBuffer.mjs'],
    define: {
      'process.env': 'buildSettings',
      // The bundler has an opinion of its own about this one.
      'process.env.NODE_ENV': '"production"',
      __DEV__: 'false',
    },
    logLevel: 'error',
  });
  // The engine can't await outside of a function.
  const text = `(async () => {${outputFiles[0].text}})()
    .catch((error) => print('FAILED', error, error.stack));`;
  const { code } = transformSync(text, {
    configFile: false,
    babelrc: false,
    compact: false,
    filename: 'bench.js',
    caller: { name: 'metro', platform: 'android', engine: 'hermes' },
    presets: [
      [
        'babel-preset-expo',
        {
          worklets: false,
          reanimated: false,
          enableBabelRuntime: false,
          'react-compiler': false,
          unstable_transformProfile: 'default',
        },
      ],
    ],
  });
  return SURROUNDINGS + code;
}

export async function runOnPhoneEngine(file) {
  const engine = ENGINES[process.platform];
  if (!engine) return { code: 0, output: 'This machine has no such engine.' };
  const folder = '.work/phone';
  mkdirSync(folder, { recursive: true });
  const script = `${folder}/${basename(file)}.js`;
  writeFileSync(script, await bundle(file));
  const command = `node_modules/hermes-engine-cli/${engine}`;
  const { code, output } = await run(command, ['-O', '-w', script], { quiet: true });
  return { code: code || (/FAILED|MISSED/.test(output) ? 1 : 0), output };
}
