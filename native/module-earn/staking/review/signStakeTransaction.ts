import { selectAccountByKey } from '@velto-common/accounts';
import {
  type SignStaking,
  signEthereumStakingTransactionThunk,
  signSolanaStakingTransactionThunk,
} from '@velto-common/earn';
import { createThunk } from '@velto-common/redux-utils';
import type { SendFailure } from '@velto-common/send';
import type { SendFormError } from '@velto-common/wallet-types';
import { EARN_MODULE_PREFIX } from '../../components/constants';

const NAME = 'signStakeTransactionThunk';

const refuse = (message: string): SendFormError => ({
  error: 'sign-transaction-failed',
  message,
});

/** Has the device sign what the review shows. */
export const signStakeTransactionThunk = createThunk<
  { serializedTx: string },
  SignStaking,
  SendFailure
>(`${EARN_MODULE_PREFIX}/${NAME}`, async (wish, { dispatch, getState, rejectWithValue }) => {
  const account = selectAccountByKey(getState(), wish.accountKey);
  if (!account) {
    console.error(`${NAME}: Account not found.`);
    return rejectWithValue(refuse('Account not found.'));
  }
  const { networkType } = account;
  if (networkType !== 'ethereum' && networkType !== 'solana') {
    console.error(`${NAME}: Unsupported networkType ${networkType}`);
    return rejectWithValue(refuse(`Staking is not supported for network type: ${networkType}`));
  }
  const sign =
    networkType === 'ethereum'
      ? signEthereumStakingTransactionThunk
      : signSolanaStakingTransactionThunk;
  const signed = await dispatch(sign(wish));
  return sign.fulfilled.match(signed)
    ? signed.payload
    : rejectWithValue((signed.payload as SendFormError | undefined) ?? refuse('unknown-error'));
});
