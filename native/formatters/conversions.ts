import type { BigNumberValue } from '@korvel/utils';
import type { BaseCurrencyAmount, Marked } from '@velto-common/wallet-types';
import { formatNetworkAmount, toFiatCurrency } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { BigNumber } from './bigNumber';

type CryptoToFiat = {
  amount: string | null | undefined;
  symbol: NetworkSymbol;
  /** Whether the amount is in the network's smallest unit. */
  isAmountInSats?: boolean;
  rate: number | undefined;
};

export function convertCryptoToFiatAmount({
  amount,
  symbol,
  isAmountInSats = true,
  rate,
}: CryptoToFiat): BaseCurrencyAmount | null {
  if (!amount) return null;
  return toFiatCurrency({
    amount: isAmountInSats ? formatNetworkAmount(amount, symbol) : amount,
    rate,
  });
}

/** In whole tokens. */
export type DecimalTokenAmount = Marked<string, 'decimal token amount'>;

export const asDecimalTokenAmount = (amount: BigNumberValue): DecimalTokenAmount =>
  String(amount) as DecimalTokenAmount;

export const convertTokenValueToDecimal = (value: BigNumberValue, decimals: number): string =>
  new BigNumber(value).shiftedBy(-decimals).toFixed();
