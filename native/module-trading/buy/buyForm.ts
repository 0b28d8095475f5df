import { useSelector } from '@velto-common/redux-utils';
import { useFormDraft } from '@velto-common/send';
import {
  type BuyRequest,
  selectIsTradingSubdivisionMissing,
  selectTradingFiatCurrencies,
  selectTradingReceiveCoin,
} from '@velto-common/trading';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { type FormHandle, useForm, useWatch, yup } from '@velto-native/forms';
import { useEffect } from 'react';

/** A choice with its code, as the parts of the form read it. */
type Option = { value?: string };

export type BuyFormValues = {
  /** In whole units, with a point. One is typed, the other follows the offer. */
  fiatValue: string;
  cryptoValue: string;
  typed: 'fiat' | 'crypto';
  fiatCurrency: string;
  country: Option;
  countrySubdivision: Option;
  focusedValue: string;
};

const option = yup.object({ value: yup.string().optional() });
const validation = yup.object({
  fiatValue: yup.string().defined(),
  cryptoValue: yup.string().defined(),
  typed: yup
    .string()
    .oneOf(['fiat', 'crypto'] as const)
    .required(),
  fiatCurrency: yup.string().required(),
  country: option,
  countrySubdivision: option,
  focusedValue: yup.string().defined(),
});

const FALLBACK_CURRENCY = 'usd';

/** The user's own currency, if somebody takes it. */
function useUsualCurrency(): string {
  const own = useSelector(selectBaseCurrency);
  const taken = useSelector((state) => selectTradingFiatCurrencies(state, 'buy'));
  return !taken.length || taken.includes(own) ? own : FALLBACK_CURRENCY;
}

type Draft = Pick<BuyFormValues, 'fiatValue' | 'cryptoValue' | 'typed' | 'fiatCurrency'>;

/** What was typed outlives the form: adding an account can take all screens along. */
export function useBuyForm(): FormHandle<BuyFormValues> {
  const { draft, saveDraft } = useFormDraft<Draft>('trading-buy');
  const usualCurrency = useUsualCurrency();
  const form = useForm<BuyFormValues>({
    defaultValues: {
      fiatValue: '',
      cryptoValue: '',
      typed: 'fiat',
      fiatCurrency: '',
      country: {},
      countrySubdivision: {},
      focusedValue: '',
      ...draft,
    },
    validation: validation as never,
    mode: 'onChange',
  });
  const { control, setValue } = form;
  const [fiatValue, cryptoValue, typed, fiatCurrency] = useWatch({
    control,
    name: ['fiatValue', 'cryptoValue', 'typed', 'fiatCurrency'],
  });
  useEffect(() => {
    if (!draft?.fiatCurrency) setValue('fiatCurrency', usualCurrency);
  }, [draft?.fiatCurrency, usualCurrency, setValue]);
  useEffect(() => {
    const isCurrencyChosen = fiatCurrency !== '' && fiatCurrency !== usualCurrency;
    if (!fiatValue && !cryptoValue && !isCurrencyChosen && !draft) return;
    if (
      draft?.fiatValue === fiatValue &&
      draft.cryptoValue === cryptoValue &&
      draft.typed === typed &&
      draft.fiatCurrency === fiatCurrency
    )
      return;
    saveDraft({ fiatValue, cryptoValue, typed, fiatCurrency });
  }, [draft, saveDraft, fiatValue, cryptoValue, typed, fiatCurrency, usualCurrency]);
  return form;
}

/** The question that the form puts to the providers; nothing while something is missing. */
export function useBuyRequest({ control }: FormHandle<BuyFormValues>): BuyRequest | undefined {
  const receiveCurrency = useSelector((state) => selectTradingReceiveCoin(state, 'buy'));
  const values = useWatch({ control });
  const { typed, fiatCurrency, country, countrySubdivision } = values;
  const wantCrypto = typed === 'crypto';
  const amount = wantCrypto ? values.cryptoValue : values.fiatValue;
  const isSubdivisionMissing = useSelector((state) =>
    selectIsTradingSubdivisionMissing(state, country?.value, countrySubdivision?.value),
  );
  if (!receiveCurrency || !fiatCurrency || !(Number(amount) > 0)) return undefined;
  if (isSubdivisionMissing) return undefined;
  return {
    receiveCurrency,
    fiatCurrency,
    wantCrypto,
    ...(wantCrypto ? { cryptoStringAmount: amount } : { fiatStringAmount: amount }),
    ...(country?.value && { country: country.value }),
    ...(countrySubdivision?.value && { countrySubdivision: countrySubdivision.value }),
  };
}
