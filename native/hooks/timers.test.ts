// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { useCountdownTimer, useDebounce, useIsPastDeadline, useTimer } from '.';
import { usePreviousDefined } from './values';

const DAY = 24 * 60 * 60 * 1000;

beforeEach(() => void vi.useFakeTimers({ now: 0 }));
afterEach(() => void vi.useRealTimers());

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

it('counts, stops, starts anew and waits while something loads', () => {
  const { result } = renderHook(() => useTimer());
  const seconds = () => result.current.timeSpent.seconds;
  pass(3000);
  expect(seconds()).toBe(3);
  act(() => result.current.stop());
  pass(3000);
  expect(seconds()).toBe(3);
  act(() => result.current.reset());
  pass(900);
  expect([seconds(), result.current.resetCount]).toEqual([0, 1]);
  pass(100);
  expect(seconds()).toBe(1);
  act(() => result.current.loading());
  pass(5000);
  expect(seconds()).toBe(0);
});

it('counts down to a second before the end, and stands still when switched off', () => {
  const { result, rerender } = renderHook(
    ({ isEnabled }) => useCountdownTimer(65_000, { isEnabled }),
    { initialProps: { isEnabled: true } },
  );
  expect(result.current.duration).toMatchObject({ minutes: 1, seconds: 5 });
  pass(63_000);
  expect(result.current.isPastDeadline).toBe(false);
  rerender({ isEnabled: false });
  pass(3000);
  expect(result.current.isPastDeadline).toBe(false);
  rerender({ isEnabled: true });
  expect(result.current.isPastDeadline).toBe(true);
});

describe('deadline', () => {
  const render = (deadline?: number, lead?: number) =>
    renderHook(() => useIsPastDeadline(deadline, { pastDeadlineLeadMs: lead })).result;

  it('needs no timer without a deadline or after it', () => {
    expect([render().current, render(500).current]).toEqual([false, true]);
    expect(vi.getTimerCount()).toBe(0);
  });

  it('reaches one that is further away than the longest timer', () => {
    const result = render(30 * DAY, 0);
    pass(30 * DAY - 1);
    expect(result.current).toBe(false);
    pass(1);
    expect(result.current).toBe(true);
  });
});

it('runs only the last of several quick calls', () => {
  const { result, unmount } = renderHook(() => useDebounce());
  const ran: string[] = [];
  result.current(() => ran.push('first'));
  pass(100);
  result.current(() => ran.push('last'));
  pass(1000);
  result.current(() => ran.push('never'));
  unmount();
  pass(1000);
  expect(ran).toEqual(['last']);
});

it('keeps what was there', () => {
  const { result, rerender } = renderHook(({ value }) => usePreviousDefined(value), {
    initialProps: { value: 'a' as string | undefined },
  });
  rerender({ value: undefined });
  expect(result.current).toBe('a');
});
