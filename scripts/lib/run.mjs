// Runs a command of the project. `quiet` keeps its output and hands it back; `turn` is what `inTurn` gives.
import { spawn } from 'node:child_process';

export function run(command, args, { quiet = false, env = {}, turn, ...options } = {}) {
  const outputs = quiet ? ['ignore', 'pipe', 'pipe'] : ['inherit', 'inherit', 'inherit'];
  return new Promise((done) => {
    const child = spawn(command, args, {
      stdio: turn === undefined ? outputs : [...outputs, turn],
      env: { ...process.env, ...env },
      ...options,
    });
    const output = [];
    child.stdout?.on('data', (chunk) => output.push(chunk));
    child.stderr?.on('data', (chunk) => output.push(chunk));
    child.on('error', (error) => done({ code: 1, output: String(error) }));
    child.on('close', (code, signal) =>
      done({ code: code ?? (signal ? 1 : 0), output: Buffer.concat(output).toString() }),
    );
  });
}

export const bin = (name) => `node_modules/.bin/${name}`;
