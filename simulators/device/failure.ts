import type { MessagesSchema } from '@korvel/messages';

/** A failure ends what the device is doing; the host gets it as the message `Failure`. */
export class Failure extends Error {
  override readonly name = 'Failure';

  constructor(
    readonly code: MessagesSchema.FailureType,
    message: string,
  ) {
    super(message);
  }
}

export const dataError = (message: string) => new Failure('Failure_DataError', message);
export function ensure(condition: unknown, message: string): asserts condition {
  if (!condition) throw dataError(message);
}

export const cancelled = () => new Failure('Failure_ActionCancelled', 'Cancelled');

/** The cable is out, and there is nobody left to answer. */
export class Unplugged extends Error {
  override readonly name = 'Unplugged';

  constructor() {
    super('the device is not plugged in');
  }
}
