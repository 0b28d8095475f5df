// The database is written for a newer Node.js than this one: imported before it, this fills the gaps.
import { WebSocket } from 'ws';

const define = (target: object, name: string, value: unknown) => {
  if (!(name in target)) Object.defineProperty(target, name, { value, configurable: true });
};

define(Set.prototype, 'difference', function (this: Set<unknown>, other: Set<unknown>) {
  return new Set([...this].filter((item) => !other.has(item)));
});

define(Promise, 'withResolvers', () => {
  let settle = {};
  const promise = new Promise((resolve, reject) => {
    settle = { resolve, reject };
  });
  return { promise, ...settle };
});

define(globalThis, 'WebSocket', WebSocket);
