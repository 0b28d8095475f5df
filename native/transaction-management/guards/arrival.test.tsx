// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { sendFormActions, type UnsettledSigning } from '@velto-common/send';
import { createFinalTransaction, createForm } from '@velto-common/wallet-utils/testing';
import { alertAtom } from '@velto-native/alerts';
import { Provider as AtomsProvider, createStore } from 'jotai';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, expect, it } from 'vitest';
import { prepareSendFormReducer } from '../sendSlice';
import { LOST_ANSWER, useLeadOnOnceArrived } from './arrival';
import { useTxValidityTimer } from './useTxValidityTimer';

afterEach(cleanup);

const signed = { tx: '00', symbol: 'xrp', txid: 'id' } as const;

type ReviewProps = { isSending: boolean; leadOn: (txid: string) => void };

function useReview({ isSending, leadOn }: ReviewProps) {
  useLeadOnOnceArrived({ isSending, leadOn });
  useTxValidityTimer({
    createdTimestamp: 0,
    validUntil: { time: 1 },
    isBroadcasting: isSending,
    isTransactionAlreadySigned: true,
    onRetry: () => {},
    onCancel: () => {},
  });
}

function renderReview() {
  const reducers = { send: prepareSendFormReducer({} as never) };
  const { store, dispatch, getState } = createTestStore({ reducers });
  dispatch(
    sendFormActions.storePrecomposedTransaction({
      accountKey: 'rAddress-xrp-session',
      formState: createForm([]),
      precomposedTransaction: createFinalTransaction({}),
      validUntil: { time: 1 },
    }),
  );
  dispatch(sendFormActions.storeSignedTransaction({ serializedTx: signed }));
  const signing = getState().send.signings.own as UnsettledSigning;
  dispatch(sendFormActions.signingHandedOver({ ...signing, signed, sentAt: 0 }));
  dispatch(sendFormActions.signingSent('id'));

  const atoms = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AtomsProvider store={atoms}>
      <Provider store={store}>{children}</Provider>
    </AtomsProvider>
  );
  const ways: string[] = [];
  const leadOn = (txid: string) => {
    ways.push(txid);
    dispatch(sendFormActions.dispose());
  };
  const review = renderHook(useReview, { wrapper, initialProps: { isSending: true, leadOn } });
  const arrive = () =>
    act(() => void dispatch(sendFormActions.signingSettled({ txid: 'id', isUntold: true })));
  const endSending = () => review.rerender({ isSending: false, leadOn });
  return { endSending, arrive, ways, getAlert: () => atoms.get(alertAtom) };
}

it('says nothing of the time that is up when a payment has arrived whose answer gets lost', () => {
  const { endSending, arrive, ways, getAlert } = renderReview();
  arrive();
  expect(ways).toEqual([]);
  endSending();
  expect(ways).toEqual(['id']);
  expect(getAlert()).toBeNull();
});

it('closes what was said of a lost answer, or of the time, once the payment has arrived', () => {
  const { endSending, arrive, ways, getAlert } = renderReview();
  endSending();
  expect(getAlert()?.type).toBe(LOST_ANSWER);
  arrive();
  expect(ways).toEqual(['id']);
  expect(getAlert()).toBeNull();
});
