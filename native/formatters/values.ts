import { formatNumber } from '@korvel/utils';
import { getNetwork, getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import { UNIT_ABBREVIATIONS } from '@velto-common/wallet-constants';
import type { NetworkSymbol } from '@velto-networks/core';
import type { AmountUnit } from './amountUnit';
import { BigNumber } from './bigNumber';
import type { FormattersConfig } from './config';
import { makeFormatter } from './makeFormatter';

export const preparePercentageFormatter = ({ locale }: Pick<FormattersConfig, 'locale'>) =>
  makeFormatter<number | string, { withSymbol?: boolean }>((value, { withSymbol = false }) => {
    const rounded = new BigNumber(value).decimalPlaces(2, BigNumber.ROUND_HALF_UP);
    return withSymbol
      ? formatNumber(rounded.div(100).toNumber(), locale, {
          style: 'percent',
          maximumFractionDigits: 2,
        })
      : formatNumber(rounded.toNumber(), locale, { maximumFractionDigits: 2 });
  }, 'PercentageFormatter');

/** The unit beside a network's amounts: for bitcoin the one that the user chose. */
export function getUnitText(symbol: NetworkSymbol, bitcoinAmountUnit: AmountUnit): string {
  const { features, testnet } = getNetwork(symbol);
  const displaySymbol = getNetworkDisplaySymbol(symbol);
  if (!features.includes('amount-unit')) return displaySymbol;
  const unit = UNIT_ABBREVIATIONS[bitcoinAmountUnit];
  return testnet ? `${unit} ${displaySymbol}` : unit;
}

export const prepareDisplaySymbolFormatter = ({
  bitcoinAmountUnit,
}: Pick<FormattersConfig, 'bitcoinAmountUnit'>) =>
  makeFormatter<NetworkSymbol, { areAmountUnitsEnabled?: boolean }>(
    (symbol, { areAmountUnitsEnabled = true }) =>
      areAmountUnitsEnabled
        ? getUnitText(symbol, bitcoinAmountUnit)
        : getNetworkDisplaySymbol(symbol),
    'DisplaySymbolFormatter',
  );

export const NetworkNameFormatter = makeFormatter<NetworkSymbol>(
  (symbol) => getNetwork(symbol).name,
  'NetworkNameFormatter',
);

export type SignValue = 'positive' | 'negative' | '' | null | undefined;

export const isSignValuePositive = (value: SignValue): boolean => value === 'positive';

export const SignValueFormatter = makeFormatter<SignValue>((value) => {
  if (!value) return '';
  return isSignValuePositive(value) ? '+' : '-';
}, 'SignValueFormatter');
