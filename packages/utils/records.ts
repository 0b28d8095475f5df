export const typedObjectKeys = <T extends object>(record: T): (keyof T)[] =>
  Object.keys(record) as (keyof T)[];
export const typedObjectValues = <T extends object>(record: T): T[keyof T][] =>
  Object.values(record) as T[keyof T][];

/** Keys that reach a record's built-in members would change more than the record. */
export const isSafeObjectKey = (key: string): boolean => !(key in Object.prototype);

export function cloneObject<T>(value: T): T {
  if (Array.isArray(value)) return value.map(cloneObject) as T;
  if (value === null || typeof value !== 'object') return value;
  if (ArrayBuffer.isView(value) && 'slice' in value && typeof value.slice === 'function')
    return value.slice();
  const prototype = Object.getPrototypeOf(value);
  if (prototype !== Object.prototype && prototype !== null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [key, cloneObject(member)]),
  ) as T;
}

export function deepEqual(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false;
  if (Object.getPrototypeOf(a) !== Object.getPrototypeOf(b)) return false;
  if (a instanceof Date) return a.getTime() === (b as Date).getTime();
  if (a instanceof Map || a instanceof Set)
    return deepEqual(
      [...a.values(), ...a.keys()],
      [...(b as Map<unknown, unknown>).values(), ...(b as Map<unknown, unknown>).keys()],
    );
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every(
      (key) =>
        Object.hasOwn(b, key) && deepEqual(a[key as keyof typeof a], b[key as keyof typeof b]),
    )
  );
}
