export { CryptoIconWithPercentage } from './CryptoIconWithPercentage';
export { DeviceModelIcon, deviceModelToIconName } from './DeviceModelIcon';
export { FontsProvider } from './FontsProvider';
export { Icon, type IconColor, type IconName, type IconSize, iconNames } from './Icon';
export { NetworkIcon } from './NetworkIcon';
export { PaymentMethodIcon } from './PaymentMethodIcon';
export {
  TokenIcon,
  TokenIconPlaceholder,
  type TokenIconProps,
  type TokenIconSize,
  tokenIconSizes,
} from './TokenIcon';
