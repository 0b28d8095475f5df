export const isNotNull = <T>(value: T | null): value is T => value !== null;
export const isNotUndefined = <T>(value: T | undefined): value is T => value !== undefined;
export const isNotNullOrUndefined = <T>(value: T | null | undefined): value is T =>
  value !== null && value !== undefined;

/** For the default branch of a switch: a new member of the union no longer compiles there. */
export function exhaustive(value: never): never {
  throw new Error(`Unexpected value: ${String(value)}`);
}

export function invariant(condition: unknown, message = 'Invariant failed'): asserts condition {
  if (!condition) throw new Error(message);
}

export function throwError(message: string): never {
  throw new Error(message);
}

export const clamp = (value: number, minimum: number, maximum: number): number =>
  Math.min(Math.max(value, minimum), maximum);

/** A text or number with a type of its own, so that a key is never taken for an address. */
export type Brand<T, Name extends string> = T & { readonly __brand: Name };

export type Timestamp = Brand<number, 'Timestamp'>;
export const asTimestamp = (milliseconds: number): Timestamp => milliseconds as Timestamp;

/** The door at which a failure becomes a value. */
export type Result<T, E> = { success: true; payload: T } | { success: false; error: E };
export const ok = <T>(payload: T) => ({ success: true as const, payload });
export const err = <E>(error: E) => ({ success: false as const, error });
