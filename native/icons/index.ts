export { CryptoIconWithPercentage } from './CryptoIconWithPercentage';
export { createCoinImageName, getAssetLogoUrl, getNativeAssetIconSymbol } from './coinImages';
export { DeviceModelIcon, deviceModelToIconName } from './DeviceModelIcon';
export { FontsProvider } from './FontsProvider';
export { genericTokenIcon } from './genericToken';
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
export { NetworkIcon } from './NetworkIcon';
export { PaymentMethodIcon, PaymentMethodLogo, paymentMethodLogos } from './PaymentMethodIcon';
export {
  TokenIcon,
  TokenIconPlaceholder,
  type TokenIconProps,
  type TokenIconSize,
  tokenIconSizes,
} from './TokenIcon';
