import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { useSelector } from '@velto-common/redux-utils';
import { getNetworkType } from '@velto-common/wallet-config';
import { useForm } from '@velto-native/forms';
import { useTranslate } from '@velto-native/intl';
import { useCallback, useEffect, useRef } from 'react';
import { useIsEip1559Fee } from './CustomFeeInputs';
import type { FeeSelectionSheetProps } from './FeeSelectionSheet';
import { feesFormValidationSchema } from './feesFormSchema';
import { type FeesFormValues, getFeeSelectorFormValues, getNeededFeeLimit } from './feeValues';

const EMPTY: FeesFormValues = {
  feeLevel: 'normal',
  customFeePerUnit: '',
  customFeeLimit: '',
  customMaxFeePerGas: '',
  customMaxPriorityFeePerGas: '',
};

const OWN_FEE = [
  'customFeePerUnit',
  'customFeeLimit',
  'customMaxFeePerGas',
  'customMaxPriorityFeePerGas',
] as const;

type Options = Pick<
  FeeSelectionSheetProps,
  'symbol' | 'feeLevels' | 'selectedFeeLevel' | 'formDraft' | 'supportsAdjustableFees'
>;

/** The form of the sheet in which a fee is chosen. */
export function useFeesForm({
  symbol,
  feeLevels,
  selectedFeeLevel,
  formDraft,
  supportsAdjustableFees = false,
}: Options) {
  const { translate } = useTranslate();
  const isEip1559Fee = useIsEip1559Fee(symbol);
  const networkFeeInfo = useSelector((state) => selectConvertedNetworkFeeInfo(state, symbol));
  const form = useForm<FeesFormValues>({
    defaultValues: EMPTY,
    mode: 'onChange',
    validation: feesFormValidationSchema,
    context: {
      translate,
      symbol,
      networkFeeInfo,
      isEip1559Fee,
      isTrc20: supportsAdjustableFees,
      minimalFeeLimit: getNeededFeeLimit(feeLevels),
    },
  });
  /** As it was confirmed last. */
  const getStart = useCallback(() => {
    const [offered] = (networkFeeInfo?.levels ?? []).filter(({ label }) => label === 'normal');
    const previousValues = {
      ...EMPTY,
      customFeePerUnit: offered?.maxFeePerGas ?? offered?.feePerUnit ?? '',
      customFeeLimit:
        formDraft?.ethereumFixedGasLimit ?? getNeededFeeLimit(feeLevels) ?? offered?.feeLimit ?? '',
      customMaxFeePerGas: offered?.maxFeePerGas ?? '',
      customMaxPriorityFeePerGas: offered?.maxPriorityFeePerGas ?? '',
    };
    return getFeeSelectorFormValues({
      networkType: getNetworkType(symbol),
      symbol,
      selectedFee: selectedFeeLevel,
      formDraft,
      feeLevels,
      previousValues,
    });
  }, [symbol, selectedFeeLevel, formDraft, feeLevels, networkFeeInfo]);
  const offered = useRef(EMPTY);
  /** What was typed and not confirmed is forgotten. */
  const restart = useCallback(() => {
    const start = getStart();
    offered.current = start;
    form.reset(start);
  }, [form, getStart]);
  // A quick user opens the sheet before it is known what the payment takes, or what the network asks for it.
  useEffect(() => {
    const start = getStart();
    for (const name of OWN_FEE) {
      const value = form.getValues(name);
      const isTyped = value !== offered.current[name];
      // A price that moves while it is being read could be confirmed as another one.
      const isRead = value !== '' && name !== 'customFeeLimit';
      if (isTyped || isRead || start[name] === value) continue;
      offered.current = { ...offered.current, [name]: start[name] };
      // The field may not be there yet, and only this works without it.
      form.setValue(name, start[name]);
    }
  }, [form, getStart]);
  return { form, restart };
}
