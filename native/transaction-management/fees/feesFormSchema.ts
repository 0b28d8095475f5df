import { BigNumber } from '@korvel/utils';
import { getNetworkType } from '@velto-common/wallet-config';
import type { FeeLevelLabel, NetworkFeeInfo } from '@velto-common/wallet-types';
import { isDecimalsValid } from '@velto-common/wallet-utils';
import { yup } from '@velto-native/forms';
import type { Translate, TranslationKey } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import type { ObjectSchema, StringSchema, TestContext, TestFunction } from 'yup';
import { type FeesFormValues, getFeeDecimals } from './feeValues';

type FeesFormContext = {
  translate: Translate;
  symbol?: NetworkSymbol;
  networkFeeInfo?: Pick<NetworkFeeInfo, 'minFee' | 'maxFee' | 'minPriorityFee'>;
  /** The levels have a highest price and a tip. */
  isEip1559Fee?: boolean;
  /** A token on Tron is moved. */
  isTrc20?: boolean;
  /** The least that the transaction takes. */
  minimalFeeLimit?: string;
};

const FEE_LEVELS: FeeLevelLabel[] = ['economy', 'low', 'normal', 'high', 'custom'];

/** More than any coin has. */
const MOST_DECIMALS = 30;

const errors = 'transactionManagement.fees.custom.bottomSheet.errors';

type Message = [id: TranslationKey, values?: Record<string, string | number>];
/** Nothing when the value is good; `true` stands for the test's own message. */
type Judge = (
  value: string,
  context: FeesFormContext,
  values: FeesFormValues,
) => Message | true | undefined;

/** An empty field is judged by whether it is needed, and by nothing else. */
const judgeBy = (judge: Judge): TestFunction<string | undefined> =>
  function (this: TestContext, value) {
    if (!value) return true;
    const context = this.options.context as FeesFormContext;
    const complaint = judge(value, context, this.parent);
    if (!complaint) return true;
    if (complaint === true) return false;
    return this.createError({ message: context.translate(...complaint) });
  };

const hasTooManyDecimals: Judge = (value, { symbol, networkFeeInfo }) => {
  if (!symbol || !networkFeeInfo) return [`${errors}.decimals`];
  const decimals = getFeeDecimals({ symbol });
  // Where any number of decimals will do, it still has to be a number.
  const isReadable = isDecimalsValid(value, decimals ?? MOST_DECIMALS);
  return isReadable ? undefined : [`${errors}.decimals`];
};

const isBelow = (value: string, limit: number | string) => new BigNumber(value).lt(limit);
const isAbove = (value: string, limit: number | string) => new BigNumber(value).gt(limit);

const isOutsideOfNetwork =
  (
    isOutside: (value: string, fees: NonNullable<FeesFormContext['networkFeeInfo']>) => boolean,
    id: TranslationKey,
  ): Judge =>
  (value, { isEip1559Fee, isTrc20, networkFeeInfo }) => {
    if (isEip1559Fee || isTrc20) return undefined;
    if (!networkFeeInfo) return true;
    return isOutside(value, networkFeeInfo) ? [id] : undefined;
  };

const judgeLimit: Judge = (value, { symbol, minimalFeeLimit }) => {
  const networkType = symbol && getNetworkType(symbol);
  if (networkType !== 'ethereum' && networkType !== 'tron') return undefined;
  const limit = new BigNumber(value);
  const isTron = networkType === 'tron';
  if (!isTron && !(limit.isInteger() && limit.gt(0))) return [`${errors}.feeLimit.invalid`];
  if (!minimalFeeLimit) return isTron ? [`${errors}.feeLimit.unavailable`] : undefined;
  if (limit.gte(minimalFeeLimit)) return undefined;
  return isTron
    ? ['transactionManagement.fees.tron.feeLimitBelowRecommended', { minFeeLimit: minimalFeeLimit }]
    : [`${errors}.feeLimit.low`, { minGasLimit: minimalFeeLimit }];
};

