// Takes a pending payment back: one of nothing to the account itself uses up its nonce.
import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { createThunk } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import { DEFAULT_PAYMENT, DEFAULT_VALUES } from '@velto-common/wallet-constants';
import type {
  Account,
  AccountTransaction,
  FormState,
  PrecomposedTransactionFinal,
  RbfParams,
  SendFormError,
} from '@velto-common/wallet-types';
import { getCommandType, type SendFailure } from '../commands';
import { composeSendFormTransactionFeeLevelsThunk } from '../composeFeeLevels';
import { getEthereumRbfFeeInfo } from '../evm';

export type ComposedEvmCancel = {
  composedCancelTx: PrecomposedTransactionFinal;
  cancelFormState: FormState;
};

const createCancelForm = ({ descriptor }: Account, rbfParams: RbfParams): FormState => ({
  ...DEFAULT_VALUES,
  txType: 'send',
  outputs: [
    {
      ...DEFAULT_PAYMENT,
      address: descriptor,
      amount: '0',
      currency: { value: '', label: '' },
    },
  ],
  selectedFee: 'normal',
  options: ['broadcast'],
  rbfParams,
});

const refuse = (message: string): SendFormError => ({
  error: 'fee-levels-compose-failed',
  message,
});

export const composeEthereumCancelTransactionThunk = createThunk<
  ComposedEvmCancel,
  { account: Account; tx: AccountTransaction },
  SendFailure
>(
  getCommandType('composeEthereumCancelTransactionThunk'),
  async ({ account, tx: { txid, rbfParams } }, { dispatch, getState, rejectWithValue }) => {
    const feeInfo = selectConvertedNetworkFeeInfo(getState(), account.symbol);
    if (!feeInfo || rbfParams?.type !== 'ethereum')
      return rejectWithValue(
        refuse('Missing fee info or invalid RBF params for Ethereum cancellation.'),
      );
    const cancelFormState = createCancelForm(account, rbfParams);
    const composed = await dispatch(
      composeSendFormTransactionFeeLevelsThunk({
        formState: cancelFormState,
        composeContext: {
          account,
          network: getNetwork(account.symbol),
          feeInfo: getEthereumRbfFeeInfo(feeInfo, rbfParams),
        },
      }),
    );
    if (composeSendFormTransactionFeeLevelsThunk.rejected.match(composed))
      return rejectWithValue(composed.payload ?? { error: 'fee-levels-compose-failed' });
    const level = composed.payload.normal;
    if (level?.type !== 'final')
      return rejectWithValue(refuse('Unable to compose a valid cancellation fee level.'));
    const composedCancelTx = { ...level, rbfType: 'cancel', prevTxid: txid };
    return {
      composedCancelTx: composedCancelTx as PrecomposedTransactionFinal,
      cancelFormState,
    };
  },
);
