import type { BaseCurrencyAmount as Amount } from '@velto-common/wallet-types';
import { HStack, Text, type TextProps } from '@velto-native/atoms';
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
  variant: TextProps['variant'];
};

/** The whole number leads; what comes after the point is quieter, as it is on paper. */
const Headline = ({ variant, testID, ...props }: HeadlineProps) => (
  <BaseCurrencyAmount {...props}>
    {({ currencySymbol, wholeNumber, decimalNumber, isCurrencySymbolFirst }) => (
      <HStack alignItems="baseline" style={{ maxWidth: '100%' }} testID={testID}>
        <Text
          variant={variant}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={{ flexShrink: 1, fontVariant: ['tabular-nums'] }}
        >
          {isCurrencySymbolFirst && currencySymbol}
          {wholeNumber}
          <Text color="contentSecondary">{decimalNumber}</Text>
          {!isCurrencySymbolFirst && `\u00a0${currencySymbol}`}
        </Text>
      </HStack>
    )}
  </BaseCurrencyAmount>
);

export const BaseCurrencyAmountHeaderFormatter = (props: Omit<HeadlineProps, 'variant'>) => (
  <Headline {...props} variant="headline-md" />
);

export const BaseCurrencyAmountLargeFormatter = (props: Omit<HeadlineProps, 'variant'>) => (
  <Headline {...props} variant="headline-lg" />
);
