import { selectAccountByKey } from '@velto-common/accounts';
import { createThunk } from '@velto-common/redux-utils';
import {
  checkEarlierPaymentsThunk,
  enhancePrecomposedTransactionThunk,
  type SendFailure,
  type SignedPayload,
  type SigningDetails,
  type SigningPlace,
  selectIsSigningWanted,
  selectSendFormDraftByKey,
  sendFormActions,
  signTransactionThunk,
} from '@velto-common/send';
import { checkEarlierOrdersThunk } from '@velto-common/trading';
import type {
  AccountKey,
  FormState,
  PrecomposedTransaction,
  SendFormError,
} from '@velto-common/wallet-types';
import { getCryptoId } from '@velto-common/wallet-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import { SEND_MODULE_PREFIX } from './prefix';

type Arguments = {
  accountKey: AccountKey;
  tokenContract?: string;
  /** The chosen level, as it was composed and shown. */
  feeLevel: PrecomposedTransaction;
  /** By default the account's draft. */
  formState?: FormState;
  /** By default the user's own payment. */
  place?: SigningPlace;
  details?: SigningDetails;
  /** The token that leaves the account, where the call of a contract takes it. */
  takenContract?: string;
};

const refuse = (message: string): SendFormError => ({ error: 'sign-transaction-failed', message });

/** Has the device sign a fee level while nobody else may use it. */
export const signTransactionNativeThunk = createThunk<
  SignedPayload['signedTransaction'],
  Arguments,
  SendFailure
>(
  `${SEND_MODULE_PREFIX}/signTransactionNativeThunk`,
  async (
    { accountKey, tokenContract, feeLevel, formState: given, place, details, takenContract },
    { dispatch, getState, rejectWithValue, signal },
  ) => {
    const account = selectAccountByKey(getState(), accountKey);
    const formState = given ?? selectSendFormDraftByKey(getState(), accountKey, tokenContract);
    if (!account || !formState) return rejectWithValue(refuse('Account or form draft not found.'));
    if (feeLevel.type !== 'final')
      return rejectWithValue(refuse('Unable to precompose transaction for signing.'));

    const transaction = await dispatch(
      enhancePrecomposedTransactionThunk({
        transactionFormValues: formState,
        precomposedTransaction: feeLevel,
        selectedAccount: account,
        place,
        details,
      }),
    ).unwrap();
    // A higher fee, a cancellation and other flows give away nothing that an order could be about.
    const isPayment = takenContract !== undefined || (!details && !transaction.prevTxid);
    const coin = getCryptoId(account.symbol, takenContract ?? transaction.token?.contract);
    const isFree =
      (await dispatch(checkEarlierPaymentsThunk({ account, transaction })).unwrap()) &&
      (!isPayment || (await dispatch(checkEarlierOrdersThunk({ accountKey, coin })).unwrap()));
    if (!isFree) {
      if (selectIsSigningWanted(getState(), transaction))
        dispatch(sendFormActions.discardTransaction(undefined, place));
      return rejectWithValue({
        ...refuse('An earlier payment came first.'),
        errorCode: 'Method_Cancel',
      });
    }
    const access = await requestPrioritizedDeviceAccess(async () => {
      // The user may have left while the device was busy with something else.
      signal.throwIfAborted();
      return dispatch(
        signTransactionThunk({
          formState,
          precomposedTransaction: transaction,
          selectedAccount: account,
        }),
      );
    });
    if (!access.success) return rejectWithValue(refuse('Prioritized device access failed.'));
    const signed = access.payload;
    if (signTransactionThunk.fulfilled.match(signed)) return signed.payload.signedTx;
    return rejectWithValue(
      (signed.payload as SendFormError | undefined) ?? refuse('unknown-error'),
    );
  },
);
