export {
  checkIsActiveRouteAnyOf,
  checkIsDeviceOnboardingFocused,
  checkIsHomeStackFocused,
  checkIsRouteAnyOf,
  getActiveRouteName,
  navigationContainerRef,
} from './activeRoute';
export { ChoiceFooter } from './ChoiceFooter';
export { useDynamicHeader } from './dynamicHeader';
export { KeyboardToolbar, KeyboardToolbarHost, KeyboardToolbarPortal } from './KeyboardToolbar';
export { LoadingSuccessScreen } from './LoadingSuccessScreen';
export {
  useDisableIOSGesture,
  useInterceptNativeNavigation,
  useNavigationRemoveActionInterceptor,
  useOverrideBackNavigation,
} from './leaving';
export {
  useIsConnectPopupOpened,
  useLastRouteName,
  useNavigateHome,
  useNavigateToInitialScreen,
  useNavigateToTransactionDetail,
  useNavigationDevTools,
  useNavigationRouteMatch,
} from './moving';
export { IsNavigationReadyContext } from './navigationReady';
export * from './params';
export {
  isEarnEntryOverlayRoute,
  type RouteChange,
  useReportEarnEntryToAnalytics,
  useReportSendFlowExitToAnalytics,
} from './reporting';
export * from './routes';
export {
  Screen,
  type ScreenProps,
  ScrollToEndOnMount,
  useIsBottomInsetApplicable,
  useScrollView,
} from './Screen';
export {
  DynamicScreenHeader,
  type DynamicScreenHeaderProps,
  GoBackIcon,
  isScreenHeaderPropDynamic,
  ScreenHeader,
  ScreenHeaderContent,
  type ScreenHeaderProps,
} from './ScreenHeader';
export { stackNavigationOptionsConfig } from './stackOptions';
export { useAndroidNavigationBarStyle } from './useAndroidNavigationBarStyle';
