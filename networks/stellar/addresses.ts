import { createPlainValidator } from '@velto-networks/core';
import { decodeStrkey, STRKEY_VERSION } from './strkeys';

/** Accounts alone: muxed accounts and contracts can't be paid by every kind of transaction. */
export const stellarValidator = createPlainValidator(
  (address) => decodeStrkey(STRKEY_VERSION.account, address) !== undefined,
);
