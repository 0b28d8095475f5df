// The amounts of all earn forms follow the same rules.
import { BigNumber } from '@korvel/utils';
import type { BaseCurrencyAmount } from '@velto-common/wallet-types';
import { isDecimalsValid } from '@velto-common/wallet-utils';
import { yup } from '@velto-native/forms';
import type { Translate } from '@velto-native/intl';

/** The amount is in whole coins or tokens, and stands beside its worth. */
export type AmountFormValues = { amount: string; fiat: string };

export type AmountFormContext = {
  translate: Translate;
  /** Without this balance nothing is too much. */
  availableBalance?: string;
  tokenSymbol?: string;
  decimals?: number;
};

const texts = 'earn.yieldDepositFlowScreen.validation';

const getContext = ({ options }: yup.TestContext) => options.context as AmountFormContext;

/** The first rule that is broken gives the message. */
export const amountSchema = yup
  .string()
  .required(`${texts}.required`)
  .matches(/^\d*\.?\d+$/, { message: `${texts}.invalidDecimal`, excludeEmptyString: true })
  .test('is-zero', 'Amount must be greater than 0.', (value, test) =>
    value && new BigNumber(value).isZero()
      ? test.createError({ message: getContext(test).translate(`${texts}.amountIsZero`) })
      : true,
  )
  .test('is-higher-than-balance', 'Amount exceeds balance.', (value, test) => {
    const { availableBalance, tokenSymbol = '', translate } = getContext(test);
    if (!value || !availableBalance || !new BigNumber(value).gt(availableBalance)) return true;
    const message = translate(`${texts}.insufficientBalance`, { tokenSymbol });
    return test.createError({ message });
  })
  .test('too-many-decimals', 'Too many decimals.', (value, test) => {
    const { decimals = 0, translate } = getContext(test);
    return (
      !value ||
      isDecimalsValid(value, decimals) ||
      test.createError({ message: translate(`${texts}.tooManyDecimals`) })
    );
  });

export const yieldDepositFormValidationSchema = yup.object({
  amount: amountSchema,
  fiat: yup.string().ensure(),
});

type Convert = (amount: BigNumber) => BaseCurrencyAmount | null;

export function getApproximateFiatAmount(
  cryptoAmount: string | undefined,
  convertCryptoToFiat: Convert | undefined,
): BaseCurrencyAmount | null {
  const amount = new BigNumber(cryptoAmount || Number.NaN);
  return !convertCryptoToFiat || amount.isNaN() || amount.isZero()
    ? null
    : convertCryptoToFiat(amount);
}
