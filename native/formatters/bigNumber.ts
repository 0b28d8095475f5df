import { BigNumber as Shared } from '@korvel/utils';

/** What is no number stays "not a number" here, and is shown as nothing. */
export const BigNumber = Shared.clone({ ...Shared.config(), STRICT: false });
export type BigNumber = Shared;
