import { BigNumber as Shared } from '@korvel/utils';

/**
 * Amounts come from fields, files and backends. What is no number stays "not a number" through every
 * calculation and fails every comparison; the shared type throws instead.
 */
export const BigNumber = Shared.clone({ ...Shared.config(), STRICT: false });
export type BigNumber = Shared;
