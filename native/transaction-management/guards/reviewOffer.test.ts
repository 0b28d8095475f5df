import { createTestStore } from '@velto-common/redux-utils/testing';
import { sendFormActions, type UnsettledSigning } from '@velto-common/send';
import { createFinalTransaction, createForm } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { prepareSendFormReducer } from '../sendSlice';
import { selectReviewOffer } from './reviewOffer';

const accountKey = 'xpub-btc-session';
const SIGNED = { tx: '00', symbol: 'btc' } as const;

function startReview() {
  const reducers = { send: prepareSendFormReducer({} as never) };
  const { dispatch, getState } = createTestStore({ reducers });
  const ask = () =>
    dispatch(
      sendFormActions.storePrecomposedTransaction({
        accountKey,
        formState: createForm([]),
        precomposedTransaction: createFinalTransaction({}),
        flow: 'stake',
      }),
    );
  const sign = () => dispatch(sendFormActions.storeSignedTransaction({ serializedTx: SIGNED }));
  const writeDown = () => {
    const signing = getState().send.signings.own as UnsettledSigning;
    const signed = { ...SIGNED, txid: 'id' };
    dispatch(sendFormActions.signingHandedOver({ ...signing, signed, sentAt: 0 }));
  };
  const offer = () => selectReviewOffer(getState(), { flow: 'stake', accountKey });
  return { dispatch, getState, ask, sign, writeDown, offer };
}

it('offers to cancel until the bytes leave the phone, and again once a server has refused them', () => {
  const { dispatch, getState, ask, sign, writeDown, offer } = startReview();
  const seen = [offer()];
  for (const step of [ask, sign, writeDown]) {
    step();
    seen.push(offer());
  }
  expect(seen).toEqual(['nothing', 'cancel', 'cancel', 'cancel']);
  expect(selectReviewOffer(getState(), { flow: 'send' })).toBe('nothing');
  dispatch(sendFormActions.signingSent('id'));
  expect(offer()).toBe('leave');
  dispatch(sendFormActions.signingSettled({ txid: 'id', isRefused: true }));
  expect(offer()).toBe('cancel');
});

it('offers no cancelling while a payment that has arrived is still shown, nor of the same one signed again', () => {
  const { dispatch, ask, sign, writeDown, offer } = startReview();
  for (const step of [ask, sign, writeDown]) step();
  dispatch(sendFormActions.signingSent('id'));
  ask();
  sign();
  expect(offer()).toBe('leave');
  dispatch(sendFormActions.signingSettled({ txid: 'id' }));
  expect(offer()).toBe('leave');
});
