import { TypedError } from '../../errors';

/** Whoever tampered with the device gets nothing that could be broadcast. */
export const signedOther = (what: string) =>
  TypedError('Runtime', `The device signed another transaction than it was given: ${what}`);
