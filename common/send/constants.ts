/** Before the name of every action and command of this room. */
export const SEND_MODULE_PREFIX = '@common/wallet-core/send';

/** What the device calls its requests to confirm a payment request or a trade. */
export const PAYMENT_REQUEST_BUTTON_NAMES = ['confirm_payment_request', 'confirm_trade'] as const;

export const ADDRESS_MAX_LENGTH = 150;
export const AMOUNT_MAX_LENGTH = 255;
export const OP_RETURN_MAX_LENGTH = 255;

/**
 * Ledgers, of about four seconds each: time enough to read and confirm. A payment whose fate is unknown
 * can't come true later than that.
 */
export const RIPPLE_VALID_FOR = 300;
/** Milliseconds, more or less. */
export const RIPPLE_LEDGER_TIME = 4000;
