/** An XRP is a million drops. */
export const RIPPLE_DECIMALS = 6;
/** Drops that an account has to keep, and as much again for each thing that it owns, until a server says else. */
export const RIPPLE_BASE_RESERVE_DEFAULT = '1000000';
export const RIPPLE_OWNER_RESERVE_DEFAULT = '200000';
/** Unix time of the ledger's first second. */
export const RIPPLE_EPOCH = 946_684_800;
