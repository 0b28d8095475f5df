import { formatNumber } from '@korvel/utils';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { fromWei } from '@velto-common/wallet-utils';
import { Text, type TextProps } from '@velto-native/atoms';
import { selectLocale } from '@velto-native/intl';
import { useFormatters } from './FormatterProvider';
import { getEffectiveGasPrice, getFeeRate, getFeeUnits } from './fees';

type FeeFormatterProps = Omit<TextProps, 'children'> & { transaction: AccountTransaction };

/** What a transaction paid for its place in a block, in the unit that its network counts in. */
export function FeeFormatter({ transaction, ...props }: FeeFormatterProps) {
  const { networkType } = getNetwork(transaction.symbol);
  const rate =
    networkType === 'ethereum'
      ? fromWei(getEffectiveGasPrice(transaction.ethereumSpecific)).toGwei()
      : transaction.feeRate || getFeeRate(transaction);
  return <Text {...props}>{`${rate} ${getFeeUnits(networkType)}`}</Text>;
}

type PercentageDifferenceProps = Omit<TextProps, 'children'> & {
  oldValue: number;
  newValue: number;
};

export function PercentageDifferenceFormatter({
  oldValue,
  newValue,
  ...props
}: PercentageDifferenceProps) {
  const locale = useSelector(selectLocale);
  const { SignValueFormatter } = useFormatters();
  const isRising = oldValue < newValue;
  const fraction = oldValue === 0 ? 0 : Math.abs((newValue - oldValue) / oldValue);
  return (
    <Text color={isRising ? 'contentBrand' : 'contentCritical'} {...props}>
      <SignValueFormatter value={isRising ? 'positive' : 'negative'} />
      {formatNumber(fraction, locale, { style: 'percent', maximumFractionDigits: 0 })}
    </Text>
  );
}