const judgeMaxFee: Judge = (value, { networkFeeInfo, symbol }) => {
  if (!networkFeeInfo || !symbol) return true;
  const { minFee, maxFee } = networkFeeInfo;
  if (!isBelow(value, minFee) && !isAbove(value, maxFee)) return undefined;
  return [`${errors}.maxFeePerGas.outOfRange`, { minFee, maxFee }];
};

const judgeMaxFeeByTip: Judge = (value, _, { customMaxPriorityFeePerGas: tip }) =>
  tip && isBelow(value, tip) ? [`${errors}.maxFeePerGas.lessThanPriority`] : undefined;

const judgeTip: Judge = (value, { networkFeeInfo }, { customMaxFeePerGas }) => {
  if (!networkFeeInfo) return true;
  const { minPriorityFee } = networkFeeInfo;
  if (isBelow(value, minPriorityFee)) return [`${errors}.maxPriorityFee.min`, { minPriorityFee }];
  return customMaxFeePerGas && isAbove(value, customMaxFeePerGas)
    ? [`${errors}.maxPriorityFee.higherThanMaxFee`]
    : undefined;
};

type Condition = (level: FeeLevelLabel, context: FeesFormContext) => boolean;
const requiredIf = (isRequired: Condition) =>
  yup
    .string()
    .when(
      ['feeLevel', '$isTrc20', '$isEip1559Fee', '$symbol'],
      ([level, isTrc20, isEip1559Fee, symbol], schema: StringSchema) =>
        isRequired(level, { isTrc20, isEip1559Fee, symbol } as FeesFormContext)
          ? schema.required()
          : schema,
    );

const hasLimit = (symbol?: NetworkSymbol) =>
  !!symbol && ['ethereum', 'tron'].includes(getNetworkType(symbol));

const TOO_MANY_DECIMALS = ['too-many-decimals', 'Too many decimals.'] as const;

export const feesFormValidationSchema = yup.object({
  feeLevel: yup.string().oneOf(FEE_LEVELS).required('Fee level is required'),
  customFeePerUnit: yup
    .string()
    .required()
    .test(
      ...TOO_MANY_DECIMALS,
      judgeBy((value, context, values) =>
        context.isEip1559Fee ? undefined : hasTooManyDecimals(value, context, values),
      ),
    )
    .test(
      'fee-too-low',
      'Fee is too low.',
      judgeBy(
        isOutsideOfNetwork(
          (value, { minFee }) => isBelow(value, minFee),
          `${errors}.feePerUnit.low`,
        ),
      ),
    )
    .test(
      'fee-too-high',
      'Fee is too high.',
      judgeBy(
        isOutsideOfNetwork(
          (value, { maxFee }) => isAbove(value, maxFee),
          `${errors}.feePerUnit.high`,
        ),
      ),
    ),
  customFeeLimit: requiredIf(
    (level, { isTrc20, symbol }) => !!isTrc20 || (level === 'custom' && hasLimit(symbol)),
  ).test('fee-limit-too-low', 'Value is too low.', judgeBy(judgeLimit)),
  customMaxFeePerGas: requiredIf((level, { isEip1559Fee }) => level === 'custom' && !!isEip1559Fee)
    .test(...TOO_MANY_DECIMALS, judgeBy(hasTooManyDecimals))
    .test('max-fee-per-gas-range', 'Max fee per gas is out of range.', judgeBy(judgeMaxFee))
    .test(
      'custom-max-fee-per-gas-higher-than-priority',
      'Max fee must be higher than priority fee.',
      judgeBy(judgeMaxFeeByTip),
    ),
  customMaxPriorityFeePerGas: requiredIf(
    (level, { isEip1559Fee }) => level === 'custom' && !!isEip1559Fee,
  )
    .test(...TOO_MANY_DECIMALS, judgeBy(hasTooManyDecimals))
    .test(
      'custom-priority-fee-per-gas',
      'Priority fee higher than max fee or below minimum.',
      judgeBy(judgeTip),
    ),
}) as ObjectSchema<FeesFormValues>;
