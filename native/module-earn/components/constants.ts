export const EARN_MODULE_PREFIX = '@velto-native/module-earn';
/** The scan service learns by this name that a transaction belongs to a vault. */
export const STABLECOIN_YIELD_NATIVE_SOURCE_ORIGIN = 'korvel-velto-native://stablecoin-yield';

export const AMOUNT_INPUT_MAX_LENGTH = 30;
export const FIAT_INPUT_MAX_LENGTH = 18;

/** The sheet of the Solana form explains this error: a line below the amount would say it twice. */
export const SOLANA_UNSTAKE_AMOUNT_BOUNDS_ERROR = 'solana-unstake-amount-bounds';
