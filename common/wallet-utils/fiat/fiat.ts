import { BigNumber, type BigNumberValue } from '@korvel/utils';
import type {
  Account,
  AccountToken,
  AmountInUnits,
  BaseCurrencyAmount,
  FiatRateKey,
  FiatRates,
  HistoricFiatRates,
  Ticker,
} from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { asAmountSubunit, asAmountUnit, subunitsToUnits, toPlainText } from '../amounts/amounts';
import { getAccountTotalStakingBalance } from '../staking/staking';

const SECONDS_PER_HOUR = 3600;
const SATOSHI_DECIMALS = 8;
/** Where it isn't two. */
const FIAT_DECIMALS: Record<string, number> = { jpy: 0, krw: 0, vnd: 0, clp: 0, bhd: 3, kwd: 3 };

export const asBaseCurrencyAmount = (amount: BigNumber) => amount as BaseCurrencyAmount;
export const BASE_CURRENCY_ZERO = asBaseCurrencyAmount(new BigNumber(0));

/** EVM contracts come in several letter cases, which all mean the same token. */
const normalizeContract = (contract: string) =>
  contract.startsWith('0x') ? contract.toLowerCase() : contract;

export const getFiatRateKey = (
  symbol: NetworkSymbol,
  baseCurrencyCode: string,
  contract?: string,
): FiatRateKey =>
  contract
    ? `${symbol}-${normalizeContract(contract)}-${baseCurrencyCode}`
    : `${symbol}-${baseCurrencyCode}`;

export const getFiatRateKeyFromTicker = (
  { symbol, tokenAddress }: Ticker,
  baseCurrencyCode: string,
): FiatRateKey => getFiatRateKey(symbol, baseCurrencyCode, tokenAddress);

/** In seconds: the hour under which a past rate is kept. */
export const roundTimestampToNearestPastHour = (seconds: number): number =>
  Math.floor(seconds / SECONDS_PER_HOUR) * SECONDS_PER_HOUR;

/** The rate of the hour in which a transaction was mined, 0 where none is known. */
export const getHistoricRate = (
  rates: HistoricFiatRates | undefined,
  key: FiatRateKey,
  blockTime: number,
): number => rates?.[key]?.[roundTimestampToNearestPastHour(blockTime)] ?? 0;

const readAmount = (amount: BigNumberValue) =>
  new BigNumber(typeof amount === 'string' ? amount.replace(',', '.') : amount);

export function toFiatCurrency({
  amount,
  rate,
}: {
  amount: BigNumberValue;
  rate?: number;
}): BaseCurrencyAmount | null {
  if (!rate) return null;
  const value = readAmount(amount).times(rate);
  return value.isNaN() ? null : asBaseCurrencyAmount(value);
}

export function fromBaseCurrencyToCryptoUnit({
  fiatAmount,
  rate,
}: {
  fiatAmount: BigNumberValue;
  rate?: number;
}): AmountInUnits<BigNumber> | null {
  if (!rate) return null;
  const amount = readAmount(fiatAmount).div(rate);
  return amount.isNaN() ? null : asAmountUnit(amount);
}

export const isBaseCurrencyWithSats = (code: string): boolean => code === 'btc';

export const satoshiAmountToBtc = (satoshis: BigNumberValue): AmountInUnits<BigNumber> =>
  asAmountUnit(new BigNumber(satoshis).shiftedBy(-SATOSHI_DECIMALS));

export function getDecimalsForBaseCurrency({
  code,
  isInSats,
}: {
  code: string;
  isInSats: boolean;
}): number {
  if (!isBaseCurrencyWithSats(code)) return FIAT_DECIMALS[code] ?? 2;
  return isInSats ? 0 : SATOSHI_DECIMALS;
}

