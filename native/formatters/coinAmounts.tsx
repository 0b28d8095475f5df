import { writeDecimal } from '@korvel/utils';
import { useSelector } from '@velto-common/redux-utils';
import { toTokenAddress } from '@velto-common/wallet-utils';
import { selectLocale } from '@velto-native/intl';
import { TokenSymbol, useTokenMetadata } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import type { ReactNode } from 'react';
import { DiscreetAmountText, type DiscreetAmountTextProps } from './AmountText';
import { BigNumber } from './bigNumber';
import { formatCompactCryptoAmount, isMoneyLikeToken } from './compactAmount';
import type { DecimalTokenAmount } from './conversions';
import { useFormatters } from './FormatterProvider';
import { EmptyAmountSkeleton } from './placeholders';
import { RedactedText } from './RedactedText';

export type AmountProps = Omit<DiscreetAmountTextProps, 'value'> & { isLoading?: boolean };

type FormattedCryptoAmountTextProps = AmountProps & { formattedValue: ReactNode };

export const FormattedCryptoAmountText = ({
  formattedValue,
  isLoading = false,
  ...props
}: FormattedCryptoAmountTextProps) =>
  isLoading ? (
    <EmptyAmountSkeleton variant={props.variant} />
  ) : (
    <DiscreetAmountText {...props} value={formattedValue} />
  );

type CryptoAmountProps = AmountProps & {
  value: string | number | null | undefined;
  symbol: NetworkSymbol;
  /** Whether the value is in whole coins, or else in the network's smallest unit. */
  isBalance?: boolean;
};

export const toText = (value: string | number) =>
  typeof value === 'number' ? new BigNumber(value).toFixed() : value;

function CryptoAmount({
  value,
  symbol,
  isBalance = true,
  formatStyle,
  ...props
}: CryptoAmountProps & { formatStyle?: 'compact-balance' }) {
  const { CryptoAmountFormatter } = useFormatters();
  const options = { isBalance, symbol, isEllipsisAppended: false, formatStyle };
  const text = value === null || value === undefined ? null : toText(value);
  return (
    <FormattedCryptoAmountText
      length={text === null ? 0 : CryptoAmountFormatter.format(text, options)?.length}
      {...props}
      formattedValue={text === null ? null : <CryptoAmountFormatter value={text} {...options} />}
    />
  );
}

export const ExactCryptoAmountFormatter = (props: CryptoAmountProps) => <CryptoAmount {...props} />;

export const CompactCryptoAmountFormatter = (props: CryptoAmountProps) => (
  <CryptoAmount {...props} formatStyle="compact-balance" />
);

export type TokenAmountProps = AmountProps & {
  networkSymbol: NetworkSymbol;
  contractAddress: string;
  value: DecimalTokenAmount | null | undefined;
  formatStyle?: 'compact-balance';
};

export function BaseTokenAmountFormatter({
  networkSymbol,
  contractAddress,
  value,
  formatStyle,
  ...props
}: TokenAmountProps) {
  const locale = useSelector(selectLocale);
  const contract = toTokenAddress(contractAddress);
  const token = useTokenMetadata(networkSymbol, contract);
  const write = (amount: string) =>
    formatStyle === 'compact-balance'
      ? formatCompactCryptoAmount({
          value: amount,
          locale,
          isMoneyLike: token?.decimals !== undefined && isMoneyLikeToken(token.decimals),
        })
      : writeDecimal(new BigNumber(amount).toFixed(), { locale });
  const { variant, color, maxFontSizeMultiplier } = props;
  return (
    <FormattedCryptoAmountText
      {...props}
      formattedValue={
        value && (
          <>
            <RedactedText text={`${write(value)}\u00a0`} />
            <TokenSymbol
              isTruncated
              networkSymbol={networkSymbol}
              contractAddress={contract}
              variant={variant}
              color={color}
              maxFontSizeMultiplier={maxFontSizeMultiplier}
            />
          </>
        )
      }
    />
  );
}

export const ExactTokenAmountFormatter = (props: TokenAmountProps) => (
  <BaseTokenAmountFormatter {...props} />
);

export const CompactTokenAmountFormatter = (props: TokenAmountProps) => (
  <BaseTokenAmountFormatter {...props} formatStyle="compact-balance" />
);
