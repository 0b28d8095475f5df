import { useAlert } from '@velto-native/alerts';
import { navigationContainerRef } from '@velto-native/navigation';
import { useEffect } from 'react';

/**
 * A browser's back button moves the screens below an alert, which has nothing to say to the next one. They
 * move within the browser's event then; when the app itself goes back, the browser hears of it later.
 */
export function useCloseAlertOnBack(): void {
  const { hideAlert } = useAlert();
  useEffect(
    () =>
      navigationContainerRef.addListener('state', () => {
        if (window.event?.type === 'popstate') hideAlert();
      }),
    [hideAlert],
  );
}
