import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { selectAnalyticsSessionId } from '@velto-common/analytics';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import {
  registerSentryNavigationContainer,
  reportStartupAppLoaded,
} from '@velto-native/error-reporting';
import {
  getActiveRouteName,
  IsNavigationReadyContext,
  navigationContainerRef,
  useReportEarnEntryToAnalytics,
  useReportSendFlowExitToAnalytics,
} from '@velto-native/navigation';
import { useNativeStyles } from '@velto-native/theme';
import { hideAsync as hideSplashScreen } from 'expo-splash-screen';
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { browserHistory, keepFlowsClosed } from './browserHistory';

/** Tells the analytics which screens the user goes through. */
function useReportRouteChanges() {
  const { analytics } = useServices(injectNativeAnalytics);
  const reportSendFlowExit = useReportSendFlowExitToAnalytics();
  const reportEarnEntry = useReportEarnEntryToAnalytics();
  const previousName = useRef<string>(undefined);
  const reportScreenChange = (currentScreen: string | undefined) => {
    const previousScreen = previousName.current;
    if (previousScreen && currentScreen)
      analytics.report({
        type: events.screenChangeEvent.name,
        payload: { previousScreen, currentScreen },
      });
  };
  return () => {
    const currentRouteName = getActiveRouteName(navigationContainerRef.getRootState());
    const currentRouteKey = navigationContainerRef.getCurrentRoute()?.key;
    if (currentRouteName !== previousName.current) {
      reportScreenChange(currentRouteName);
      reportSendFlowExit(currentRouteName);
    }
    reportEarnEntry({ currentRouteName, currentRouteKey, previousRouteName: previousName.current });
    previousName.current = currentRouteName;
  };
}

export function AppNavigation({ children }: { children: ReactNode }) {
  const { colors } = useNativeStyles().utils;
  const [isReady, setIsReady] = useState(false);
  const reportRouteChange = useReportRouteChanges();
  const theme = useMemo(
    () => ({
      ...DefaultTheme,
      colors: { ...DefaultTheme.colors, background: colors.surfaceFillPage },
    }),
    [colors],
  );
  const onReady = () => {
    setIsReady(true);
    if (navigationContainerRef.current) keepFlowsClosed(navigationContainerRef.current);
    registerSentryNavigationContainer(navigationContainerRef);
    reportRouteChange();
    hideSplashScreen();
  };
  // The app counts as loaded when its screens are there; before this id nothing may be reported.
  const isReportingStarted = useSelector(selectAnalyticsSessionId) !== undefined;
  useEffect(() => {
    if (isReady && isReportingStarted) reportStartupAppLoaded();
  }, [isReady, isReportingStarted]);
  return (
    <IsNavigationReadyContext value={isReady}>
      <NavigationContainer
        ref={navigationContainerRef}
        theme={theme}
        linking={browserHistory}
        documentTitle={{ formatter: () => 'Velto' }}
        onReady={onReady}
        onStateChange={reportRouteChange}
      >
        {children}
      </NavigationContainer>
    </IsNavigationReadyContext>
  );
}
