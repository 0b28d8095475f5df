import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { type ReactNode, useContext, useState } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider, ReactReduxContext } from 'react-redux';
import { getEnglishMessages } from './catalogue';
import { DEFAULT_LOCALE } from './languages';
import { localeReducer } from './localeSlice';

/** English texts for a component that stands alone; brings a store where there is none. */
export function IntlProviderForTests({ children }: { children?: ReactNode }) {
  const hasStore = useContext(ReactReduxContext) !== null;
  const [store] = useState(() =>
    hasStore ? null : configureStore({ reducer: combineReducers({ locale: localeReducer }) }),
  );
  const texts = (
    <IntlProvider locale={DEFAULT_LOCALE} messages={getEnglishMessages()}>
      {children}
    </IntlProvider>
  );
  return store ? <Provider store={store}>{texts}</Provider> : texts;
}
