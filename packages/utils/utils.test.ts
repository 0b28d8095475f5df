import { afterEach, describe, expect, it, vi } from 'vitest';
import {
  BigNumber,
  cloneObject,
  createDeferredManager,
  createLazy,
  deepEqual,
  extractUrlsFromText,
  fetchAndReadInTime,
  getIntegerInRangeFromString,
  getSynchronize,
  hexToBytes,
  isHex,
  isNewer,
  isNewerOrEqual,
  isSafeObjectKey,
  localizeNumber,
  parseCSV,
  resolveAfter,
  sanitizeFilename,
  scheduleAction,
  spellUnseenSigns,
  urlToOnion,
} from '.';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('CSV', () => {
  it.each([
    [
      'most frequent delimiter',
      'a;b;c\n1,5;2;3',
      [],
      [
        { 0: 'a', 1: 'b', 2: 'c' },
        { 0: '1,5', 1: '2', 2: '3' },
      ],
    ],
    [
      'header names the columns',
      'Address,Amount\r\n"x","1"',
      ['address', 'amount'],
      [{ address: 'x', amount: '1' }],
    ],
    [
      'a data cell that reads like a column is lost',
      'address,2',
      ['address', 'amount'],
      [{ amount: '2' }],
    ],
    ['blanks outside the quotes keep them', ' "a" ,b', [], [{ 0: '"a"', 1: 'b' }]],
    ['blank line, empty line', '  \n\n', [], [{ 0: '' }]],
  ])('%s', (_, text, keys, rows) => {
    expect(parseCSV(text, keys)).toEqual(rows);
  });
});

it.each([
  ['2.4.1', '2.4.0', true, true],
  ['2.4.0', '2.4.0', false, true],
  ['2.10.0', '2.9.9', true, true],
  ['1.99.99', '2.0.0', false, false],
])('%s and %s', (a, b, newer, newerOrEqual) => {
  expect(isNewer(a, b)).toBe(newer);
  expect(isNewerOrEqual(a, b)).toBe(newerOrEqual);
});

describe('asynchronous steps', () => {
  it('queues tasks, also behind one that failed', async () => {
    const synchronize = getSynchronize();
    const order: number[] = [];
    const slow = synchronize(async () => {
      await resolveAfter(5);
      order.push(1);
      throw new Error('first');
    });
    const next = synchronize(() => order.push(2));
    await expect(slow).rejects.toThrow('first');
    await next;
    expect(order).toEqual([1, 2]);
  });

  it('ends an action at its time limit and tells it so', async () => {
    let inner: AbortSignal | undefined;
    const run = scheduleAction(
      (signal) => {
        inner = signal;
        return new Promise(() => {});
      },
      { timeout: 5 },
    );
    await expect(run).rejects.toThrow('timeout');
    expect(inner?.aborted).toBe(true);
  });

  it.each([
    ['a server that says nothing', () => new Promise<Response>(() => {}), 30_000],
    ['an answer that breaks off', async () => new Response(new ReadableStream()), 120_000],
  ])('doesn’t wait for ever for %s', async (_, answer, patience) => {
    vi.useFakeTimers();
    const request = vi.spyOn(globalThis, 'fetch').mockImplementation(answer);
    const onFailure = vi.fn();
    fetchAndReadInTime('https://lists.example', (response) => response.json()).catch(onFailure);
    await vi.advanceTimersByTimeAsync(patience - 1);
    expect(onFailure).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(onFailure).toHaveBeenCalledOnce();
    // Else the phone would keep the connection.
    expect(request.mock.calls[0]?.[1]?.signal?.aborted).toBe(true);
  });

  it('tries again, but not once the caller has left', async () => {
    const fails = vi.fn(async () => Promise.reject(new Error('no')));
    await expect(scheduleAction(fails, { attempts: 3 })).rejects.toThrow('no');
    expect(fails).toHaveBeenCalledTimes(3);
    const caller = new AbortController();
    const leaves = vi.fn(async () => {
      caller.abort(new Error('left'));
      throw new Error('no');
    });
    await expect(scheduleAction(leaves, { attempts: 3, signal: caller.signal })).rejects.toThrow();
    expect(leaves).toHaveBeenCalledTimes(1);
  });

  it('makes a lazy value once, and again after a failure', async () => {
    const make = vi.fn().mockRejectedValueOnce(new Error('no')).mockResolvedValue(7);
    const lazy = createLazy(make);
    await expect(lazy.getOrInit()).rejects.toThrow('no');
    expect(await Promise.all([lazy.getOrInit(), lazy.getOrInit()])).toEqual([7, 7]);
    expect(make).toHaveBeenCalledTimes(2);
  });

  it('settles deferred results by number or all at once', async () => {
    const manager = createDeferredManager<string>();
    const [a, b] = [manager.create(), manager.create()];
    manager.resolve(a.promiseId, 'a');
    manager.rejectAll(new Error('closed'));
    expect(await a.promise).toBe('a');
    await expect(b.promise).rejects.toThrow('closed');
    expect(manager.resolve(b.promiseId, 'late')).toBe(false);
  });
});

