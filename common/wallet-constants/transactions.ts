import { BigNumber } from '@korvel/utils';

export const U_INT_32 = 0xffffffff;

/** Input sequences: the first says that the transaction may be replaced. */
export const BTC_RBF_SEQUENCE = 0xfffffffd;
export const BTC_LOCKTIME_SEQUENCE = 0xfffffffe;
/** A locktime from here on is a time in Unix seconds, below it a block height. */
export const BTC_LOCKTIME_VALUE = 500_000_000;

export const ETH_SPEED_UP_TX_MULTIPLIER = '1.2';
export const ETH_TRANSFER_BACKUP_GAS_LIMIT = '50000';
export const ETH_CONTRACT_CALL_BACKUP_GAS_LIMIT = '250000';
export const ETH_ESTIMATED_GAS_LIMIT_MULTIPLIER = '1.2';
/** The selector of an ERC-20 transfer. */
export const ERC20_TRANSFER = 'a9059cbb';

/** From this firmware on a device shows what a deposit into a vault does, and the way back. */
export const YIELD_MIN_FIRMWARE = [2, 12, 0] as const;
/** The same for rewards of vaults. */
export const YIELD_CLAIM_MIN_FIRMWARE = [2, 12, 1] as const;
/** From this firmware on a device shows what wrapping and unwrapping the native coin does. */
export const WRAPPED_NATIVE_MIN_FIRMWARE = [2, 12, 1] as const;

/** Ether that staking leaves in the account for fees. */
export const MIN_ETH_BALANCE_FOR_FEE_BUFFER = new BigNumber('0.005');
/** Ether below which an account can hardly pay for another transaction. */
export const LOW_BALANCE_THRESHOLD = new BigNumber('0.005');

/** In lovelaces: the ledger refuses smaller outputs. */
export const MIN_CARDANO_AMOUNT_FOR_SEND = new BigNumber(1_000_000);
export const CARDANO_EPOCH_DAYS = 5;
export const CARDANO_ACTIVATION_PERIOD_MIN_DAYS = 5;
export const CARDANO_ACTIVATION_PERIOD_MAX_DAYS = 10;
/** In whole ADA. */
export const CARDANO_STAKING_REGISTRATION_DEPOSIT = '2';
export const CARDANO_EVERSTAKE_STAKING_POOL = {
  hex: '327f9bb05d6d5c3d0c6c4eb39eea9282e9d4bc75b3c77a999b9810cb',
  bech32: 'pool1xflehvzad4wr6rrvf6eea65jst5af0r4k0rh4xvmnqgvkzt3xjt',
} as const;
export const CARDANO_EVERSTAKE_DREP = {
  hex: 'ce179dfd95a1a136666945aee81a784b0d96541ffcbc6a3b4cfa71eb',
  bech32: 'drep1yt8p080ajks6zdnxd9z6a6q60p9sm9j5rl7tc63mfna8r6cnp4wr3',
} as const;
