export {
  type UserColorScheme,
  useActiveColorScheme,
  useSystemColorScheme,
  useUserColorScheme,
} from './colorScheme';
export type { ColorScheme, ColorToken } from './colors';
export { textFonts } from './fonts';
export {
  nativeSpacings,
  type RadiusToken,
  type SpacingToken,
  type TypographyVariant,
  typographyStylesBase,
  zIndices,
} from './scales';
export {
  createRenderer,
  mergeNativeStyleObjects,
  type NativeStyleObject,
  prepareNativeStyle,
  StylesProvider,
  useNativeStyles,
} from './styles';
export { TextScaleProvider, useIsTextLarge, useReadingScale, useTextScale } from './textScale';
export { isDarkColor, prepareNativeTheme, type ThemeUtils } from './theme';
