import { BlurUrls, Discreet } from '@velto-native/atoms';
import type { NetworkSymbol } from '@velto-networks/core';
import { AmountText } from './AmountText';
import { useFormatters } from './FormatterProvider';
import { RedactedText } from './RedactedText';

const variants = {
  large: { amount: 'headline-lg', unit: 'headline-md' },
  medium: { amount: 'headline-md', unit: 'headline-sm' },
} as const;

type HeadlineProps = { size?: keyof typeof variants; testID?: string };

/** An amount that is written already, such as a token's; what comes after its last space is the unit. */
export function AmountHeadline({ text, size = 'large', testID }: HeadlineProps & { text: string }) {
  const { amount, unit } = variants[size];
  const end = text.search(/\s\S+$/);
  return (
    <Discreet textVariant={amount}>
      <AmountText
        variant={amount}
        textAlign="center"
        adjustsFontSizeToFit
        testID={testID}
        value={
          <>
            <RedactedText text={end < 0 ? text : text.slice(0, end)} />
            {end >= 0 && (
              <BlurUrls variant={unit} color="contentSecondary" text={text.slice(end)} />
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
