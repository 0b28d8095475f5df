// @vitest-environment jsdom
import { configureStore } from '@reduxjs/toolkit';
import { cleanup, renderHook } from '@testing-library/react';
import { alertAtom } from '@velto-native/alerts';
import { Provider as AtomsProvider, createStore } from 'jotai';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, expect, it } from 'vitest';
import { useCloseOutdatedAlert, useShowReviewCancellationAlert } from './cancellationAlert';

afterEach(cleanup);

it.each([
  ['goes with its own review', 'outside', false],
  ['stays open when the review below it ends', 'own', true],
] as const)('the question whether to refuse a site’s request %s', (_, ended, isOpen) => {
  const send = { signings: { own: {}, outside: {} } };
  const store = configureStore({ reducer: { send: () => send } });
  const atoms = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AtomsProvider store={atoms}>
      <Provider store={store}>{children}</Provider>
    </AtomsProvider>
  );
  const review = renderHook(() => useCloseOutdatedAlert(ended, true), { wrapper });
  const { result } = renderHook(() => useShowReviewCancellationAlert('outside'), { wrapper });
  result.current();
  review.unmount();
  expect(atoms.get(alertAtom) !== null).toBe(isOpen);
});
