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

type Sent = { txId: string; draft?: FormState; what?: SigningSubject };

/** What the user wrote beside the payment, and what we may know of it. */
async function follow(
  { txId, draft, what }: Sent,
  { selectedAccount, wasAppLeftDuringReview, tokenContract }: Arguments,
  { dispatch, extra }: Pick<CommandApi, 'dispatch' | 'extra'>,
): Promise<void> {
  const { symbol, tokens } = selectedAccount;
  if (!draft) return;
  await dispatch(addTransactionLabelingThunk({ selectedAccount, txId, what }));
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
    const what = selectSigning(state)?.what;
    const pushed = await api.dispatch(
      pushSendFormTransactionThunk({ selectedAccount, isMevProtectionEnabled }),
    );
    const result = pushed.payload as PushResult | SendFormError | undefined;
    if (!result) return rejectWithValue(NOTHING_CAME_BACK);
    if (!('success' in result)) return rejectWithValue(result);
    // The payment is out: a label or a report that fails must not make it look unsent.
    const sent = { txId: result.payload.txid, draft, what };
    await follow(sent, args, api).catch((error) => captureException(error));
    return result;
  },
);
