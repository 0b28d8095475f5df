export {
  AnimatedBox,
  AnimatedHStack,
  AnimatedPressable,
  AnimatedText,
  AnimatedView,
  AnimatedVStack,
} from './animated';
export {
  BannerFull,
  type BannerFullProps,
  BannerInline,
  type BannerInlineProps,
} from './Banner';
export { Box, type BoxProps, HStack, type StackProps, VStack } from './Box';
export {
  Button,
  ButtonAccessoryView,
  ButtonIcon,
  type ButtonProps,
  IconButton,
  type IconButtonProps,
} from './Button';
export type { Spacing } from './boxStyle';
export {
  BUTTON_INTENTS,
  BUTTON_PRIORITIES,
  BUTTON_SIZES,
  type ButtonPriority,
  type ButtonSize,
  getButtonColors,
  TEXT_BUTTON_SIZES,
  type UiIntent,
} from './buttonColors';
export { AnimatedContainerCard, Card, type CardProps } from './Card';
export { Divider } from './Divider';
export { Loader } from './Loader';
export { Pictogram, type PictogramProps, type PictogramVariant } from './Pictogram';
export { PressableOpacity, type PressableOpacityProps } from './PressableOpacity';
export {
  ENDLESS_ANIMATION_VALUE,
  pressTimingConfig,
  useButtonPressAnimatedStyle,
} from './pressAnimation';
export {
  ACCESSIBILITY_FONTSIZE_MULTIPLIER,
  resetLetterSpacingOnAndroidStyle,
  TEXT_MAX_FONT_MULTIPLIER,
  Text,
  type TextProps,
} from './Text';
export { TextButton, type TextButtonProps } from './TextButton';
