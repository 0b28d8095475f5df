export { AddressGrid } from './AddressGrid';
export {
  AmountText,
  type AmountTextProps,
  DiscreetAmountText,
  type DiscreetAmountTextProps,
} from './AmountText';
export { type AddressFormat, clearAddressPrefix } from './address';
export type { BaseCurrencyAmountOptions } from './baseCurrencyAmount';
export { AmountHeadline, CoinHeadline } from './CoinHeadline';
export {
  BaseTokenAmountFormatter,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
  ExactCryptoAmountFormatter,
  ExactTokenAmountFormatter,
  FormattedCryptoAmountText,
} from './coinAmounts';
export {
  formatCompactCryptoAmount,
  getCompactAmount,
  isMoneyLikeToken,
  truncateCryptoAmount,
} from './compactAmount';
export type { FormattersConfig } from './config';
export {
  asDecimalTokenAmount,
  convertCryptoToFiatAmount,
  convertTokenValueToDecimal,
  type DecimalTokenAmount,
} from './conversions';
export { BASE_CRYPTO_MAX_DISPLAYED_DECIMALS, type CryptoAmountOptions } from './cryptoAmount';
export {
  type CurrencyAmountParts,
  getCurrencyAmountParts,
  getFormattedCurrencySymbol,
  useCurrencyAmountParts,
  useFormattedGraphHeaderValues,
} from './currencyParts';
export {
  FormatterProvider,
  FormatterProviderContext,
  type Formatters,
  useFormatters,
  useFormattersConfig,
} from './FormatterProvider';
export { useCryptoFiatConverters, useFiatFromCryptoValue } from './fiat';
export {
  BaseCurrencyAmountFormatter,
  CoinToFiatAmountFormatter,
  CryptoToFiatAmountFormatter,
  TokenToFiatAmountFormatter,
} from './fiatAmounts';
export {
  AssetRow,
  type AssetRowProps,
  GiveAndGet,
  type Share,
  ShareBar,
} from './giveAndGet';
export {
  BaseCurrencyAmount,
  BaseCurrencyAmountHeaderFormatter,
  BaseCurrencyAmountLargeFormatter,
} from './headlines';
export { type Formatter, type FormattingFunction, makeFormatter } from './makeFormatter';
export { EmptyAmountSkeleton, EmptyAmountText } from './placeholders';
export { FeeFormatter, PercentageDifferenceFormatter } from './transactionValues';
export { useTypedAmounts } from './useTypedAmounts';
export { isSignValuePositive, type SignValue } from './values';
export {
  AddressFormatter,
  NetworkDisplaySymbolNameFormatter,
  SignValueFormatter,
  TransactionIdFormatter,
} from './valueTexts';
