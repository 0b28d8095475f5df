import { intervalToDuration } from 'date-fns/intervalToDuration';
import { useCallback, useEffect, useMemo, useState } from 'react';

const COUNTDOWN_REFRESH_MS = 300;
const DEADLINE_LEAD_MS = 1000;
/** A longer wait would fire at once. */
const LONGEST_TIMEOUT_MS = 2 ** 31 - 1;

/** Counts seconds, in steps; a caller may stop it, start it anew, or hold it while something loads. */
export function useTimer(step = 1) {
  const [timeSpent, setTimeSpent] = useState({ seconds: 0 });
  const [isLoading, setIsLoading] = useState(false);
  const [isStopped, setIsStopped] = useState(false);
  const [resetCount, setResetCount] = useState(0);

  useEffect(() => {
    if (isLoading || isStopped) return;
    const timer = setInterval(
      () => setTimeSpent(({ seconds }) => ({ seconds: seconds + step })),
      step * 1000,
    );
    return () => clearInterval(timer);
  }, [isLoading, isStopped, step]);

  const stop = useCallback(() => setIsStopped(true), []);
  const reset = useCallback(() => {
    setIsLoading(false);
    setResetCount((count) => count + 1);
    setTimeSpent({ seconds: 0 });
    setIsStopped(false);
  }, []);
  const loading = useCallback(() => {
    setTimeSpent({ seconds: 0 });
    setIsLoading(true);
    setIsStopped(false);
  }, []);

  return { timeSpent, resetCount, isStopped, isLoading, stop, reset, loading };
}

/** The time, read anew at once and then once an interval; without one it stands still. */
function useClock(interval: number | undefined, restart?: unknown): number {
  const [now, setNow] = useState(() => Date.now());
  // biome-ignore lint/correctness/useExhaustiveDependencies: `restart` says when to begin again
  useEffect(() => {
    if (interval === undefined) return;
    const read = () => setNow(Date.now());
    read();
    const timer = setInterval(read, interval);
    return () => clearInterval(timer);
  }, [interval, restart]);
  return now;
}

export const useNow = (interval: number): number => useClock(interval);

type CountdownOptions = { pastDeadlineLeadMs?: number; isEnabled?: boolean };

export function useCountdownTimer(
  end: number,
  { pastDeadlineLeadMs = DEADLINE_LEAD_MS, isEnabled = true }: CountdownOptions = {},
): { duration: ReturnType<typeof intervalToDuration>; isPastDeadline: boolean } {
  const now = useClock(isEnabled ? COUNTDOWN_REFRESH_MS : undefined, end);
  const duration = useMemo(() => intervalToDuration({ start: now, end }), [now, end]);
  return { duration, isPastDeadline: end <= now + pastDeadlineLeadMs };
}

/** Turns true once, without a timer that repeats. */
export function useIsPastDeadline(
  deadline: number | null | undefined,
  { pastDeadlineLeadMs = DEADLINE_LEAD_MS }: { pastDeadlineLeadMs?: number } = {},
): boolean {
  const judge = () => typeof deadline === 'number' && deadline <= Date.now() + pastDeadlineLeadMs;
  const [isPast, setIsPast] = useState(judge);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `judge` reads nothing but these two
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const wait = () => {
      const isReached = judge();
      setIsPast(isReached);
      if (isReached || typeof deadline !== 'number') return;
      const left = Math.max(0, deadline - pastDeadlineLeadMs - Date.now());
      timer = setTimeout(wait, Math.min(left, LONGEST_TIMEOUT_MS));
    };
    wait();
    return () => clearTimeout(timer);
  }, [deadline, pastDeadlineLeadMs]);

  return isPast;
}
