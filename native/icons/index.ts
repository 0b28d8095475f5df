export { FontsProvider } from './FontsProvider';
export {
  Icon,
  type IconColor,
  type IconName,
  type IconProps,
  type IconSize,
  iconNames,
  MAX_FONT_SIZE_MULTIPLIER,
  MOBILE_ICON_FONT_NAME,
} from './Icon';
