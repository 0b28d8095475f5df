/** One TRX is a million sun. */
export const TRON_DECIMALS = 6;

/** Sun for one bandwidth point. */
export const TRON_BANDWIDTH_SUN_PRICE = 1000;
/** Signature, result and lengths: what a sent transaction has beyond its raw data, in bytes. */
export const TRON_BANDWIDTH_FORMULA_OVERHEAD = 134;

export const TRON_MEMO_FEE_SUN = 1_000_000;
export const TRON_CREATE_ACCOUNT_FEE_SUN = 100_000;
export const TRON_ACCOUNT_ACTIVATION_FEE_SUN = 1_000_000;

export const TRON_DATA_MAX_BYTES = 8192;
export const TRON_NOTE_MAX_BYTES = 512;
