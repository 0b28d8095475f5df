import { useCallback, useEffect, useRef, useState } from 'react';

const QUIET_MS = 300;

/** Runs the last callback once calls have paused. */
export function useDebounce() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback((callback: () => void) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(callback, QUIET_MS);
  }, []);
}

/** The value as it was when it last stood still. */
export function useDebouncedValue<T>(value: T): T {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), QUIET_MS);
    return () => clearTimeout(timer);
  }, [value]);
  return settled;
}

/** Keeps the last value that was there, for a sheet that closes after its subject is gone. */
export function usePreviousDefined<T>(value: T | null | undefined): T | undefined {
  const [last, setLast] = useState(value ?? undefined);
  if (value !== null && value !== undefined && value !== last) setLast(value);
  return value ?? last;
}
