import { useFormDraft } from '@velto-common/send';
import { type FormHandle, useForm } from '@velto-native/forms';
import { useEffect } from 'react';
import { emptyFields } from '../forms';

export type ExchangeFormValues = typeof emptyFields & {
  /** The amount is in whole units, with a point. */
  sendStringAmount: string;
};

type Draft = { sendStringAmount?: string };

/** The form begins with what was typed last, until that is swapped. */
export function useExchangeForm(): FormHandle<ExchangeFormValues> {
  const { draft } = useFormDraft<Draft>('trading-exchange');
  const sendStringAmount = draft?.sendStringAmount ?? '';
  const form = useForm<ExchangeFormValues>({
    defaultValues: { ...emptyFields, sendStringAmount },
  });
  const { setValue } = form;
  useEffect(() => {
    if (!sendStringAmount) setValue('sendStringAmount', '');
  }, [sendStringAmount, setValue]);
  return form;
}
