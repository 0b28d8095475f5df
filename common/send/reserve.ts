import type { AmountUnit } from '@korvel/messages';
import { BigNumber, type BigNumberValue } from '@korvel/utils';
import { getNetwork } from '@velto-common/wallet-config';
import { UNIT_ABBREVIATIONS } from '@velto-common/wallet-constants';
import type { Account } from '@velto-common/wallet-types';
import {
  findToken,
  formatNetworkAmount,
  hasNetworkFeatures,
  toPlainText,
} from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

/** How some services name an EVM network's own coin. */
const NATIVE_COIN_CONTRACT = '0x0000000000000000000000000000000000000000';

/** Whole coins to leave in the account for later fees; nothing for tokens, or when switched off. */
export function getNetworkReserve({
  symbol,
  contractAddress,
  isEnabled,
}: {
  symbol: NetworkSymbol;
  contractAddress?: string | null;
  isEnabled: boolean;
}): string | undefined {
  const isNativeCoin = !contractAddress || contractAddress === NATIVE_COIN_CONTRACT;
  return isEnabled && isNativeCoin ? getNetwork(symbol).nativeTokenReserve : undefined;
}

export const isAmountWithinNetworkReserve = ({
  reserve,
  balance,
  amount,
}: Record<'reserve' | 'balance' | 'amount', BigNumberValue>): boolean =>
  new BigNumber(balance).minus(amount).gte(reserve);

export const getAreSatoshisUsed = (bitcoinAmountUnit: AmountUnit, account: Account): boolean =>
  UNIT_ABBREVIATIONS[bitcoinAmountUnit] === 'sat' && hasNetworkFeatures(account, 'amount-unit');

type AmountValidationResult =
  | { type: 'ok' }
  /** The network locks this many whole coins in the account. */
  | { type: 'reserve'; reserve: string }
  | { type: 'not_enough' };

export function getAmountValidationResult({
  amount,
  contractAddress,
  account,
  areSatsUsed,
}: {
  amount?: string;
  contractAddress?: string | null;
  account: Account;
  areSatsUsed: boolean;
}): AmountValidationResult {
  const { symbol, availableBalance, balance } = account;
  const token = findToken(account.tokens, contractAddress);
  const getAvailable = () => {
    if (token) return token.balance || '0';
    return areSatsUsed ? availableBalance : formatNetworkAmount(availableBalance, symbol);
  };
  const wanted = new BigNumber(amount || 0);
  if (!wanted.gt(getAvailable())) return { type: 'ok' };

  const hasReserve = account.networkType === 'ripple' || account.networkType === 'stellar';
  if (!token && hasReserve && wanted.lt(formatNetworkAmount(balance, symbol)))
    return { type: 'reserve', reserve: formatNetworkAmount(account.misc.reserve, symbol) };
  return { type: 'not_enough' };
}

type ReservedAmount = {
  symbol: NetworkSymbol;
  contractAddress?: string | null;
  balance: string;
  amount: string;
  fee?: string;
  isNetworkReserveEnabled: boolean;
};

function limitAmount(
  { symbol, contractAddress, balance, amount, fee = '0', isNetworkReserveEnabled }: ReservedAmount,
  isEnough: (left: BigNumber, kept: BigNumber) => boolean,
): string {
  const reserve = getNetworkReserve({
    symbol,
    contractAddress,
    isEnabled: isNetworkReserveEnabled,
  });
  if (!reserve) return amount;
  const kept = new BigNumber(reserve).plus(fee);
  if (isEnough(new BigNumber(balance).minus(amount), kept)) return amount;
  return toPlainText(BigNumber.max(new BigNumber(balance).minus(kept), 0));
}

/** The amount, or what remains of it when the reserve and the fee stay in the account. */
export const getCryptoAmountWithReserve = (options: ReservedAmount): string =>
  limitAmount(options, (left, kept) => left.gt(kept));

/** The same for a maximum, which may use all but the reserve and the fee. */
export const getCryptoMaxAmountWithReserve = (options: ReservedAmount): string =>
  limitAmount(options, (left, kept) => left.gte(kept));