/** What an amount in a crypto field is worth, as the field beside it shows it. */
export function parseCryptoToFormattedBaseCurrency({
  value,
  rate,
  symbol,
  baseCurrencyCode,
  areSatsDisplayed,
  baseCurrencyToSats,
}: {
  value: BigNumberValue;
  rate?: number;
  symbol: NetworkSymbol;
  baseCurrencyCode: string;
  /** The base currency is bitcoin, shown in satoshis. */
  areSatsDisplayed: boolean;
  /** The given amount is in satoshis. */
  baseCurrencyToSats: boolean;
}): string | null {
  const units = baseCurrencyToSats
    ? subunitsToUnits({ value: asAmountSubunit(new BigNumber(value)), symbol })
    : value;
  const fiat = toFiatCurrency({ amount: units, rate });
  if (!fiat) return null;
  const isInSats = areSatsDisplayed && isBaseCurrencyWithSats(baseCurrencyCode);
  return (isInSats ? fiat.shiftedBy(SATOSHI_DECIMALS) : fiat).toFixed(
    getDecimalsForBaseCurrency({ code: baseCurrencyCode, isInSats }),
  );
}

type RoundingMode = Parameters<BigNumber['integerValue']>[0];

/** The amount of coins that a typed base-currency amount buys, as the crypto field shows it. */
export function parseBaseCurrencyToFormattedCrypto({
  value,
  rate,
  cryptoDecimals,
  areSatsDisplayed,
  isCryptoInSats,
  roundingMode = BigNumber.ROUND_DOWN,
}: {
  value: BigNumberValue;
  rate?: number;
  cryptoDecimals: number;
  areSatsDisplayed: boolean;
  isCryptoInSats: boolean;
  roundingMode?: RoundingMode;
}): string | null {
  const fiatAmount = areSatsDisplayed ? satoshiAmountToBtc(value) : value;
  const units = fromBaseCurrencyToCryptoUnit({ fiatAmount, rate });
  if (!units) return null;
  return toPlainText(
    isCryptoInSats
      ? units.shiftedBy(cryptoDecimals).integerValue(roundingMode)
      : units.decimalPlaces(cryptoDecimals, roundingMode),
  );
}

type Valuation = { baseCurrencyCode: string; rates?: FiatRates };
type Included = { shouldIncludeTokens?: boolean; shouldIncludeStaking?: boolean };

export function getTokenFiatBalance({
  accountSymbol,
  token,
  baseCurrencyCode,
  rates,
}: Valuation & {
  accountSymbol: NetworkSymbol;
  token: Pick<AccountToken, 'contract' | 'balance'>;
}): BaseCurrencyAmount {
  const key = getFiatRateKey(accountSymbol, baseCurrencyCode, token.contract);
  const value = toFiatCurrency({ amount: token.balance || '0', rate: rates?.[key]?.rate });
  return value ?? BASE_CURRENCY_ZERO;
}

/** Nothing, rather than zero, while the coin's own rate is unknown. */
export function getAccountFiatBalance({
  account,
  baseCurrencyCode,
  rates,
  shouldIncludeTokens = true,
  shouldIncludeStaking = true,
}: Valuation & Included & { account: Account }): BaseCurrencyAmount | null {
  const rate = rates?.[getFiatRateKey(account.symbol, baseCurrencyCode)]?.rate;
  if (!rate) return null;
  const worthOf = (amount: string) => toFiatCurrency({ amount, rate }) ?? BASE_CURRENCY_ZERO;

  let total: BigNumber = worthOf(account.formattedBalance);
  if (shouldIncludeTokens)
    for (const token of account.tokens ?? [])
      total = total.plus(
        getTokenFiatBalance({ accountSymbol: account.symbol, token, baseCurrencyCode, rates }),
      );
  // A Cardano account delegates its stake and keeps it in its balance.
  if (shouldIncludeStaking && account.networkType !== 'cardano')
    total = total.plus(worthOf(getAccountTotalStakingBalance(account) ?? '0'));
  return asBaseCurrencyAmount(total);
}

export const getTotalFiatBalance = ({
  deviceAccounts,
  ...options
}: Valuation & Included & { deviceAccounts: readonly Account[] }): BigNumber =>
  deviceAccounts.reduce<BigNumber>(
    (sum, account) => sum.plus(getAccountFiatBalance({ account, ...options }) ?? 0),
    new BigNumber(0),
  );
