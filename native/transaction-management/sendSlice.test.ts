// @vitest-environment jsdom
import { createTestStore } from '@velto-common/redux-utils/testing';
import {
  composeSendFormTransactionFeeLevelsThunk,
  selectSendFormDraftByKey,
  sendFormActions,
} from '@velto-common/send';
import type { PrecomposedTransactionError } from '@velto-common/wallet-types';
import { createForm } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { selectFeeLevels, transactionManagementActions } from '.';
import { prepareSendFormReducer } from './state';

const start = () => createTestStore({ reducers: { send: prepareSendFormReducer({} as never) } });
const formState = createForm([], { destinationTag: '7' });
const level = (error: string): PrecomposedTransactionError => ({ type: 'error', error });

it('keeps the draft of a coin apart from those of its tokens', () => {
  const { dispatch, getState } = start();
  const draftOf = (tokenContract?: string) =>
    selectSendFormDraftByKey(getState(), 'account', tokenContract)?.destinationTag;
  dispatch(sendFormActions.storeDraft({ accountKey: 'account', formState }));
  dispatch(
    sendFormActions.storeDraft({
      accountKey: 'account',
      tokenContract: '0xa',
      formState: { ...formState, destinationTag: '8' },
    }),
  );
  expect([draftOf(), draftOf('0xa'), draftOf('0xb')]).toEqual(['7', '8', undefined]);
  dispatch(sendFormActions.removeDraft({ accountKey: 'account' }));
  expect([draftOf(), draftOf('0xa')]).toEqual([undefined, '8']);
});

it('replaces all fee levels, or the custom one alone', () => {
  const { dispatch, getState } = start();
  const { storeFeeLevels, storeCustomFeeLevel, clearFeeLevels } = transactionManagementActions;
  dispatch(storeFeeLevels({ feeLevels: { normal: level('a') } }));
  dispatch(storeCustomFeeLevel({ feeLevel: level('b') }));
  expect(selectFeeLevels(getState())).toEqual({ normal: level('a'), custom: level('b') });
  dispatch(storeFeeLevels({ feeLevels: { high: level('c') } }));
  expect(selectFeeLevels(getState())).toEqual({ high: level('c') });
  dispatch(clearFeeLevels());
  expect(selectFeeLevels(getState())).toEqual({});
});

it('keeps the last failure until the next attempt', () => {
  const { dispatch, getState } = start();
  const { pending, rejected } = composeSendFormTransactionFeeLevelsThunk;
  const args = {} as never;
  const failure = { error: 'fee-levels-compose-failed' } as const;
  dispatch(rejected(null, 'id', args, failure));
  expect(getState().send.error).toEqual(failure);
  dispatch(pending('id', args));
  expect(getState().send.error).toBeNull();
  dispatch(rejected(new Error('thrown'), 'id', args));
  expect(getState().send.error).toBeNull();
});
