import { selectAccountByKey } from '@velto-common/accounts';
import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { createThunk, type RootState } from '@velto-common/redux-utils';
import { composeSendFormTransactionFeeLevelsThunk } from '@velto-common/send';
import { getNetwork } from '@velto-common/wallet-config';
import { DEFAULT_PAYMENT, DEFAULT_VALUES } from '@velto-common/wallet-constants';
import { selectIsAmountInSats } from '@velto-common/wallet-settings';
import type {
  AccountKey,
  ConvertedFeeInfo,
  FeeLevel,
  FeeLevelLabel,
  FormState,
  PrecomposedLevels,
} from '@velto-common/wallet-types';
import { formatNetworkAmount } from '@velto-common/wallet-utils';
import type { CustomFeeValues } from './feeValues';

const PREFIX = '@velto-native/transaction-management';

function getContext(state: RootState, accountKey: AccountKey) {
  const account = selectAccountByKey(state, accountKey);
  const feeInfo = account && selectConvertedNetworkFeeInfo(state, account.symbol);
  if (!account || !feeInfo) throw new Error('There is nothing to compose with yet');
  return { account, feeInfo, network: getNetwork(account.symbol) };
}

export const toCustomFeeLevel = (values: CustomFeeValues, isEip1559Fee: boolean): FeeLevel => ({
  label: 'custom',
  blocks: -1,
  feePerUnit: isEip1559Fee ? values.customMaxFeePerGas : values.customFeePerUnit,
  ...(values.customFeeLimit && { feeLimit: values.customFeeLimit }),
  ...(isEip1559Fee && {
    maxFeePerGas: values.customMaxFeePerGas,
    maxPriorityFeePerGas: values.customMaxPriorityFeePerGas,
  }),
});

type CustomFeeRequest = CustomFeeValues & {
  accountKey: AccountKey;
  formState: FormState;
  selectedFeeLevel: 'custom';
};

/** What the payment of a form costs at the user's own fee. */
export const calculateCustomFeeLevelThunk = createThunk(
  `${PREFIX}/calculateCustomFeeLevel`,
  async (
    { accountKey, formState, selectedFeeLevel, ...values }: CustomFeeRequest,
    { dispatch, getState },
  ): Promise<PrecomposedLevels> => {
    const { feeInfo, ...context } = getContext(getState(), accountKey);
    const isEip1559Fee = !!values.customMaxFeePerGas;
    const level = toCustomFeeLevel(values, isEip1559Fee);
    return dispatch(
      composeSendFormTransactionFeeLevelsThunk({
        formState: {
          ...formState,
          selectedFee: selectedFeeLevel,
          feePerUnit: level.feePerUnit,
          feeLimit: values.customFeeLimit,
          maxFeePerGas: level.maxFeePerGas,
          maxPriorityFeePerGas: level.maxPriorityFeePerGas,
        },
        composeContext: { ...context, feeInfo: { ...feeInfo, levels: [level] } },
      }),
    ).unwrap();
  },
);

const NOBODY = { ...DEFAULT_PAYMENT, amount: '0', currency: { value: '', label: '' } };

export const buildDefaultFormState = (
  tokenContract?: string | null,
  ethereumFixedGasLimit?: string,
): FormState => ({
  ...DEFAULT_VALUES,
  outputs: [{ ...NOBODY, token: tokenContract ?? null }],
  selectedFee: 'normal',
  options: [],
  ethereumFixedGasLimit,
});

type MaximumRequest = {
  accountKey: AccountKey;
  formState: FormState;
  /** The recipient has no account yet, which costs more on some networks. */
  assumeNewAccount?: boolean;
};

const isOffered = ({ label }: ConvertedFeeInfo['levels'][number]) => label !== 'custom';

/** The most that can be sent at each fee level, in the unit of the form's amounts. */
export const calculateFeeLevelsMaxAmountThunk = createThunk(
  `${PREFIX}/calculateFeeLevelsMaxAmount`,
  async (
    { accountKey, formState }: MaximumRequest,
    { dispatch, getState },
  ): Promise<Partial<Record<FeeLevelLabel, string>>> => {
    const { feeInfo, ...context } = getContext(getState(), accountKey);
    const { symbol } = context.account;
    const levels = await dispatch(
      composeSendFormTransactionFeeLevelsThunk({
        formState: { ...formState, setMaxOutputId: 0 },
        composeContext: {
          ...context,
          feeInfo: { ...feeInfo, levels: feeInfo.levels.filter(isOffered) },
        },
      }),
    ).unwrap();
    const isInSats = selectIsAmountInSats(getState(), symbol);
    const maxima = Object.entries(levels).flatMap(([label, level]) =>
      level.type !== 'error' && level.max !== undefined
        ? [[label, isInSats ? level.max : formatNetworkAmount(level.max, symbol)]]
        : [],
    );
    if (!maxima.length) throw new Error('Nothing can be sent at any fee');
    return Object.fromEntries(maxima);
  },
);
