import { createAction, type Reducer, type UnknownAction } from '@reduxjs/toolkit';

type Path = readonly string[];
type AnyRecord = Record<string, unknown>;

export type RestoredPart = { path: Path; value: unknown };

/** Puts stored values into the state: the only way they get there. */
export const stateRestored = createAction<RestoredPart[]>('@persist/stateRestored');

const isRecord = (value: unknown): value is AnyRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const getIn = (state: unknown, path: Path): unknown =>
  path.reduce<unknown>((value, key) => (isRecord(value) ? value[key] : undefined), state);

export function setIn(state: unknown, [key, ...rest]: Path, value: unknown): unknown {
  if (key === undefined) return value;
  const record = isRecord(state) ? state : {};
  return { ...record, [key]: setIn(record[key], rest, value) };
}

/**
 * Stored values win; what the initial state has beside them stays. A value of another kind than the
 * initial one comes from a broken record, and would break the screens that read it.
 */
export function mergeRestored(initial: unknown, stored: unknown): unknown {
  if (Array.isArray(initial))
    return Array.isArray(stored) ? stored.filter((member) => member != null) : initial;
  if (!isRecord(initial)) return stored;
  if (!isRecord(stored)) return initial;
  const merged = Object.entries(stored).map(([key, value]) => [
    key,
    mergeRestored(initial[key], value),
  ]);
  return { ...initial, ...Object.fromEntries(merged) };
}

const keepKnown = (state: unknown, value: unknown) =>
  Object.fromEntries(
    Object.entries(value as AnyRecord).filter(([key]) => key in (state as object)),
  );

/** Wraps the root reducer. */
export const withRestoredState =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action: UnknownAction) => {
    if (!stateRestored.match(action)) return reducer(state, action);
    return action.payload.reduce<unknown>((whole, { path, value }) => {
      // A slice that this build does not have gets nothing.
      const current = getIn(whole, path);
      if (current === undefined) return whole;
      return setIn(
        whole,
        path,
        mergeRestored(current, path.length ? value : keepKnown(whole, value)),
      );
    }, state) as State;
  };
