import { useSelector } from '@velto-common/redux-utils';
import { useFormDraft } from '@velto-common/send';
import {
  type SellRequest,
  selectIsTradingSubdivisionMissing,
  selectTradingFiatCurrencies,
  selectTradingSendCoin,
} from '@velto-common/trading';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { type FormHandle, useForm, useWatch, yup } from '@velto-native/forms';
import { useEffect } from 'react';

type Option = { value?: string };

export type SellFormValues = {
  /** In whole units, with a point. One is typed, the other follows the offer. */
  cryptoStringAmount: string;
  fiatStringAmount: string;
  typed: 'crypto' | 'fiat';
  fiatCurrency: string;
  country: Option;
  countrySubdivision: Option;
  focusedValue: string;
};

const option = yup.object({ value: yup.string().optional() });
const validation = yup.object({
  cryptoStringAmount: yup.string().defined(),
  fiatStringAmount: yup.string().defined(),
  typed: yup
    .string()
    .oneOf(['crypto', 'fiat'] as const)
    .required(),
  fiatCurrency: yup.string().required(),
  country: option,
  countrySubdivision: option,
  focusedValue: yup.string().defined(),
});

const FALLBACK_CURRENCY = 'eur';

type Draft = Partial<
  Pick<SellFormValues, 'cryptoStringAmount' | 'fiatStringAmount' | 'typed' | 'fiatCurrency'>
>;

/** What was typed outlives the form, beside the fee that was chosen for it. */
export function useSellForm(): FormHandle<SellFormValues> {
  const { draft, saveDraft } = useFormDraft<Draft>('trading-sell');
  const own = useSelector(selectBaseCurrency);
  const paid = useSelector((state) => selectTradingFiatCurrencies(state, 'sell'));
  const usual = !paid.length || paid.includes(own) ? own : (paid[0] ?? FALLBACK_CURRENCY);
  const form = useForm<SellFormValues>({
    defaultValues: {
      cryptoStringAmount: draft?.cryptoStringAmount ?? '',
      fiatStringAmount: draft?.fiatStringAmount ?? '',
      typed: draft?.typed ?? 'crypto',
      fiatCurrency: draft?.fiatCurrency ?? '',
      country: {},
      countrySubdivision: {},
      focusedValue: '',
    },
    validation: validation as never,
    mode: 'onChange',
  });
  const { control, setValue } = form;
  const [cryptoStringAmount, fiatStringAmount, typed, fiatCurrency] = useWatch({
    control,
    name: ['cryptoStringAmount', 'fiatStringAmount', 'typed', 'fiatCurrency'],
  });
  useEffect(() => {
    if (!draft?.fiatCurrency) setValue('fiatCurrency', usual);
  }, [draft?.fiatCurrency, usual, setValue]);
  useEffect(() => {
    const typedNow = { cryptoStringAmount, fiatStringAmount, typed, fiatCurrency };
    const names = Object.keys(typedNow) as (keyof typeof typedNow)[];
    const isEmpty = !cryptoStringAmount && !fiatStringAmount && !draft;
    if (isEmpty || names.every((name) => draft?.[name] === typedNow[name])) return;
    saveDraft({ ...draft, ...typedNow });
  }, [draft, saveDraft, cryptoStringAmount, fiatStringAmount, typed, fiatCurrency]);
  return form;
}

/** The question that the form puts to the providers; nothing while something is missing. */
export function useSellRequest({ control }: FormHandle<SellFormValues>): SellRequest | undefined {
  const cryptoCurrency = useSelector((state) => selectTradingSendCoin(state, 'sell'));
  const values = useWatch({ control });
  const { typed, fiatCurrency, country, countrySubdivision } = values;
  const isSubdivisionMissing = useSelector((state) =>
    selectIsTradingSubdivisionMissing(state, country?.value, countrySubdivision?.value),
  );
  const amountInCrypto = typed === 'crypto';
  const amount = amountInCrypto ? values.cryptoStringAmount : values.fiatStringAmount;
  if (!cryptoCurrency || !fiatCurrency || !(Number(amount) > 0)) return undefined;
  if (isSubdivisionMissing) return undefined;
  return {
    cryptoCurrency,
    fiatCurrency,
    amountInCrypto,
    ...(amountInCrypto ? { cryptoStringAmount: amount } : { fiatStringAmount: amount }),
    ...(country?.value && { country: country.value }),
    ...(countrySubdivision?.value && { countrySubdivision: countrySubdivision.value }),
  };
}
