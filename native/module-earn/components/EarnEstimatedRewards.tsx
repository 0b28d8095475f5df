import { calculateRewards } from '@velto-common/staking';
import { Text, VStack } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
} from '@velto-native/formatters';
import type { NetworkSymbol } from '@velto-networks/core';
import type { ReactNode } from 'react';

type EarnEstimatedRewardsProps = {
  /** In whole coins or tokens. */
  amountValue: string;
  /** Of a year, or the part of it that the label names. */
  apy: number;
  label: ReactNode;
  symbol: NetworkSymbol;
  tokenContract?: string;
};

const look = {
  variant: 'headline-sm',
  color: 'contentBrand',
  numberOfLines: 1,
  adjustsFontSizeToFit: true,
} as const;

export function EarnEstimatedRewards({
  amountValue,
  apy,
  label,
  symbol,
  tokenContract,
}: EarnEstimatedRewardsProps) {
  const rewards = calculateRewards(amountValue, apy);
  return (
    <VStack alignItems="center" flexShrink={1}>
      <Text variant="body-sm" textAlign="center">
        {label}
      </Text>
      {tokenContract ? (
        <CompactTokenAmountFormatter
          {...look}
          networkSymbol={symbol}
          contractAddress={tokenContract}
          value={asDecimalTokenAmount(rewards)}
        />
      ) : (
        <CompactCryptoAmountFormatter {...look} symbol={symbol} value={rewards} />
      )}
    </VStack>
  );
}
