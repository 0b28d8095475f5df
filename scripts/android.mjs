// Builds the Android bundle down to the engine's bytecode: a construct that it lacks fails here.
import { readdirSync } from 'node:fs';
import { bundle } from './lib/bundle.mjs';
import { install } from './lib/install.mjs';

await install();
const folder = await bundle('android');
const hasBytecode = readdirSync(folder, { recursive: true }).some((name) => name.endsWith('.hbc'));
if (!hasBytecode) {
  console.error('The Android bundle has no bytecode.');
  process.exitCode = 1;
}
