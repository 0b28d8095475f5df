// Purchases and sales: money on one side, coins on the other. One amount is typed, the other follows the offer.
import { useSelector } from '@velto-common/redux-utils';
import { useFormDraft } from '@velto-common/send';
import {
  type BuyQuote,
  getChange,
  type SellQuote,
  selectTradingFiatCurrencies,
} from '@velto-common/trading';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { useForm, useFormContext, useWatch } from '@velto-native/forms';
import { useEffect } from 'react';
import type { FieldValues } from 'react-hook-form';
import { emptyFields, noRules, useResidence } from './formFields';

/** What the fields are called that hold the amounts, in whole units and with a point. */
const amounts = {
  buy: { fiat: 'fiatValue', crypto: 'cryptoValue' },
  sell: { fiat: 'fiatStringAmount', crypto: 'cryptoStringAmount' },
} as const;

export type MoneyTrade = keyof typeof amounts;
type Side = 'fiat' | 'crypto';
const otherSide = { fiat: 'crypto', crypto: 'fiat' } as const;

/** The user's own currency, if somebody trades it. */
function useUsualCurrency(type: MoneyTrade): string {
  const own = useSelector(selectBaseCurrency);
  const traded = useSelector((state) => selectTradingFiatCurrencies(state, type));
  return [own, 'usd', 'eur'].find((code) => traded.includes(code)) ?? traded[0] ?? own;
}

/** What was typed outlives the form: adding an account can take all screens along. */
export function useMoneyForm(type: MoneyTrade) {
  const { fiat, crypto } = amounts[type];
  const { draft, saveDraft } = useFormDraft<Record<string, string>>(`trading-${type}`);
  const usualCurrency = useUsualCurrency(type);
  const form = useForm<FieldValues>({
    defaultValues: {
      ...emptyFields,
      [fiat]: draft?.[fiat] ?? '',
      [crypto]: draft?.[crypto] ?? '',
      typed: draft?.typed ?? (type === 'buy' ? 'fiat' : 'crypto'),
      fiatCurrency: draft?.fiatCurrency ?? '',
    },
    validation: noRules,
  });
  const { control, setValue } = form;
  const names = [fiat, crypto, 'typed', 'fiatCurrency'];
  const values: string[] = useWatch({ control, name: names });
  const written = JSON.stringify(Object.fromEntries(names.map((name, at) => [name, values[at]])));
  useEffect(() => {
    if (!draft?.fiatCurrency) setValue('fiatCurrency', usualCurrency);
  }, [draft?.fiatCurrency, usualCurrency, setValue]);
  useEffect(() => {
    const now: Record<string, string> = JSON.parse(written);
    const isUsual = !now.fiatCurrency || now.fiatCurrency === usualCurrency;
    const isUntouched = !draft && !now[fiat] && !now[crypto] && isUsual;
    const isSaved = Object.entries(now).every(([name, value]) => draft?.[name] === value);
    // The fee that was chosen for a payment stands beside them.
    if (!isUntouched && !isSaved) saveDraft({ ...draft, ...now });
  }, [draft, saveDraft, written, usualCurrency, fiat, crypto]);
  return form;
}

/** The amounts of the enclosing form, and how to type one. */
export function useMoneyFields(type: MoneyTrade) {
  const { setValue } = useFormContext();
  const names = amounts[type];
  const [fiat, crypto, fiatCurrency]: string[] = useWatch({
    name: [names.fiat, names.crypto, 'fiatCurrency'],
  });
  const write = (side: Side) => (value: string) => {
    setValue('typed', side);
    setValue(names[side], value);
    setValue(names[otherSide[side]], '');
  };
  return {
    names,
    fiat: fiat ?? '',
    crypto: crypto ?? '',
    fiatCurrency: fiatCurrency ?? '',
    typeFiat: write('fiat'),
    typeCrypto: write('crypto'),
    chooseCurrency: (code: string) => setValue('fiatCurrency', code),
  };
}

/** The amount that isn't typed follows the offer. */
export function useFollowOffer(type: MoneyTrade, chosen: BuyQuote | SellQuote | undefined): void {
  const { setValue, getValues } = useFormContext();
  const { fromValue = '', toValue = '' } = chosen ? getChange(chosen) : {};
  useEffect(() => {
    const [fiat, crypto] = type === 'buy' ? [fromValue, toValue] : [toValue, fromValue];
    if (getValues('typed') === 'fiat') setValue(amounts[type].crypto, crypto);
    else setValue(amounts[type].fiat, fiat);
  }, [type, fromValue, toValue, setValue, getValues]);
}

/** What the providers are asked, but for the coin; nothing while something is missing. */
export function useMoneyQuestion(type: MoneyTrade) {
  const { fiat, crypto, fiatCurrency } = useMoneyFields(type);
  const isCryptoTyped = useWatch({ name: 'typed' }) === 'crypto';
  const residence = useResidence();
  const amount = isCryptoTyped ? crypto : fiat;
  if (!residence || !fiatCurrency || !(Number(amount) > 0)) return undefined;
  const typed = isCryptoTyped ? { cryptoStringAmount: amount } : { fiatStringAmount: amount };
  return { isCryptoTyped, question: { fiatCurrency, ...typed, ...residence } };
}
