import { base58 } from '@scure/base';
import { createPlainValidator } from '@velto-networks/core';

const KEY_BYTES = 32;

export const solanaValidator = createPlainValidator((address) => {
  try {
    return base58.decode(address).length === KEY_BYTES;
  } catch {
    return false;
  }
});
