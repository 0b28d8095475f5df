import { BlurUrls, Discreet, useFittingHeadline } from '@velto-native/atoms';
import type { NetworkSymbol } from '@velto-networks/core';
import { AmountText } from './AmountText';
import { useFormatters } from './FormatterProvider';
import { RedactedText } from './RedactedText';

const largest = { large: 'headline-lg', medium: 'headline-md' } as const;
const units = {
  'headline-lg': 'headline-md',
  'headline-md': 'headline-sm',
  'headline-sm': 'body-md-strong',
  'body-md-strong': 'body-md',
} as const;

type HeadlineProps = { size?: keyof typeof largest; testID?: string };

/** An amount that is written already, such as a token's; what comes after its last space is the unit. */
export function AmountHeadline({ text, size = 'large', testID }: HeadlineProps & { text: string }) {
  const { variant, maxFontSizeMultiplier } = useFittingHeadline(text.length, largest[size]);
  const end = text.search(/\s\S+$/);
  return (
    <Discreet textVariant={variant}>
      <AmountText
        variant={variant}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        textAlign="center"
        testID={testID}
        value={
          <>
            <RedactedText text={end < 0 ? text : text.slice(0, end)} />
            {end >= 0 && (
              <BlurUrls
                variant={units[variant]}
                maxFontSizeMultiplier={maxFontSizeMultiplier}
                color="contentSecondary"
                text={text.slice(end)}
              />
            )}
          </>
        }
      />
    </Discreet>
  );
}

type CoinHeadlineProps = HeadlineProps & {
  value: string;
  symbol: NetworkSymbol;
  /** Whether the value is in whole coins, or else in the network's smallest unit. */
  isBalance?: boolean;
};

/** The amount of a coin leads, its unit is quieter. */
export function CoinHeadline({ value, symbol, isBalance = true, ...props }: CoinHeadlineProps) {
  const { CryptoAmountFormatter } = useFormatters();
  const text = CryptoAmountFormatter.format(value, {
    symbol,
    isBalance,
    isEllipsisAppended: false,
  });
  return text === null ? null : <AmountHeadline {...props} text={text} />;
}
