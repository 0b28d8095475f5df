export { type AddressFormat, clearAddressPrefix } from './address';
export type { BaseCurrencyAmountOptions } from './baseCurrencyAmount';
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
export { type Formatter, type FormattingFunction, makeFormatter } from './makeFormatter';
export { isSignValuePositive, type SignValue } from './values';
