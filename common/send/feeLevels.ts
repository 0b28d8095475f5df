import type { FeeLevel, FormState, PrecomposedLevels } from '@velto-common/wallet-types';

const isPriced = ({ feePerUnit, maxFeePerGas }: Pick<FeeLevel, 'feePerUnit' | 'maxFeePerGas'>) =>
  Number(maxFeePerGas || feePerUnit) > 0;

/**
 * The levels to compose a form at. The user's own is there once it has a price: one from the form
 * when that level is chosen, else the one that came with the level.
 */
export const getLevelsToCompose = (
  levels: readonly FeeLevel[],
  { selectedFee, feePerUnit, feeLimit, maxFeePerGas, maxPriorityFeePerGas }: FormState,
): FeeLevel[] =>
  levels.flatMap((level) => {
    if (level.label !== 'custom') return [level];
    const typed = { feePerUnit, maxFeePerGas, maxPriorityFeePerGas };
    if (selectedFee !== 'custom' || !isPriced(typed)) return isPriced(level) ? [level] : [];
    return [{ ...level, ...typed, ...(feeLimit && { feeLimit }) }];
  });

export const labelLevels = <Level extends PrecomposedLevels[keyof PrecomposedLevels]>(
  levels: readonly FeeLevel[],
  composed: readonly Level[],
): PrecomposedLevels =>
  Object.fromEntries(levels.map(({ label }, index) => [label, composed[index]]));
