// @vitest-environment jsdom
import { renderHook } from '@testing-library/react';
import { ServicesProvider } from '@velto-common/redux-utils';
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { useQuotesInvalidator } from './useQuotesInvalidator';

it('drops what a form no longer asks for, and all of it when the form closes', () => {
  const dispatch = vi.fn();
  const abort = vi.fn();
  const debounce = vi.fn();
  const fixed = {
    quotesPromiseRef: { current: { abort } },
    debounce,
    getClearRequestAction: () => ({ type: 'clearRequest' }),
    getClearStateAction: () => ({ type: 'clearState' }),
  };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ServicesProvider services={{ dispatch } as never}>{children}</ServicesProvider>
  );
  const valid = { isFormValid: true, isLoading: true, anyQuotesLoaded: true };
  const { rerender, unmount } = renderHook(
    (state: typeof valid) => useQuotesInvalidator({ ...fixed, ...state }),
    { wrapper, initialProps: valid },
  );
  expect([dispatch, abort, debounce].flatMap(({ mock }) => mock.calls)).toEqual([]);
  rerender({ ...valid, isFormValid: false });
  rerender({ ...valid, isFormValid: false });
  expect(debounce).toHaveBeenCalledTimes(1);
  expect(abort.mock.calls).toEqual([['Invalidating quotes']]);
  expect(dispatch.mock.calls).toEqual([[{ type: 'clearRequest' }]]);
  unmount();
  expect(abort).toHaveBeenLastCalledWith('Component unmounted');
  expect(dispatch).toHaveBeenLastCalledWith({ type: 'clearState' });
});
