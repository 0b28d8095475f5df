// The database is written for engines newer than the phone's: imported before it, this fills the gaps.
type List = unknown[];

const define = (target: object, name: string | symbol, value: unknown) => {
  if (!(name in target))
    Object.defineProperty(target, name, { value, configurable: true, writable: true });
};

define(Symbol, 'dispose', Symbol('Symbol.dispose'));

define(Promise, 'withResolvers', () => {
  let settle = {};
  const promise = new Promise((resolve, reject) => {
    settle = { resolve, reject };
  });
  return { promise, ...settle };
});

define(Set.prototype, 'difference', function (this: Set<unknown>, other: Set<unknown>) {
  return new Set([...this].filter((item) => !other.has(item)));
});

define(
  Array.prototype,
  'toSorted',
  function (this: List, compare?: (a: unknown, b: unknown) => number) {
    return [...this].sort(compare);
  },
);

define(Array.prototype, 'toSpliced', function (this: List, ...change: [number, number, ...List]) {
  const copy = [...this];
  copy.splice(...change);
  return copy;
});

// Only errors pass through it here, and what can't be copied is told as text.
define(globalThis, 'structuredClone', (value: unknown) => JSON.parse(JSON.stringify(value)));
