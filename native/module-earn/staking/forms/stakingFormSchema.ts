import { BigNumber } from '@korvel/utils';
import { yup } from '@velto-native/forms';
import { type AmountFormContext, amountSchema } from '../../components/amounts';

export type StakingFormContext = AmountFormContext & {
  /** In whole coins, as the maximum. */
  minimum?: string;
  /** What can be staked of the balance, or taken back. */
  maximum: string;
};

/** As the line below the amount has them. */
const READABLE_DECIMALS = 8;
const texts = 'earn.earnFormScreen.validation';
const getContext = ({ options }: yup.TestContext) => options.context as StakingFormContext;

export const stakingFormSchema = yup.object({
  amount: amountSchema
    .test('is-too-low', (value, test) => {
      const { minimum, tokenSymbol = '', translate } = getContext(test);
      if (!value || !minimum || new BigNumber(value).gte(minimum)) return true;
      const message = translate(`${texts}.tooLow`, { minimum, tokenSymbol });
      return test.createError({ message });
    })
    .test('is-too-high', (value, test) => {
      const { maximum, tokenSymbol = '', translate } = getContext(test);
      if (!value || new BigNumber(value).lte(maximum)) return true;
      const most = new BigNumber(maximum).decimalPlaces(READABLE_DECIMALS, BigNumber.ROUND_DOWN);
      const message = translate(`${texts}.tooHigh`, { maximum: most.toFixed(), tokenSymbol });
      return test.createError({ message });
    }),
  fiat: yup.string().ensure(),
});
