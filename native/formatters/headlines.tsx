import type { BaseCurrencyAmount as Amount } from '@velto-common/wallet-types';
import { HStack, Text, useFittingHeadline } from '@velto-native/atoms';
import type { ReactNode } from 'react';
import { type CurrencyAmountParts, useFormattedGraphHeaderValues } from './currencyParts';
import { EmptyAmountText } from './placeholders';

type HeaderParts = CurrencyAmountParts & { isCryptoCurrency: boolean };

type BaseCurrencyAmountProps = {
  value: Amount | null | undefined;
  isExact?: boolean;
  children: (parts: HeaderParts) => ReactNode;
};

export function BaseCurrencyAmount({ value, isExact, children }: BaseCurrencyAmountProps) {
  const parts = useFormattedGraphHeaderValues(value?.toFixed(), isExact);
  if (!value) return <EmptyAmountText />;
  const isCryptoCurrency = ['sat', 'btc'].includes(parts.currencySymbol.toLowerCase());
  return children({ ...parts, isCryptoCurrency });
}

type HeadlineProps = {
  value: Amount | null | undefined;
  isExact?: boolean;
  testID?: string;
};
type Size = { largest: 'headline-lg' | 'headline-md'; testID?: string };

/** "$5" is in one piece, "CHF 5" in two. */
const ENDS_WITH_LETTER = /\p{L}$/u;

/** The whole number leads; what comes after the point is quieter, as it is on paper. */
function HeadlineText({ largest, testID, ...parts }: HeaderParts & Size) {
  const { currencySymbol, wholeNumber, decimalNumber, isCryptoCurrency } = parts;
  const isSymbolFirst = parts.isCurrencySymbolFirst && !isCryptoCurrency;
  const { length } = `${currencySymbol}${wholeNumber}${decimalNumber}`;
  return (
    <HStack alignItems="baseline" style={{ maxWidth: '100%' }} testID={testID}>
      <Text
        {...useFittingHeadline(length, largest)}
        numberOfLines={1}
        style={{ flexShrink: 1, fontVariant: ['tabular-nums'] }}
      >
        {isSymbolFirst && currencySymbol}
        {isSymbolFirst && ENDS_WITH_LETTER.test(currencySymbol) && '\u00a0'}
        {wholeNumber}
        <Text color="contentSecondary">{decimalNumber}</Text>
        {!isSymbolFirst && `\u00a0${currencySymbol}`}
      </Text>
    </HStack>
  );
}

const Headline = ({ largest, testID, ...props }: HeadlineProps & Size) => (
  <BaseCurrencyAmount {...props}>
    {(parts) => <HeadlineText {...parts} largest={largest} testID={testID} />}
  </BaseCurrencyAmount>
);

export const BaseCurrencyAmountHeaderFormatter = (props: HeadlineProps) => (
  <Headline {...props} largest="headline-md" />
);

export const BaseCurrencyAmountLargeFormatter = (props: HeadlineProps) => (
  <Headline {...props} largest="headline-lg" />
);
