import { convertAmountSubunitsToUnits } from '@velto-common/wallet-utils';
import {
  asDecimalTokenAmount,
  ExactCryptoAmountFormatter,
  ExactTokenAmountFormatter,
} from '@velto-native/formatters';
import type { ComponentProps } from 'react';
import { useSendScope } from '../outputs/sendScope';

type AssetAmountProps = Omit<
  ComponentProps<typeof ExactCryptoAmountFormatter>,
  'symbol' | 'value'
> & {
  /** In the smallest unit of what is sent. */
  value: string;
};

/** An amount of the coin or the token that the form sends. */
export function AssetAmount({ value, ...props }: AssetAmountProps) {
  const { symbol, tokenContract, token } = useSendScope();
  if (!tokenContract)
    return (
      <ExactCryptoAmountFormatter {...props} value={value} symbol={symbol} isBalance={false} />
    );
  return (
    <ExactTokenAmountFormatter
      {...props}
      value={asDecimalTokenAmount(convertAmountSubunitsToUnits(value, token?.decimals ?? 0))}
      networkSymbol={symbol}
      contractAddress={tokenContract}
    />
  );
}
