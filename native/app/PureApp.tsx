/*
 * Builds the whole app from its services and parts: window frame, styles, fonts, store,
 * translations, queries and finally the screens. A failed start takes another branch that draws
 * the failure screen with little more than the store and translations. `Screens` sits innermost
 * because it reads the store, and it decides whether the app is covered by a stop message or the
 * lock. Two error boundaries catch what goes wrong while drawing, one outside the store and one
 * within it.
 */
import { selectActiveKillswitchMessage } from '@velto-common/message-system';
import { type Services, useSelector } from '@velto-common/redux-utils';
import { BottomSheetProvider } from '@velto-native/atoms';
import { selectShouldUserBeAuthenticated } from '@velto-native/biometrics';
import { DeviceManagerHost } from '@velto-native/device-manager';
import { ErrorBoundary } from '@velto-native/error-reporting';
import { FormatterProvider } from '@velto-native/formatters';
import { FontsProvider } from '@velto-native/icons';
import { IntlProvider, StatelessIntlProvider } from '@velto-native/intl';
import { useActiveColorScheme, useNativeStyles } from '@velto-native/theme';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { useAtomValue } from 'jotai';
import { useEffect } from 'react';
import { AppState, View } from 'react-native';
import { SystemBars } from 'react-native-edge-to-edge';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider as StateProvider } from 'react-redux';
import { BannersRenderer } from './banners/BannersRenderer';
import { Coverable } from './Coverable';
import { CrashScreen } from './CrashScreen';
import { Covers, ModalsRenderer } from './ModalsRenderer';
import { AppNavigation } from './navigation/AppNavigation';
import { RootNavigator } from './navigation/RootNavigator';
import type { AppParts } from './parts';
import { PartsProvider } from './partsContext';
import { StoreProvider, StylesProvider } from './providers';
import { QueriesProvider } from './queries';
import { StartFailureScreen, startFailureAtom } from './StartFailureScreen';
import { ToastNotifications } from './toastNotifications';
import { useRefreshRemoteMessages } from './useRefreshRemoteMessages';
import { useResumeHeldStart } from './useResumeHeldStart';

/** What waits to be written is written when the user leaves: the phone may end the app any time. */
function useKeepStateWhenLeaving({ storePersistor }: Services) {
  useEffect(() => {
    // Any state but `active` counts as leaving, so a flush can come twice on the way to the
    // background, first for `inactive` and then for `background`.
    const { remove } = AppState.addEventListener('change', (state) => {
      if (state !== 'active') storePersistor.flush();
    });
    // Takes the listener off on unmount or when the persistor changes, so that an old one is not
    // flushed any more.
    return remove;
  }, [storePersistor]);
}

// On a tablet or in a wide window the app stays as wide as one can read.
const MOST_WIDTH = 640;

function Screens() {
  useResumeHeldStart();
  useRefreshRemoteMessages();
  const { colors } = useNativeStyles().utils;
  // What shows beside and behind the screens: a window's margins, a turning phone.
  useEffect(() => {
    setBackgroundColorAsync(colors.surfaceFillPage);
  }, [colors]);
  // Either reason covers the screens, and both have to be gone before they can be used again.
  const isStopped = useSelector(selectActiveKillswitchMessage) !== undefined;
  const isLocked = useSelector(selectShouldUserBeAuthenticated);
  // The covers are siblings of the covered part and come after it: inside it they would be
  // untouchable themselves, and before it they would lie underneath. The screens stay mounted
  // while covered, so unlocking brings them back as they were, and alerts and toasts are covered
  // with them.
  return (
    <>
      <Coverable isCovered={isStopped || isLocked}>
        <BottomSheetProvider>
          <View style={{ flex: 1, backgroundColor: colors.surfaceFillPage }}>
            <BannersRenderer />
            <View style={{ flex: 1 }} testID="@app/screens">
              <AppNavigation>
                <RootNavigator />
              </AppNavigation>
            </View>
          </View>
          <DeviceManagerHost />
          <ToastNotifications />
          <ModalsRenderer />
        </BottomSheetProvider>
      </Coverable>
      <Covers />
    </>
  );
}

type PureAppProps = { services: Services; parts: AppParts };

/**
 * The outer boundary also catches errors from the store and translation providers, so its crash
 * screen brings translations that need neither. The inner one lies within `IntlProvider` and
 * catches what the screens and the providers around them throw, leaving the store mounted.
 */
export function PureApp({ services, parts }: PureAppProps) {
  // Read from an atom outside the store's provider, so a failure that is set later still swaps the
  // running app for the failure screen.
  const startFailure = useAtomValue(startFailureAtom);
  // The bar style names the colour of the icons, not of the background, so a dark scheme asks for
  // `light`.
  const isDark = useActiveColorScheme() === 'dark';
  // Called above the branch, so pending state is written on leaving even while the failure screen
  // shows.
  useKeepStateWhenLeaving(services);
  return (
    <GestureHandlerRootView
      style={{ flex: 1, width: '100%', maxWidth: MOST_WIDTH, marginHorizontal: 'auto' }}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <SystemBars style={isDark ? 'light' : 'dark'} />
        <StylesProvider>
          <FontsProvider>
            <ErrorBoundary
              fallback={
                <StatelessIntlProvider>
                  <CrashScreen />
                </StatelessIntlProvider>
              }
            >
              {startFailure ? (
                <StateProvider store={services.store}>
                  <IntlProvider>
                    <StartFailureScreen error={startFailure} />
                  </IntlProvider>
                </StateProvider>
              ) : (
                <StoreProvider services={services}>
                  <IntlProvider>
                    <ErrorBoundary fallback={<CrashScreen />}>
                      <PartsProvider value={parts}>
                        <FormatterProvider>
                          <QueriesProvider>
                            <Screens />
                          </QueriesProvider>
                        </FormatterProvider>
                      </PartsProvider>
                    </ErrorBoundary>
                  </IntlProvider>
                </StoreProvider>
              )}
            </ErrorBoundary>
          </FontsProvider>
        </StylesProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}
