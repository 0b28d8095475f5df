export {
  checkIsActiveRouteAnyOf,
  checkIsDeviceOnboardingFocused,
  checkIsHomeStackFocused,
  checkIsRouteAnyOf,
  getActiveRouteName,
  navigationContainerRef,
} from './activeRoute';
export {
  useDisableIOSGesture,
  useInterceptNativeNavigation,
  useNavigationRemoveActionInterceptor,
  useOverrideBackNavigation,
} from './leaving';
export {
  useLastRouteName,
  useNavigateToInitialScreen,
  useNavigateToTransactionDetail,
  useNavigationDevTools,
  useNavigationRouteMatch,
} from './moving';
export * from './params';
export * from './routes';
export { stackNavigationOptionsConfig } from './stackOptions';
