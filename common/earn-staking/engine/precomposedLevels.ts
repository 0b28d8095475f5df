import type {
  FeeLevelLabel,
  PrecomposedLevels,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import type { ComposedStakingStep } from '../schemas';

/** A composed step, as the shared screens for fees and reviews take it. */
export function toPrecomposedLevels({
  feeLevels,
  outputs,
}: ComposedStakingStep): PrecomposedLevels {
  const levels = Object.entries(feeLevels).flatMap(
    ([label, level]): [FeeLevelLabel, PrecomposedTransaction][] => {
      if (!level) return [];
      if (level.type === 'error') {
        const { error, errorMessage } = level;
        const transaction = {
          type: 'error' as const,
          error,
          ...(errorMessage && { errorMessage }),
        };
        return [[label as FeeLevelLabel, transaction]];
      }
      const { fee, totalSpent, feePerUnit, feeLimit, max, extras } = level;
      const { bytes, ...more } = extras;
      const transaction: PrecomposedTransaction = {
        type: 'final',
        fee,
        totalSpent,
        feePerByte: feePerUnit ?? '',
        ...(feeLimit !== null && { feeLimit }),
        ...(max !== null && { max }),
        bytes: bytes ?? 0,
        inputs: [],
        outputs: outputs.map((output) => ({ ...output, script_type: 'PAYTOADDRESS' })),
        outputsPermutation: outputs.map((_, place) => place),
        ...more,
      };
      return [[label as FeeLevelLabel, transaction]];
    },
  );
  return Object.fromEntries(levels);
}
