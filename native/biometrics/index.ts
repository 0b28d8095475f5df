export { BiometricsIcon } from './BiometricsIcon';
export { BiometricOverlay, BiometricsModalRenderer } from './BiometricsModalRenderer';
export { BiometricsSvg } from './BiometricsSvg';
export {
  type BiometricsState,
  biometricsPersistWhitelist,
  biometricsSlice,
  selectBiometricsError,
  selectIsBiometricsEnabled,
  selectShouldUserBeAuthenticated,
} from './biometricsSlice';
export { AuthenticateError, BiometricsToggleResult } from './biometricsTypes';
export {
  authenticateUserThunk,
  handleBiometricsAppStateChangeThunk,
  toggleBiometricsSettingsThunk,
} from './commands';
export { useBiometricsSettings } from './useBiometricsSettings';
