import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';
import {
  DEFAULT_LOCALE,
  isLanguageCode,
  type LanguageCode,
  toSupportedLanguage,
} from './languages';

export type AppLocaleCode = 'system' | LanguageCode;

export type LocaleState = {
  /** What the user chose. */
  appLocaleCode: AppLocaleCode;
  /** What the phone is set to. */
  systemLocaleCode: string;
  areDebugTranslationKeysDisplayed: boolean;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    locale: LocaleState;
  }
}

const initialState: LocaleState = {
  appLocaleCode: 'system',
  systemLocaleCode: DEFAULT_LOCALE,
  areDebugTranslationKeysDisplayed: false,
};

const localeSlice = createSlice({
  name: 'locale',
  initialState,
  reducers: {
    setAppLocaleCode: (state, { payload }: PayloadAction<AppLocaleCode>) => {
      state.appLocaleCode = payload;
    },
    setSystemLocaleCode: (state, { payload }: PayloadAction<string>) => {
      state.systemLocaleCode = payload;
    },
    setAreDebugTranslationKeysDisplayed: (state, { payload }: PayloadAction<boolean>) => {
      state.areDebugTranslationKeysDisplayed = payload;
    },
  },
});

export const localeReducer = localeSlice.reducer;
export const { setAppLocaleCode, setSystemLocaleCode, setAreDebugTranslationKeysDisplayed } =
  localeSlice.actions;

type LocaleRootState = Pick<RootState, 'locale'>;

export const selectAppLocaleCode = (state: LocaleRootState) => state.locale.appLocaleCode;
export const selectAreDebugTranslationKeysDisplayed = (state: LocaleRootState) =>
  state.locale.areDebugTranslationKeysDisplayed;

/** The tag that numbers and dates follow: also one whose texts the app does not have. */
export const selectLocale = ({ locale }: LocaleRootState): string =>
  isLanguageCode(locale.appLocaleCode) ? locale.appLocaleCode : locale.systemLocaleCode;

export const selectSupportedLanguageLocale = (state: LocaleRootState): LanguageCode =>
  toSupportedLanguage(selectLocale(state));
