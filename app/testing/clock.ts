// A clock that leaps over the time in which nothing happens: a life of minutes takes seconds.
// Devices, chains and servers live in this process too, so once it rests, only a timer can go on.
import { performance } from 'node:perf_hooks';
import { setTimeout as wait } from 'node:timers/promises';

type Timer = { due: number; every?: number; ring: () => void };

const TICK_MS = 2;
/** The share of a tick that a resting process still uses. */
const RESTING = 0.2;
const ClockDate = Date;
const readWatch = performance.now.bind(performance);

/** Milliseconds by which all clocks are ahead: those of the phone, and those of the chains. */
export const clock = { ahead: 0 };
let leapt = 0;
const now = () => readWatch() + leapt;

const timers = new Set<Timer>();
const watches = new Set<() => void>();

/** What libraries for Node.js expect of a timer. */
class Handle {
  readonly timer: Timer;
  readonly delay: number;
  constructor(timer: Timer, delay: number) {
    this.timer = timer;
    this.delay = delay;
    timers.add(timer);
  }
  ref = () => this;
  unref = () => this;
  hasRef = () => false;
  refresh() {
    this.timer.due = now() + this.delay;
    timers.add(this.timer);
    return this;
  }
  close() {
    timers.delete(this.timer);
    return this;
  }
}

const start =
  (isRepeated: boolean) =>
  (run: (...parts: unknown[]) => void, delay = 0, ...parts: unknown[]) => {
    const length = Math.max(1, Number(delay) || 0);
    const every = isRepeated ? length : undefined;
    return new Handle({ due: now() + length, every, ring: () => run(...parts) }, length);
  };
const stop = (handle?: unknown) => void (handle instanceof Handle && handle.close());

/** Each rings by itself, so that whatever waits for the first goes on before the second. */
function ring(until: number) {
  let next: Timer | undefined;
  for (const one of timers) if (one.due <= until && !(next && next.due <= one.due)) next = one;
  if (!next) {
    used = performance.eventLoopUtilization();
    wait(TICK_MS, undefined, { ref: false }).then(tick);
    return;
  }
  setImmediate(ring, until);
  if (next.every) next.due = Math.max(next.due + next.every, until + 1);
  else timers.delete(next);
  next.ring();
}

declare const __vitest_worker__: { resolvingModules: Set<string> };
/** Modules come from Vitest's process, and files from other threads: a process that waits for them doesn't rest. */
const isLoading = () =>
  __vitest_worker__.resolvingModules.size > 0 ||
  process.getActiveResourcesInfo().some((name) => name.startsWith('FSReq'));

let used = performance.eventLoopUtilization();
function tick() {
  const { utilization } = performance.eventLoopUtilization(used);
  for (const look of watches) look();
  // Whole ones, as clocks tell them.
  const gap = Math.ceil(Math.min(...[...timers].map(({ due }) => due)) - now());
  const isResting = utilization < RESTING && !isLoading();
  if (isResting && gap > 0 && gap < Number.POSITIVE_INFINITY) {
    leapt += gap;
    clock.ahead += gap;
  }
  ring(now());
}

Object.assign(globalThis, {
  setTimeout: start(false),
  setInterval: start(true),
  clearTimeout: stop,
  clearInterval: stop,
  Date: class extends ClockDate {
    constructor(...parts: [] | ConstructorParameters<typeof ClockDate>) {
      super(...((parts.length ? parts : [ClockDate.now() + clock.ahead]) as [number]));
    }
    static override now = () => ClockDate.now() + clock.ahead;
  },
});
// This clock would otherwise stand still while everybody else's minutes pass.
globalThis.performance.now = now;
tick();

/** Waits without a timer of its own, which would end every leap. */
export function until(
  isReached: () => unknown,
  what: string,
  tellMore = () => '',
  patience = 300_000,
): Promise<void> {
  const end = now() + patience;
  return new Promise((resolve, reject) => {
    const look = () => {
      if (!isReached() && now() < end) return;
      watches.delete(look);
      if (isReached()) resolve();
      else reject(new Error(`Waited in vain until ${what}${tellMore()}`));
    };
    watches.add(look);
  });
}

/** Whatever a life that is over still waited for. */
export const forgetTimers = () => timers.clear();
