export { TokenSettingsBottomSheet } from './TokenSettingsBottomSheet';
