import { isTronAddress } from '@korvel/tron';
import { createPlainValidator } from '@velto-networks/core';

export const tronValidator = createPlainValidator(isTronAddress);
