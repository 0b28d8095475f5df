import type { NetworkFeeInfo } from '@velto-common/wallet-types';

export const FEES_MODULE_PREFIX = '@common/wallet-core/fees';

/** How often a screen that shows fees asks for new ones. */
export const FEES_UPDATE_INTERVAL_MILLISECONDS = 60_000;
/** Each repeated update takes at least this long, so that the user sees that there was one. */
export const FEE_UPDATE_DELAY_MILLISECONDS = 1000;

export const EVM_FEE_RATE_DECIMALS = 4;
/** An estimate of gas is exact, and what a contract needs may change until the block. */
export const ETHEREUM_ADJUST_GAS_LIMIT = '1.25';

export const DEFAULT_FEE_INFO: NetworkFeeInfo = {
  blockHeight: 0,
  blockTime: 10,
  minFee: 1,
  maxFee: 100,
  minPriorityFee: 0,
  levels: [{ label: 'normal', feePerUnit: '1', blocks: 0 }],
};
