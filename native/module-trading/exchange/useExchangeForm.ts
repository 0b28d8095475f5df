import { useFormDraft } from '@velto-common/send';
import { type FormHandle, useForm, useWatch } from '@velto-native/forms';
import { useEffect } from 'react';
import { emptyFields, noRules } from '../forms';

export type ExchangeFormValues = typeof emptyFields & {
  /** In whole units, with a point. */
  sendStringAmount: string;
};

type Draft = { sendStringAmount?: string };

/** What was typed outlives the form, beside the fee that was chosen for it. */
export function useExchangeForm(): FormHandle<ExchangeFormValues> {
  const { draft, saveDraft } = useFormDraft<Draft>('trading-exchange');
  const form = useForm<ExchangeFormValues>({
    defaultValues: { ...emptyFields, sendStringAmount: draft?.sendStringAmount ?? '' },
    validation: noRules,
  });
  const sendStringAmount = useWatch({ control: form.control, name: 'sendStringAmount' });
  useEffect(() => {
    if ((draft?.sendStringAmount ?? '') === sendStringAmount) return;
    saveDraft({ ...draft, sendStringAmount });
  }, [draft, saveDraft, sendStringAmount]);
  return form;
}
