/** Before the name of every command of this room. */
export const ALLOWANCE_MODULE_PREFIX = '@common/wallet-core/approval';

/** The allowance that a revoke leaves. */
export const REVOKE_ALLOWANCE_AMOUNT = '0';
