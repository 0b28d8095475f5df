import { useSelector } from '@velto-common/redux-utils';
import { useFormDraft } from '@velto-common/send';
import {
  type ExchangeRequest,
  selectIsTradingSubdivisionMissing,
  selectSlippageLimit,
  selectTradingReceiveCoin,
} from '@velto-common/trading';
import { type FormHandle, useForm, useWatch, yup } from '@velto-native/forms';
import { useEffect } from 'react';
import type { SendSide } from '../sending';

type Option = { value?: string };

export type ExchangeFormValues = {
  /** In whole units, with a point. */
  sendStringAmount: string;
  country: Option;
  countrySubdivision: Option;
  focusedValue: string;
};

const option = yup.object({ value: yup.string().optional() });
const validation = yup.object({
  sendStringAmount: yup.string().defined(),
  country: option,
  countrySubdivision: option,
  focusedValue: yup.string().defined(),
});

type Draft = { sendStringAmount?: string };

/** What was typed outlives the form, beside the fee that was chosen for it. */
export function useExchangeForm(): FormHandle<ExchangeFormValues> {
  const { draft, saveDraft } = useFormDraft<Draft>('trading-exchange');
  const form = useForm<ExchangeFormValues>({
    defaultValues: {
      sendStringAmount: draft?.sendStringAmount ?? '',
      country: {},
      countrySubdivision: {},
      focusedValue: '',
    },
    validation: validation as never,
    mode: 'onChange',
  });
  const sendStringAmount = useWatch({ control: form.control, name: 'sendStringAmount' });
  useEffect(() => {
    if ((draft?.sendStringAmount ?? '') === sendStringAmount) return;
    saveDraft({ ...draft, sendStringAmount });
  }, [draft, saveDraft, sendStringAmount]);
  return form;
}

/** The question that the form puts to the providers; nothing while something is missing. */
export function useExchangeRequest(
  { control }: FormHandle<ExchangeFormValues>,
  side: SendSide | undefined,
): ExchangeRequest | undefined {
  const receive = useSelector((state) => selectTradingReceiveCoin(state, 'exchange'));
  const swapSlippage = useSelector(selectSlippageLimit);
  const { sendStringAmount, country, countrySubdivision } = useWatch({ control });
  const isSubdivisionMissing = useSelector((state) =>
    selectIsTradingSubdivisionMissing(state, country?.value, countrySubdivision?.value),
  );
  const send = side?.cryptoId;
  if (!send || !receive || send === receive || !(Number(sendStringAmount) > 0)) return undefined;
  if (isSubdivisionMissing) return undefined;
  return {
    send,
    receive,
    sendStringAmount: sendStringAmount ?? '',
    ...(side.network.networkType === 'ethereum' && { fromAddress: side.account.descriptor }),
    swapSlippage,
    ...(country?.value && { country: country.value }),
    ...(countrySubdivision?.value && { countrySubdivision: countrySubdivision.value }),
  };
}
