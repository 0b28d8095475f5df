import type {
  AccountKey,
  FeeLevelLabel,
  FormState,
  PrecomposedLevels,
} from '@velto-common/wallet-types';
import { useBottomSheetModal } from '@velto-native/atoms';
import { useFormattersConfig } from '@velto-native/formatters';
import type { NetworkSymbol, NetworkType } from '@velto-networks/core';
import { getStandardLevels } from './FeeOptionsList';
import {
  type ChosenFee,
  FeeSelectionSheet,
  type FeeSelectionSheetProps,
  hasCustomFee,
  useOfferedLevels,
} from './FeeSelectionSheet';
import { FeeSummaryCard } from './FeeSummaryCard';
import { formatFeeRate } from './feeTexts';
import type { CustomFeeValues } from './feeValues';

type FeesContentProps = {
  accountKey: AccountKey;
  /** As composed last; empty before anything could be composed. */
  feeLevels: PrecomposedLevels;
  symbol: NetworkSymbol;
  areFeesLoading: boolean;
  selectedFeeLevel?: FeeLevelLabel;
  onSelectedFeeLevel: (feeLevel: FeeLevelLabel) => void;
  /** Without it only the network's own levels are offered. */
  onCustomFeeSet?: (values: CustomFeeValues, feeLevels?: PrecomposedLevels) => void;
  formDraft?: FormState;
  networkType?: NetworkType;
} & Pick<FeeSelectionSheetProps, 'getCustomFeeLevel' | 'supportsAdjustableFees'>;

/** The fee of a payment, and the way to another one. It works beside any form. */
export function FeesContent({
  onSelectedFeeLevel,
  onCustomFeeSet,
  networkType: _,
  ...props
}: FeesContentProps) {
  const { symbol, feeLevels, areFeesLoading, selectedFeeLevel, formDraft } = props;
  const { locale } = useFormattersConfig();
  const { bottomSheetRef, openModal } = useBottomSheetModal();
  const offered = useOfferedLevels(symbol, feeLevels);
  const canChoose =
    getStandardLevels(offered, symbol).length > 1 ||
    (hasCustomFee(symbol) && !!onCustomFeeSet) ||
    !!props.supportsAdjustableFees;
  const customRate = formDraft?.maxFeePerGas || formDraft?.feePerUnit;

  const confirm = (chosen: ChosenFee) => {
    if (chosen.feeLevel !== 'custom') return onSelectedFeeLevel(chosen.feeLevel);
    const { feeLevel: __, feeLevels: levels, ...values } = chosen;
    onCustomFeeSet?.(
      {
        customFeePerUnit: '',
        customFeeLimit: '',
        customMaxFeePerGas: '',
        customMaxPriorityFeePerGas: '',
        ...values,
      },
      levels,
    );
  };
  return (
    <>
      <FeeSummaryCard
        symbol={symbol}
        feeLevels={feeLevels}
        selectedFeeLevel={selectedFeeLevel}
        isLoading={areFeesLoading && !feeLevels[selectedFeeLevel ?? 'normal']}
        customRate={customRate && formatFeeRate(customRate, symbol, locale)}
        onPress={canChoose ? openModal : undefined}
      />
      {canChoose && <FeeSelectionSheet {...props} ref={bottomSheetRef} onConfirm={confirm} />}
    </>
  );
}
