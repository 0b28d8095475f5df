import { type Static, type TSchema, Type, TypeRegistry } from '@sinclair/typebox';
import { Value } from '@sinclair/typebox/value';

export { type Static, type TSchema, Type };

TypeRegistry.Set('ArrayBuffer', (_, value) => value instanceof ArrayBuffer);

/** For files that a caller hands over whole. */
export const ArrayBufferSchema = Type.Unsafe<ArrayBuffer>({
  [Symbol.for('TypeBox.Kind')]: 'ArrayBuffer',
});

/** Names the field that is wrong, never its value: parameters hold secrets. */
export class InvalidParameterError extends Error {
  readonly code = 'Method_InvalidParameter';
  override readonly name = 'InvalidParameterError';

  constructor(
    message: string,
    readonly field = '',
  ) {
    super(message);
  }
}

/** Throws when the value does not fit. Interpreted: the phone's engine compiles nothing at run time. */
export function Assert<T extends TSchema>(schema: T, value: unknown): asserts value is Static<T> {
  if (Value.Check(schema, value)) return;
  const fault = Value.Errors(schema, value).First();
  const field = fault?.path.slice(1).replaceAll('/', '.') ?? '';
  const expected = fault?.message.replace(/^Expected/, 'expected') ?? 'does not fit';
  throw new InvalidParameterError(
    `Invalid parameter${field ? ` "${field}"` : ''}: ${expected}`,
    field,
  );
}

export const Check = <T extends TSchema>(schema: T, value: unknown): value is Static<T> =>
  Value.Check(schema, value);
