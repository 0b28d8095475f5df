import { error, TRANSPORT_ERROR } from './results';

/** Stand in for operations of a link that this platform doesn't have. */
export const emptySync = () => error({ code: TRANSPORT_ERROR.WRONG_ENVIRONMENT });
export const empty = async () => emptySync();
