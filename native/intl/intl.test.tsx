// @vitest-environment jsdom
import { configureStore } from '@reduxjs/toolkit';
import { act, cleanup, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, describe, expect, it } from 'vitest';
import {
  getMessagesForLocale,
  IntlProvider,
  isTranslationKey,
  LANGUAGES,
  localeReducer,
  selectLocale,
  selectSupportedLanguageLocale,
  setAppLocaleCode,
  setAreDebugTranslationKeysDisplayed,
  Translation,
  useIntl,
  useOpenList,
} from '.';
import { findCatalogueFaults } from './catalogueFaults';
import { getTranslation, placeholdersOf } from './getTranslation';
import { setSystemLocaleCode } from './localeSlice';

afterEach(cleanup);

describe('the catalogues', () => {
  it.each(findCatalogueFaults())('ask for the same in $language as in English', (faults) => {
    expect(faults).toMatchObject({ unknown: [], changed: [] });
    // Screens come in English first; the other languages follow in one go.
    if (faults.missing.length) {
      console.warn(`${faults.language} lacks ${faults.missing.length}: see native/intl/missing.ts`);
    }
  });
});

describe('English texts outside of screens', () => {
  const get = getTranslation as (id: string, values?: Record<string, string | number>) => string;
  it('are filled, or refused', () => {
    expect(get('generic.buttons.cancel', {})).toBe('Cancel');
    expect(get('accountList.numberOfTokens', { numberOfTokens: 2 })).toBe('2 tokens');
    expect(() => get('accountList.numberOfTokens')).toThrow('expects value "numberOfTokens"');
    expect(() => get('generic.buttons')).toThrow('does not point to a string value!');
    expect(() => get('generic.nothing')).toThrow('"generic.nothing" not found in messages!');
  });

  it.each([
    ['{a} of {b}, {a}', ['a', 'b']],
    ['{count, plural, one {# thing} other {# things}}', ['count']],
    ['none', []],
  ])('of "%s" ask for %s', (template, names) => {
    expect(placeholdersOf(template)).toEqual(names);
  });

  it.each([
    ['generic.buttons.cancel', true],
    ['generic.buttons', false],
    ['nothing', false],
    [7, false],
  ])('know whether %s is one of their ids: %s', (value, isKey) => {
    expect(isTranslationKey(value)).toBe(isKey);
  });
});

const OpenList = () => useIntl().formatList(['BTC', 'ETH'], useOpenList());

describe('the language', () => {
  const stateOf = (phone: string) => ({
    locale: localeReducer(undefined, setSystemLocaleCode(phone)),
  });
  it.each([
    ['cs-CZ', 'cs-CZ'],
    ['de-AT', 'de-DE'],
    ['en-GB', 'en-US'],
    ['zh-Hans-SG', 'zh-CN'],
    ['zh-Hant-TW', 'en-US'],
    ['hu-HU', 'en-US'],
  ])("of a phone set to %s is %s, its numbers stay the phone's", (phone, language) => {
    expect(selectSupportedLanguageLocale(stateOf(phone))).toBe(language);
    expect(selectLocale(stateOf(phone))).toBe(phone);
  });

  it('changes the texts at once; what is not translated stays English', () => {
    const store = configureStore({ reducer: { locale: localeReducer } });
    const { container } = render(
      <Provider store={store}>
        <IntlProvider>
          <Translation id="accountList.numberOfTokens" values={{ numberOfTokens: 5 }} />
        </IntlProvider>
      </Provider>,
    );
    expect(container.textContent).toBe('5 tokens');
    act(() => void store.dispatch(setAppLocaleCode('cs-CZ')));
    expect(container.textContent).toBe('5 tokenů');
    expect(document.documentElement.lang).toBe('cs-CZ');
    act(() => void store.dispatch(setAreDebugTranslationKeysDisplayed(true)));
    expect(container.textContent).toBe('accountList.numberOfTokens');
  });

  it.each([
    ['en-US', 'BTC, ETH'],
    ['zh-CN', 'BTC和ETH'],
    ['ja-JP', 'BTC、ETH'],
  ] as const)('parts the names of a list that goes on, in %s', (locale, text) => {
    const store = configureStore({ reducer: { locale: localeReducer } });
    store.dispatch(setAppLocaleCode(locale));
    const { container } = render(
      <Provider store={store}>
        <IntlProvider>
          <OpenList />
        </IntlProvider>
      </Provider>,
    );
    expect(container.textContent).toBe(text);
  });

  it('is loaded once', () => {
    for (const language of Object.keys(LANGUAGES) as (keyof typeof LANGUAGES)[]) {
      expect(getMessagesForLocale(language)).toBe(getMessagesForLocale(language));
    }
  });
});
