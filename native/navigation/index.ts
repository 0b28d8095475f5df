export {
  checkIsActiveRouteAnyOf,
  checkIsDeviceOnboardingFocused,
  checkIsHomeStackFocused,
  checkIsRouteAnyOf,
  getActiveRouteName,
  navigationContainerRef,
} from './activeRoute';
export { ChoiceFooter } from './ChoiceFooter';
export { createNativeStackNavigator } from './createStack';
export { LoadingSuccessScreen } from './LoadingSuccessScreen';
export { useInterceptNativeNavigation, useNavigationRemoveActionInterceptor } from './leaving';
export {
  useCloseFlow,
  useIsConnectPopupOpened,
  useLastRouteName,
  useNavigateHome,
  useNavigateToInitialScreen,
  useNavigateToTransactionDetail,
} from './moving';
export { IsNavigationReadyContext } from './navigationReady';
export * from './params';
export { useReportEarnEntryToAnalytics, useReportSendFlowExitToAnalytics } from './reporting';
export * from './routes';
export { Screen, type ScreenProps, useIsBottomInsetApplicable } from './Screen';
export {
  DynamicScreenHeader,
  type DynamicScreenHeaderProps,
  GoBackIcon,
  ScreenHeader,
} from './ScreenHeader';
export { StillWhileCovered } from './StillWhileCovered';
export { ScrollToEndOnMount, useScrollView } from './scrollView';
export { stackNavigationOptionsConfig } from './stackOptions';
