import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { atomWithUnecryptedStorage } from '@velto-native/storage';
import { useAtom, useAtomValue } from 'jotai';
import { useCallback } from 'react';
import { useColorScheme } from 'react-native';
import type { ColorScheme } from './colors';

export type UserColorScheme = ColorScheme | 'system';

const userColorSchemeAtom = atomWithUnecryptedStorage<UserColorScheme>('colorScheme', 'system');

/** Follows the phone while the app runs; a phone that does not say gets the light scheme. */
export const useSystemColorScheme = (): ColorScheme =>
  useColorScheme() === 'dark' ? 'dark' : 'standard';

export function useActiveColorScheme(): ColorScheme {
  const chosen = useAtomValue(userColorSchemeAtom);
  const system = useSystemColorScheme();
  return chosen === 'dark' || chosen === 'standard' ? chosen : system;
}

export function useUserColorScheme() {
  const [userColorScheme, store] = useAtom(userColorSchemeAtom);
  const { analytics } = useServices(injectNativeAnalytics);
  const setUserColorScheme = useCallback(
    (theme: UserColorScheme) => {
      store(theme);
      analytics.report({ type: events.settingsChangeThemeEvent.name, payload: { theme } });
    },
    [store, analytics],
  );
  return { userColorScheme, setUserColorScheme };
}
