import { useFormDraft } from '@velto-common/send';
import { type FormHandle, useForm } from '@velto-native/forms';
import { emptyFields } from '../forms';

export type ExchangeFormValues = typeof emptyFields & {
  /** The amount is in whole units, with a point. */
  sendStringAmount: string;
};

type Draft = { sendStringAmount?: string };

/** The form begins with what was typed last. */
export function useExchangeForm(): FormHandle<ExchangeFormValues> {
  const { draft } = useFormDraft<Draft>('trading-exchange');
  return useForm<ExchangeFormValues>({
    defaultValues: { ...emptyFields, sendStringAmount: draft?.sendStringAmount ?? '' },
  });
}
