export { BiometricsModalRenderer } from './BiometricsModalRenderer';
export {
  biometricsPersistWhitelist,
  biometricsSlice,
  selectIsBiometricsEnabled,
  selectShouldUserBeAuthenticated,
} from './biometricsSlice';
export { BiometricsToggleResult } from './biometricsTypes';
export { useBiometricsSettings } from './useBiometricsSettings';