it('spreads texts evenly over a range', () => {
  const counts = Array(10).fill(0);
  for (let id = 0; id < 10_000; id++) counts[getIntegerInRangeFromString(`device-${id}`, 10)]++;
  for (const count of counts) expect(Math.abs(count - 1000)).toBeLessThan(150);
});

it('copies and compares records', () => {
  const source = { list: [{ amount: '1' }], bytes: Uint8Array.of(1) };
  const copy = cloneObject(source);
  expect(deepEqual(source, copy)).toBe(true);
  (copy.list[0] as { amount: string }).amount = '2';
  expect(source.list[0]?.amount).toBe('1');
  expect(deepEqual(source, copy)).toBe(false);
  expect(deepEqual({ a: undefined }, { b: undefined })).toBe(false);
  expect(['flow', '__proto__', 'constructor'].map(isSafeObjectKey)).toEqual([true, false, false]);
});

it('reads and cleans texts', () => {
  expect(isHex('0xAB')).toBe(true);
  expect(isHex('0xab', { prefix: 'prohibited' })).toBe(false);
  expect(isHex('')).toBe(false);
  expect(sanitizeFilename('../My savings: 2027?')).toBe('My_savings_2027');
  expect(sanitizeFilename('///')).toBeUndefined();
  expect(spellUnseenSigns('Pay\n10\u202e01 \ud83d\ude00\ud800')).toBe(
    'Pay\n10[U+202E]01 \ud83d\ude00[U+D800]',
  );
  expect(extractUrlsFromText('Claim at evil.example/x, now')).toEqual({
    textParts: ['Claim at ', ', now'],
    urls: ['evil.example/x'],
  });
  const onions = { 'korvel.example': 'abc.onion' };
  expect(urlToOnion('https://sync.korvel.example/a?b=1', onions)).toBe(
    'http://sync.abc.onion/a?b=1',
  );
  expect(urlToOnion('https://notkorvel.example', onions)).toBeUndefined();
  expect(localizeNumber('12345678901234567890.5', 'en', 2)).toBe('12,345,678,901,234,567,890.50');
  expect(new BigNumber('1e30').toString()).toBe(`1${'0'.repeat(30)}`);
});

it('reads hex in both cases, and nothing else', () => {
  const all = Uint8Array.from({ length: 256 }, (_, value) => value);
  const text = Buffer.from(all).toString('hex');
  expect([hexToBytes(text), hexToBytes(text.toUpperCase())]).toEqual([all, all]);
  for (const wrong of ['a', '0x00', 'gg', '\u0661\u0661', '0 '])
    expect(() => hexToBytes(wrong)).toThrow('hex string expected');
});
