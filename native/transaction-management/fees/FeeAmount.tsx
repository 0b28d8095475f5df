import { SOL_BASE_FEE, SOL_MICROLAMPORTS_PER_LAMPORT } from '@korvel/solana/constants';
import { BigNumber } from '@korvel/utils';
import { getNetworkType } from '@velto-common/wallet-config';
import type { FinalTransaction, PrecomposedTransaction } from '@velto-common/wallet-types';
import { TEXT_MAX_FONT_MULTIPLIER, Text } from '@velto-native/atoms';
import { CryptoToFiatAmountFormatter, ExactCryptoAmountFormatter } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';

export const getFeeOf = (level: PrecomposedTransaction | undefined): string | undefined =>
  level && level.type !== 'error' ? level.fee : undefined;

/**
 * On Tron a fee is an estimate, and the device names the most that a contract may take instead. Elsewhere
 * the fee itself is the limit.
 */
export const getFeeLimitInCoins = (
  level: PrecomposedTransaction | undefined,
  symbol: NetworkSymbol,
): string | undefined =>
  level && level.type !== 'error' && getNetworkType(symbol) === 'tron' ? level.feeLimit : undefined;

/**
 * What the device calls the fee, where it is not what the user pays in all: it knows nothing of the coins
 * that opening a token account locks on Solana, nor of what a rollup takes besides gas.
 */
export function getFeeOnDevice(
  transaction: Pick<FinalTransaction, 'fee' | 'feePerByte' | 'feeLimit' | 'layer1Fee'>,
  symbol: NetworkSymbol,
): string {
  const { fee, feePerByte, feeLimit, layer1Fee } = transaction;
  if (layer1Fee) return new BigNumber(fee).minus(layer1Fee).toFixed();
  if (getNetworkType(symbol) !== 'solana' || !feePerByte || !feeLimit) return fee;
  return new BigNumber(feePerByte)
    .times(feeLimit)
    .div(String(SOL_MICROLAMPORTS_PER_LAMPORT))
    .integerValue(BigNumber.ROUND_CEIL)
    .plus(String(SOL_BASE_FEE))
    .toFixed();
}

type FeeAmountProps = {
  /** In the smallest unit. */
  fee?: string | null;
  symbol: NetworkSymbol;
  isLoading?: boolean;
  isStrong?: boolean;
  /** What to say while nobody knows. */
  fallback?: string;
};

/** What a fee is worth, and below it what it is. Fees are no secret: they are never hidden. */
export function FeeAmount({
  fee,
  symbol,
  isLoading = false,
  isStrong = true,
  fallback,
}: FeeAmountProps) {
  if (!fee && !isLoading)
    return (
      <Text variant="body-sm" color="contentSecondary">
        {fallback ?? <Translation id="transactionManagement.fees.levelUnavailable" />}
      </Text>
    );
  const shared = {
    value: fee,
    symbol,
    isLoading,
    isBalance: false,
    discreetMode: 'disabled' as const,
  };
  return (
    <>
      <CryptoToFiatAmountFormatter
        {...shared}
        variant={isStrong ? 'body-md-strong' : 'body-md'}
        color="contentPrimary"
      />
      <ExactCryptoAmountFormatter
        {...shared}
        variant="body-sm"
        color="contentSecondary"
        // Eight decimals beside a caret would stick out of their card.
        maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}
      />
    </>
  );
}
