import { BigNumber } from '@korvel/utils';
import { getNetworkReserve, toPlainText } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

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
