import { localizePercentage } from '@velto-common/wallet-utils';
import { string } from 'yup';

/** Both limits are allowed, and in per cent. */
export const SLIPPAGE_MIN = 0.1;
export const SLIPPAGE_MAX = 10;
export const TRADING_SETTINGS_MAX_SLIPPAGE_PERCENTAGE_DEFAULT = 1;

export const formatSlippagePercent = ({
  slippage,
  locale,
}: {
  slippage: string | number;
  locale: string;
}): string => {
  const decimals = String(slippage).split('.')[1]?.length ?? 0;
  const valueInFraction = Number(slippage) / 100;
  return localizePercentage({ valueInFraction, locale, numDecimals: decimals });
};

const isNumber = (text = '') => /^\d+([.,]\d+)?$|^[.,]\d+$/.test(text.trim());
const read = (text = '') => Number(text.trim().replace(',', '.'));

/** Each check of the typed text has its own message. */
export const getSlippageFormValidationSchema = (messages: {
  required: string;
  notNumber: string;
  outOfRange: string;
}) =>
  string()
    .required(messages.required)
    .test('is-number', messages.notNumber, isNumber)
    .test('in-range', messages.outOfRange, (text) => {
      const slippage = read(text);
      return slippage >= SLIPPAGE_MIN && slippage <= SLIPPAGE_MAX;
    });

/** The service takes numbers with a point and without spaces. */
export const normalizeSlippage = (text: string): string => String(read(text));
