import { BigNumber } from '@korvel/utils';
import { selectAccountNetworkSymbol } from '@velto-common/accounts';
import { selectFiatRatesByFiatRateKey } from '@velto-common/fiat-rates';
import type { RootState } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import {
  selectBaseCurrency,
  selectIsAmountInSats,
  selectIsBaseCurrencyInSats,
} from '@velto-common/wallet-settings';
import type { AccountKey } from '@velto-common/wallet-types';
import {
  asAmountUnit,
  getFiatRateKey,
  parseBaseCurrencyToFormattedCrypto,
  parseCryptoToFormattedBaseCurrency,
  toPlainText,
  toTokenAddress,
  unitsToSubunits,
} from '@velto-common/wallet-utils';
import type { FormHandle } from '@velto-native/forms';
import type { NetworkSymbol } from '@velto-networks/core';
import { getOutputFieldName, type SendOutputsFormValues } from './formValues';

type Form = Pick<FormHandle<SendOutputsFormValues>, 'setValue' | 'getValues'>;
type Amount = { amount: string | undefined; recipientIndex: number };

/** Keeps an output's amount and its value in money in step. Without a price the value stays empty. */
export function createSendAmountConversion(
  { getState, form }: { getState: () => RootState; form: Form },
  accountKey: AccountKey,
) {
  const getRate = (symbol: NetworkSymbol, recipientIndex: number): number | undefined => {
    if (isTestnet(symbol)) return undefined;
    const token = form.getValues(getOutputFieldName(recipientIndex, 'token'));
    const contract = token ? toTokenAddress(token) : undefined;
    const key = getFiatRateKey(symbol, selectBaseCurrency(getState()), contract);
    const { rate, error } = selectFiatRatesByFiatRateKey(getState(), key) ?? {};
    return !error && rate !== undefined && Number.isFinite(rate) && rate > 0 ? rate : undefined;
  };

  const updateFiatAmount = ({ amount, recipientIndex }: Amount): void => {
    const state = getState();
    const symbol = selectAccountNetworkSymbol(state, accountKey);
    const rate = symbol && getRate(symbol, recipientIndex);
    const isUsable = Boolean(amount) && new BigNumber(amount ?? '').isFinite();
    const fiat =
      symbol && rate && amount && isUsable
        ? parseCryptoToFormattedBaseCurrency({
            value: new BigNumber(amount),
            symbol,
            rate,
            baseCurrencyCode: selectBaseCurrency(state),
            areSatsDisplayed: selectIsBaseCurrencyInSats(state),
            baseCurrencyToSats: selectIsAmountInSats(state, symbol),
          })
        : null;
    form.setValue(getOutputFieldName(recipientIndex, 'fiat'), fiat ?? '');
  };

  /** The amount that a typed value buys, never more. */
  const updateCryptoAmount = ({
    fiat,
    recipientIndex,
    decimals,
  }: {
    fiat: string;
    recipientIndex: number;
    decimals: number;
  }): void => {
    const state = getState();
    const symbol = selectAccountNetworkSymbol(state, accountKey);
    const rate = symbol && getRate(symbol, recipientIndex);
    const amount =
      symbol && rate && fiat
        ? parseBaseCurrencyToFormattedCrypto({
            value: fiat,
            rate,
            cryptoDecimals: decimals,
            areSatsDisplayed: selectIsBaseCurrencyInSats(state),
            isCryptoInSats: selectIsAmountInSats(state, symbol),
          })
        : null;
    form.setValue(getOutputFieldName(recipientIndex, 'amount'), amount ?? '', {
      shouldDirty: true,
      shouldTouch: true,
      shouldValidate: true,
    });
  };

  /** For amounts from outside, which are in whole units whatever the account shows. */
  const prefillAmount = ({ amount, recipientIndex }: Amount): void => {
    const symbol = selectAccountNetworkSymbol(getState(), accountKey);
    const converted =
      amount && symbol && selectIsAmountInSats(getState(), symbol)
        ? toPlainText(unitsToSubunits({ value: asAmountUnit(new BigNumber(amount)), symbol }))
        : amount;
    form.setValue(getOutputFieldName(recipientIndex, 'amount'), converted ?? '', {
      shouldDirty: true,
      shouldTouch: true,
      shouldValidate: true,
    });
    updateFiatAmount({ amount: converted, recipientIndex });
  };

  return { updateFiatAmount, updateCryptoAmount, prefillAmount };
}
