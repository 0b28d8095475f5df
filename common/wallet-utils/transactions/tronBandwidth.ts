import { TRON_BANDWIDTH_SUN_PRICE } from '@korvel/tron';
import type { FeeLevel } from '@velto-common/wallet-types';

/**
 * A transaction is free when either kind of bandwidth covers all of it. They don't add up: otherwise
 * every byte is paid for.
 */
export function computeBandwidthFeeLevel({
  availableStakedBandwidth,
  availableFreeBandwidth,
  bytes,
}: {
  availableStakedBandwidth: number;
  availableFreeBandwidth: number;
  bytes: number;
}): FeeLevel {
  const isCovered = bytes <= availableStakedBandwidth || bytes <= availableFreeBandwidth;
  return {
    label: 'normal',
    blocks: 1,
    feePerUnit: String(TRON_BANDWIDTH_SUN_PRICE),
    feePerTx: isCovered ? '0' : String(bytes * TRON_BANDWIDTH_SUN_PRICE),
  };
}
