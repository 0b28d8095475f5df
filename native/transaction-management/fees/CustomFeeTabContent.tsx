import type { AccountKey, FormState, PrecomposedLevels } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { useEffect } from 'react';
import { CustomFeeContent } from './CustomFeeContent';
import { type GetCustomFeeLevel, useCustomFee } from './useCustomFee';

type CustomFeeTabContentProps = {
  accountKey: AccountKey;
  symbol: NetworkSymbol;
  formDraft?: FormState;
  getCustomFeeLevel?: GetCustomFeeLevel;
  onSubmittableChange: (isSubmittable: boolean) => void;
  onFeeLevelsChange: (feeLevels: PrecomposedLevels | undefined) => void;
};

export function CustomFeeTabContent({
  accountKey,
  symbol,
  formDraft,
  getCustomFeeLevel,
  onSubmittableChange,
  onFeeLevelsChange,
}: CustomFeeTabContentProps) {
  const { isSubmittable, feeLevels, ...fee } = useCustomFee({
    accountKey,
    symbol,
    formState: formDraft,
    getCustomFeeLevel,
  });
  useEffect(() => onSubmittableChange(isSubmittable), [isSubmittable, onSubmittableChange]);
  useEffect(() => onFeeLevelsChange(feeLevels), [feeLevels, onFeeLevelsChange]);
  return <CustomFeeContent {...fee} symbol={symbol} />;
}
