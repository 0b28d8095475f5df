import { getNetworkType } from '@velto-common/wallet-config';
import type { FeeLevelLabel, PrecomposedLevels } from '@velto-common/wallet-types';
import { RowsCard } from '@velto-native/atoms';
import type { NetworkSymbol } from '@velto-networks/core';
import { FeeOption } from './FeeOption';
import { getReferenceFeeLevel } from './feeValues';

/** The levels that the network suggests, as composed or still to be composed. */
export const getStandardLevels = (
  feeLevels: Partial<Record<FeeLevelLabel, unknown>>,
  symbol: NetworkSymbol,
): FeeLevelLabel[] =>
  (Object.keys(feeLevels) as FeeLevelLabel[]).filter(
    (label) => label !== 'custom' && !(label === 'low' && getNetworkType(symbol) === 'bitcoin'),
  );

type FeeOptionsListProps = {
  feeLevels: PrecomposedLevels;
  symbol: NetworkSymbol;
  estimatedFeeLimit?: string;
  isLoading: boolean;
  onSelectedFeeLevel?: (feeKey: FeeLevelLabel) => void;
};

export function FeeOptionsList({ feeLevels, symbol, ...props }: FeeOptionsListProps) {
  const labels = getStandardLevels(feeLevels, symbol);
  const referenceFeeLevel = getReferenceFeeLevel(feeLevels);
  return (
    <RowsCard testID="@fees/options">
      {labels.map((label) => (
        <FeeOption
          {...props}
          key={label}
          feeKey={label}
          feeLevel={feeLevels[label]}
          referenceFeeLevel={referenceFeeLevel}
          symbol={symbol}
          isInteractive={labels.length > 1}
        />
      ))}
    </RowsCard>
  );
}
