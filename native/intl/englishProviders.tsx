import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { type ReactNode, useContext, useState } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider, ReactReduxContext } from 'react-redux';
import { getEnglishMessages } from './catalogue';
import { DEFAULT_LOCALE } from './languages';
import { localeReducer } from './localeSlice';

type Props = { children?: ReactNode };

const EnglishTexts = ({ children }: Props) => (
  <IntlProvider locale={DEFAULT_LOCALE} messages={getEnglishMessages()}>
    {children}
  </IntlProvider>
);

/** English texts that depend on no state: for when the state itself cannot be read. */
export function StatelessIntlProvider({ children }: Props) {
  const [store] = useState(() =>
    configureStore({ reducer: combineReducers({ locale: localeReducer }) }),
  );
  return (
    <Provider store={store}>
      <EnglishTexts>{children}</EnglishTexts>
    </Provider>
  );
}

/** English texts for a component that stands alone; brings a store where there is none. */
export const IntlProviderForTests = ({ children }: Props) =>
  useContext(ReactReduxContext) === null ? (
    <StatelessIntlProvider>{children}</StatelessIntlProvider>
  ) : (
    <EnglishTexts>{children}</EnglishTexts>
  );
