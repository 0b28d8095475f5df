import { BigNumber } from '@korvel/utils';
import { isAmountWithinNetworkReserve } from '@velto-common/send';
import { getNetwork } from '@velto-common/wallet-config';
import type { ConvertedFeeInfo, FeeLevelLabel } from '@velto-common/wallet-types';
import { formatNetworkAmount } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

/** What the amounts of a form are judged by. What is missing judges nothing. */
export type AmountContext = {
  symbol?: NetworkSymbol;
  networkFeeInfo?: Pick<ConvertedFeeInfo, 'levels' | 'minFee' | 'dustLimit'>;
  /** The form's amounts are satoshis. */
  isValueInSats?: boolean;
  /** Of the coin in its smallest unit, of a token in whole tokens. */
  availableBalance?: string;
  isTokenFlow?: boolean;
  /** In the form's unit; null where nothing can be sent at that level. */
  maxSendAmountByFeeLevel?: Partial<Record<FeeLevelLabel, string | null>>;
  /** In whole coins: what the XRP ledger locks in the account. */
  rippleReserve?: string;
  /** Of the coin that pays the fee of a token. */
  nativeCurrencyAvailableBalance?: string;
  /** In whole coins: what the user keeps back for later fees. */
  networkReserve?: string;
};

type AmountTest = (amount: string | undefined, context?: AmountContext) => boolean;

function getLargestMaximum({ maxSendAmountByFeeLevel = {} }: AmountContext): string | undefined {
  const amounts = Object.values(maxSendAmountByFeeLevel).filter((amount) => amount !== null);
  return amounts.length ? BigNumber.max(...amounts).toFixed() : undefined;
}

const inFormUnit = (subunits: string, symbol: NetworkSymbol, isValueInSats = false) =>
  isValueInSats ? subunits : formatNetworkAmount(subunits, symbol);

export const isAboveDust: AmountTest = (amount, context = {}) => {
  const { symbol, networkFeeInfo, isValueInSats, isTokenFlow } = context;
  const dustLimit = networkFeeInfo?.dustLimit;
  if (!amount || !symbol || !dustLimit || isTokenFlow) return true;
  return new BigNumber(amount).gte(inFormUnit(String(dustLimit), symbol, isValueInSats));
};

export const isCoveredByBalance: AmountTest = (amount, context = {}) => {
  const { symbol, availableBalance, isTokenFlow, isValueInSats } = context;
  if (!amount) return true;
  if (isTokenFlow) return !availableBalance || new BigNumber(amount).lte(availableBalance);
  const maximum = getLargestMaximum(context);
  if (maximum !== undefined) return new BigNumber(amount).lte(maximum);
  if (!availableBalance || !symbol) return true;
  return new BigNumber(amount).lte(inFormUnit(availableBalance, symbol, isValueInSats));
};

export const isOutsideRippleReserve: AmountTest = (amount, context = {}) => {
  const { symbol, availableBalance, maxSendAmountByFeeLevel } = context;
  if (!amount || !symbol || !availableBalance || !maxSendAmountByFeeLevel?.normal) return true;
  if (getNetwork(symbol).networkType !== 'ripple') return true;
  return new BigNumber(amount).lte(formatNetworkAmount(availableBalance, symbol));
};

export const getRippleReserveMessage = ({ rippleReserve, symbol }: AmountContext = {}): string => {
  const reserve =
    rippleReserve && symbol ? ` (${rippleReserve} ${getNetwork(symbol).displaySymbol})` : '';
  return `Amount is above the required unspendable reserve${reserve}`;
};

/** Whether there is coin at all to pay for moving a token. */
export const hasCoinForFees: AmountTest = (_, context = {}) => {
  const { symbol, isTokenFlow, networkFeeInfo, nativeCurrencyAvailableBalance } = context;
  if (!isTokenFlow || !symbol || !networkFeeInfo?.levels.length) return true;
  if (nativeCurrencyAvailableBalance === undefined) return true;
  return new BigNumber(nativeCurrencyAvailableBalance).gt(networkFeeInfo.minFee);
};

export const leavesNetworkReserve: AmountTest = (amount, context = {}) => {
  const { symbol, availableBalance, networkReserve, isTokenFlow } = context;
  if (!amount || !symbol || !availableBalance || !networkReserve || isTokenFlow) return true;
  const balance = formatNetworkAmount(availableBalance, symbol);
  const maximum = getLargestMaximum(context);
  if (maximum === undefined || new BigNumber(amount).gt(balance)) return true;
  const reserve = new BigNumber(balance).minus(maximum);
  return isAmountWithinNetworkReserve({ reserve, balance, amount });
};
