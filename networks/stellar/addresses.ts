import { isValidAddress } from '@korvel/network-stellar/constants';
import { createPlainValidator } from '@velto-networks/core';

/** Accounts alone: muxed accounts and contracts can't be paid by every kind of transaction. */
export const stellarValidator = createPlainValidator(isValidAddress);
