import type { FeeLevelLabel, PrecomposedLevels } from '@velto-common/wallet-types';

/** Whether the chosen fee can be paid, or else why not. Nothing is said while fees are loading. */
export function getFeeAvailability({
  feeLevels,
  selectedFee,
  isLoading,
}: {
  feeLevels: PrecomposedLevels;
  selectedFee?: FeeLevelLabel;
  isLoading: boolean;
}): { isFeeUnavailable: boolean; feeError: string | null } {
  const level = (selectedFee && feeLevels[selectedFee]) ?? feeLevels.normal;
  const feeError = !isLoading && level?.type === 'error' ? level.error : null;
  return { isFeeUnavailable: feeError !== null, feeError };
}
