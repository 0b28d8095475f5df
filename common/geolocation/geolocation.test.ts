import { createTestStore } from '@velto-common/redux-utils/testing';
import { afterEach, expect, it, vi } from 'vitest';
import { fetchCountryCodeThunk, geolocationReducer, selectCountryCode } from '.';

afterEach(() => vi.restoreAllMocks());

it.each([
  ['{"country":" cz "}', 'CZ'],
  ['{"country":5}', null],
  ['not JSON', null],
])('an answer of %s gives %s', async (answer, code) => {
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(answer));
  const { dispatch, getState } = createTestStore({ reducers: { geolocation: geolocationReducer } });
  await dispatch(fetchCountryCodeThunk()).unwrap();
  expect(selectCountryCode(getState())).toBe(code);
});
