// Purchases and sales have money on one side, and coins on the other. One amount is typed, the other follows the offer.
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
import { emptyFields, useResidence } from './formFields';
import { useSaveTyped } from './useSaveTyped';

/** The fields with these names hold the amounts, in whole units and with a point. */
const amounts = {
  buy: { fiat: 'fiatValue', crypto: 'cryptoValue' },
  sell: { fiat: 'fiatStringAmount', crypto: 'cryptoStringAmount' },
} as const;

export type MoneyTrade = keyof typeof amounts;
type Side = 'fiat' | 'crypto';
const otherSide = { fiat: 'crypto', crypto: 'fiat' } as const;

/** The form begins with the user's own currency, if somebody trades it. */
function useUsualCurrency(type: MoneyTrade): string {
  const own = useSelector(selectBaseCurrency);
  const traded = useSelector((state) => selectTradingFiatCurrencies(state, type));
  return [own, 'usd', 'eur'].find((code) => traded.includes(code)) ?? traded[0] ?? own;
}

/** The form begins with what was typed last, until that is sold. */
export function useMoneyForm(type: MoneyTrade) {
  const { fiat, crypto } = amounts[type];
  const { draft } = useFormDraft<Record<string, string>>(`trading-${type}`);
  const usualCurrency = useUsualCurrency(type);
  const form = useForm<FieldValues>({
    defaultValues: {
      ...emptyFields,
      [fiat]: draft?.[fiat] ?? '',
      [crypto]: draft?.[crypto] ?? '',
      typed: draft?.typed ?? (type === 'buy' ? 'fiat' : 'crypto'),
      fiatCurrency: draft?.fiatCurrency ?? '',
    },
  });
  const { setValue } = form;
  const chosenCurrency = draft?.fiatCurrency;
  useEffect(() => {
    if (!chosenCurrency) setValue('fiatCurrency', usualCurrency);
  }, [chosenCurrency, usualCurrency, setValue]);
  const isEmpty = !draft?.[fiat] && !draft?.[crypto];
  useEffect(() => {
    if (isEmpty) for (const name of [fiat, crypto]) setValue(name, '');
  }, [isEmpty, fiat, crypto, setValue]);
  return form;
}

export function useMoneyFields(type: MoneyTrade) {
  const { setValue } = useFormContext();
  const saveTyped = useSaveTyped(type);
  const names = amounts[type];
  const [fiat, crypto, fiatCurrency = '']: string[] = useWatch({
    name: [names.fiat, names.crypto, 'fiatCurrency'],
  });
  const write = (values: Record<string, string>) => {
    for (const [name, value] of Object.entries(values)) setValue(name, value);
    saveTyped(values);
  };
  const typeAmount = (side: Side) => (value: string) =>
    write({ typed: side, [names[side]]: value, [names[otherSide[side]]]: '', fiatCurrency });
  return {
    names,
    fiat: fiat ?? '',
    crypto: crypto ?? '',
    fiatCurrency,
    typeFiat: typeAmount('fiat'),
    typeCrypto: typeAmount('crypto'),
    chooseCurrency: (code: string) => write({ fiatCurrency: code }),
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

/** Providers are asked nothing while something is missing in the form. */
export function useMoneyQuestion(type: MoneyTrade) {
  const { fiat, crypto, fiatCurrency } = useMoneyFields(type);
  const isCryptoTyped = useWatch({ name: 'typed' }) === 'crypto';
  const residence = useResidence();
  const amount = isCryptoTyped ? crypto : fiat;
  if (!residence || !fiatCurrency || !(Number(amount) > 0)) return undefined;
  const typed = isCryptoTyped ? { cryptoStringAmount: amount } : { fiatStringAmount: amount };
  return { isCryptoTyped, question: { fiatCurrency, ...typed, ...residence } };
}
