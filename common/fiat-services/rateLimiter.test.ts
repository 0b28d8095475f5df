import { resolveAfter } from '@korvel/utils';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { RateLimiter } from './rateLimiter';

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Jobs of 100 ms, which note when they start. */
function start() {
  const limiter = new RateLimiter(500, 15_000);
  const started: string[] = [];
  const job = (name: string, work: () => Promise<unknown> = () => resolveAfter(100, name)) => {
    return () => {
      started.push(`${name} ${Date.now()}`);
      return work();
    };
  };
  const ignore = () => undefined;
  return { limiter, started, job, ignore };
}

it('runs one job at a time, urgent ones first, with a pause after each', async () => {
  const { limiter, started, job } = start();
  const high = { priority: 'high' } as const;
  const results = [
    limiter.limit(job('A')),
    limiter.limit(job('B')),
    limiter.limit(job('H1'), undefined, high),
    limiter.limit(job('C')),
    limiter.limit(job('H2'), undefined, high),
  ];
  await vi.runAllTimersAsync();
  expect(started).toEqual(['A 0', 'H1 600', 'H2 1200', 'B 1800', 'C 2400']);
  expect(await Promise.all(results)).toEqual(['A', 'B', 'H1', 'C', 'H2']);
});

it('pauses after a failure as well, and never for a job that was given up while it waited', async () => {
  const { limiter, started, job, ignore } = start();
  const givenUp = new AbortController();
  const failed = limiter.limit(job('A', () => Promise.reject(new Error('no'))));
  failed.catch(ignore);
  const waiting = limiter.limit(job('B'), givenUp.signal);
  waiting.catch(ignore);
  limiter.limit(job('C'));
  givenUp.abort(new Error('left the screen'));
  await vi.runAllTimersAsync();
  expect(started).toEqual(['A 0', 'C 500']);
  await expect(failed).rejects.toThrow('no');
  await expect(waiting).rejects.toThrow('left the screen');
  expect(console.error).toHaveBeenCalledTimes(1);
});

it('cuts a job off when its time is over or its caller leaves', async () => {
  const { limiter, started, job, ignore } = start();
  const signals: AbortSignal[] = [];
  const hang = (signal: AbortSignal) => {
    signals.push(signal);
    return new Promise<never>(() => undefined);
  };
  const tooLong = limiter.limit(hang);
  tooLong.catch(ignore);
  const left = new AbortController();
  const stopped = limiter.limit(hang, left.signal);
  stopped.catch(ignore);
  limiter.limit(job('next'));
  await vi.advanceTimersByTimeAsync(16_000);
  left.abort(new Error('left'));
  await vi.runAllTimersAsync();
  await expect(tooLong).rejects.toThrow('Aborted by timeout');
  await expect(stopped).rejects.toThrow('left');
  expect(signals.map(({ aborted }) => aborted)).toEqual([true, true]);
  expect(started).toEqual(['next 16500']);
});
