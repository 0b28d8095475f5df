import { captureException } from '@korvel/utils';
import { getTransactionCreatedEventPayload } from '@velto-common/analytics';
import { selectIsMevProtected } from '@velto-common/mev';
import { type CommandApi, createThunk } from '@velto-common/redux-utils';
import {
  type PushResult,
  pushSendFormTransactionThunk,
  type SendFailure,
  type SigningSubject,
  selectSendFormDraftByKey,
  selectSigning,
  selectUnsettledSignings,
} from '@velto-common/send';
import type { Account, FormState, SendFormError } from '@velto-common/wallet-types';
import { findToken } from '@velto-common/wallet-utils';
import { events } from '@velto-native/analytics';
import { addTransactionLabelingThunk } from '@velto-native/transaction-management/state';
import { SEND_MODULE_PREFIX } from './prefix';

type Arguments = {
  selectedAccount: Account;
  wasAppLeftDuringReview: boolean;
  tokenContract?: string;
};

const NOTHING_CAME_BACK: SendFormError = {
  error: 'push-transaction-failed',
  metadata: {
    success: false,
    error: { message: 'Payload is undefined.', code: 'Failure_UnknownCode' },
  },
};

type Sent = { txId?: string; isCertain: boolean; draft?: FormState; what?: SigningSubject };

/** What the user wrote beside the payment, and what we may know of it. */
async function follow(
  { txId, isCertain, draft, what }: Sent,
  { selectedAccount, wasAppLeftDuringReview, tokenContract }: Arguments,
  { dispatch, extra }: Pick<CommandApi, 'dispatch' | 'extra'>,
): Promise<void> {
  const { symbol, tokens } = selectedAccount;
  if (!draft || !txId) return;
  // After a lost answer the payment may arrive all the same, and nobody can write its labels again.
  await dispatch(addTransactionLabelingThunk({ selectedAccount, txId, what }));
  if (!isCertain) return;
  const tokenSymbol = findToken(tokens, tokenContract)?.symbol;
  const { analytics } = extra.services;
  analytics.report({
    type: events.sendTransactionDispatchedEvent.name,
    payload: {
      symbol,
      tokenAddresses: tokenContract ? [tokenContract] : undefined,
      tokenSymbols: tokenSymbol ? [tokenSymbol] : undefined,
      outputsCount: draft.outputs.length,
      selectedFee: draft.selectedFee ?? 'normal',
      hasDestinationTag: draft.destinationTag !== undefined && draft.destinationTag !== null,
      wasAppLeftDuringReview,
    },
  });
  analytics.report({
    type: events.transactionCreatedEvent.name,
    payload: getTransactionCreatedEventPayload({
      action: 'sent',
      account: selectedAccount,
      precomposedForm: draft,
      tokens: tokenSymbol ?? '',
    }),
  });
}

export const sendTransactionThunk = createThunk<PushResult, Arguments, SendFailure>(
  `${SEND_MODULE_PREFIX}/sendTransactionThunk`,
  async (args, { rejectWithValue, ...api }) => {
    const state = api.getState();
    const isMevProtectionEnabled = selectIsMevProtected(state);
    const { selectedAccount, tokenContract } = args;
    // Users who leave a slow server take both out of the store.
    const draft = selectSendFormDraftByKey(state, selectedAccount.key, tokenContract);
    const { what, signed } = selectSigning(state) ?? {};
    const pushed = await api.dispatch(
      pushSendFormTransactionThunk({ selectedAccount, isMevProtectionEnabled }),
    );
    const result = pushed.payload as PushResult | SendFormError | undefined;
    if (!result) return rejectWithValue(NOTHING_CAME_BACK);
    const isCertain = 'success' in result;
    const unsettled = selectUnsettledSignings(api.getState(), selectedAccount.key);
    const txId = isCertain
      ? result.payload.txid
      : unsettled.find((one) => one.signed.tx === signed?.tx)?.signed.txid;
    // A label or a report that fails must not make the payment look unsent.
    const sent = { txId, isCertain, draft, what };
    await follow(sent, args, api).catch((error) => captureException(error));
    return isCertain ? result : rejectWithValue(result);
  },
);
