// What was composed may be minutes old. Before a stake is signed, its effect is read anew: nothing is signed
// that would do something else, or fail and cost its fee.
import { BigNumber } from '@korvel/utils';
import { selectAccountByKey } from '@velto-common/accounts';
import { type CommandApi, createThunk } from '@velto-common/redux-utils';
import {
  type SendFailure,
  selectIsSigningWanted,
  selectPrecomposedSendForm,
  selectSendPrecomposedTx,
  selectSigning,
  signTransactionThunk,
} from '@velto-common/send';
import {
  getEthereumStakingLiveStateErrorMessage,
  getUnstakeAmountByEthereumDataHex,
  PoolUnansweredError,
  verifyEthereumStakingLiveState,
} from '@velto-common/staking';
import type {
  Account,
  AccountKey,
  FinalTransaction,
  FormState,
  SendFormError,
  StakeType,
} from '@velto-common/wallet-types';
import { fromWei, isPositiveBalance, tryGetAccountIdentity } from '@velto-common/wallet-utils';
import {
  selectIsClaimPendingByAccountKey,
  selectPendingUnstakeByAccountKey,
} from '../stakes/pendingStakes';
import { STAKE_MODULE_PREFIX } from '../stakingRates/stakeSlice';
import { buildEthereumStakingCall, takesMoreThan } from './composeStaking';
import { getSolanaStakeAmount } from './solana/compose';
import { prepareSolanaStakingSignContext } from './solana/signContext';

export type SignStaking = { accountKey: AccountKey; stakeType: StakeType };

const refuse = (message: string): SendFormError => ({
  error: 'sign-transaction-failed',
  message,
});
const hasChanged = (message: string): SendFormError => ({
  error: 'stake-live-state-invalid',
  message,
});

type Reviewed = { account: Account; transaction: FinalTransaction; form: FormState };

function readReview(
  { getState }: Pick<CommandApi, 'getState'>,
  accountKey: AccountKey,
): Reviewed | undefined {
  const account = selectAccountByKey(getState(), accountKey);
  const transaction = selectSendPrecomposedTx(getState());
  const form = selectPrecomposedSendForm(getState());
  return account && transaction && form ? { account, transaction, form } : undefined;
}

async function requireUnstakable(
  account: Account,
  amount: string,
  callId: string | undefined,
): Promise<void> {
  const { descriptor: from, symbol } = account;
  const identity = tryGetAccountIdentity(account);
  const state = await verifyEthereumStakingLiveState({
    stakeType: 'unstake',
    amount,
    from,
    symbol,
    identity,
    callId,
  });
  if (state.isValid) return;
  const message = getEthereumStakingLiveStateErrorMessage(state.reason);
  throw state.reason.code === 'ACCOUNT_INFO_FAILED'
    ? new PoolUnansweredError(message)
    : new Error(message);
}

/** Tells a stake that has changed from a server that is silent: in the second case another try may do. */
const explain = (error: Error): SendFormError => {
  const isUnanswered = [error, error.cause].some((one) => one instanceof PoolUnansweredError);
  return (isUnanswered ? refuse : hasChanged)(error.message);
};

type Signed = { serializedTx: string };

export const signEthereumStakingTransactionThunk = createThunk<Signed, SignStaking, SendFailure>(
  `${STAKE_MODULE_PREFIX}/signEthereumStakingTransactionThunk`,
  async ({ accountKey, stakeType }, { dispatch, getState, rejectWithValue }) => {
    const reviewed = readReview({ getState }, accountKey);
    if (!reviewed) return rejectWithValue(refuse('There is no staking transaction.'));
    const { account, transaction, form } = reviewed;
    if (stakeType === 'claim' && selectIsClaimPendingByAccountKey(getState(), accountKey))
      return rejectWithValue(hasChanged('A claim is on its way already.'));
    const unstaked = getUnstakeAmountByEthereumDataHex(form.transactionData);
    const amount = unstaked ? fromWei(unstaked).toEther() : (form.outputs[0]?.amount ?? '0');
    const pendingUnstake = selectPendingUnstakeByAccountKey(getState(), accountKey);
    // The device is kept free for this signing: who gives it up doesn't wait for a slow server.
    const callId = selectSigning(getState())?.callId;
    try {
      const call = await buildEthereumStakingCall(account, { stakeType, amount }, callId);
      if (takesMoreThan(transaction.feeLimit ?? call.gasLimit, call))
        return rejectWithValue(hasChanged('The pool needs more gas by now.'));
      if (stakeType === 'unstake' && isPositiveBalance(pendingUnstake))
        await requireUnstakable(
          account,
          new BigNumber(amount).plus(pendingUnstake).toFixed(),
          callId,
        );
    } catch (error) {
      return rejectWithValue(explain(error as Error));
    }
    const signed = await dispatch(
      signTransactionThunk({
        formState: form,
        precomposedTransaction: transaction,
        selectedAccount: account,
      }),
    );
    return signTransactionThunk.fulfilled.match(signed)
      ? signed.payload
      : rejectWithValue((signed.payload as SendFormError | undefined) ?? refuse('unknown-error'));
  },
);

/** Milliseconds between two looks at whether the user still wants to sign. */
const LOOK_AGAIN = 200;

/** Answers nothing once the signing is given up. The device waits for it, and a silent node takes its time. */
async function untilGivenUp<T>(work: Promise<T>, isWanted: () => boolean): Promise<T | undefined> {
  let timer: ReturnType<typeof setInterval> | undefined;
  const givenUp = new Promise<undefined>((resolve) => {
    timer = setInterval(() => !isWanted() && resolve(undefined), LOOK_AGAIN);
  });
  try {
    return await Promise.race([work, givenUp]);
  } finally {
    clearInterval(timer);
  }
}

export const signSolanaStakingTransactionThunk = createThunk<Signed, SignStaking, SendFailure>(
  `${STAKE_MODULE_PREFIX}/signSolanaStakingTransactionThunk`,
  async ({ accountKey, stakeType }, { dispatch, getState, rejectWithValue }) => {
    const reviewed = readReview({ getState }, accountKey);
    if (!reviewed) return rejectWithValue(refuse('There is no staking transaction.'));
    const { account, transaction, form } = reviewed;
    const prepared = await untilGivenUp(
      prepareSolanaStakingSignContext(getState(), {
        accountKey,
        stakeType,
        precomposedTransaction: transaction,
        form,
      }),
      () => selectIsSigningWanted(getState(), transaction),
    );
    if (!prepared) return rejectWithValue(refuse('The user has given it up.'));
    if (!prepared.ok)
      return rejectWithValue((prepared.hasChanged ? hasChanged : refuse)(prepared.message));
    const { txData, formState } = prepared.context;
    const shown = 'solanaTxMeta' in transaction ? transaction.solanaTxMeta : undefined;
    const { rentLamports } = txData.solanaTxMeta;
    // With a new epoch the same wish may bring another amount than the form has said.
    if (
      getSolanaStakeAmount(txData.solanaTxMeta, stakeType) !== transaction.outputs[0]?.amount ||
      (shown && shown.rentLamports !== rentLamports)
    )
      return rejectWithValue(hasChanged('The amount has changed since.'));
    const signed = await dispatch(
      signTransactionThunk({
        formState: { ...formState, transactionData: txData.txShim.serialize() },
        precomposedTransaction: transaction,
        selectedAccount: account,
      }),
    );
    return signTransactionThunk.fulfilled.match(signed)
      ? signed.payload
      : rejectWithValue((signed.payload as SendFormError | undefined) ?? refuse('unknown-error'));
  },
);
