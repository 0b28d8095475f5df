export {
  AccordionContent,
  AccordionItem,
  AccordionItemList,
  AccordionItemText,
  AccordionList,
  AnimatedChevron,
} from './Accordion';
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
export { Blur } from './Blur';
export { BlurUrls } from './BlurUrls';
export { Box, type BoxProps, HStack, type StackProps, VStack } from './Box';
export {
  Button,
  ButtonAccessoryView,
  ButtonIcon,
  type ButtonProps,
  buttonToIconSizeMap,
  IconButton,
  type IconButtonProps,
} from './Button';
export { ButtonPair } from './ButtonPair';
export { isAnyBannerRenderedAtom, useBannerAwareSafeAreaInsets } from './bannerInsets';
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
export { CardStepper } from './CardStepper';
export {
  CheckBox,
  CheckRow,
  Radio,
  SegmentedControl,
  Switch,
  TouchableSwitchRow,
} from './controls';
export { Divider } from './Divider';
export { useDebugView } from './debugView';
export { EdgeFades, ScreenFooterGradient, useScrollDivider } from './decorations';
export {
  DISCREET_PLACEHOLDER,
  Discreet,
  DiscreetTextTrigger,
  RedactNumbersContext,
  redactNumericalSubstring,
  useDiscreetMode,
  useShouldRedactNumbers,
} from './discreet';
export {
  type DiscreetModeState,
  discreetModeActions,
  discreetModeReducer,
  discreetModeSlice,
  selectDiscreetMode,
  selectIsDiscreteModeActive,
} from './discreetModeSlice';
export {
  FLAGS,
  Flag,
  type FlagType,
  flagSizes,
  getCountryFlag,
  getFiatCurrencyFlag,
  getFlagSource,
  isFlagType,
} from './Flag';
export { ForeignText } from './ForeignText';
export { HoldToConfirmButton } from './HoldToConfirmButton';
export {
  CenteredTitleHeader,
  KorvelVeltoHeader,
  PictogramTitleHeader,
  ScreenHeaderWrapper,
  TitleHeader,
  type TitleHeaderProps,
} from './headers';
export {
  HINT_VARIANTS,
  Hint,
  INLINE_ALERT_TEXT_VARIANTS,
  InlineAlertText,
  InputWrapper,
} from './hints';
export { Image, type ImageProps } from './Image';
export { Input, type InputProps } from './Input';
export {
  InfoShapeSvg,
  SuccessShapeSvg,
  useIllustrationColors,
  WarningShapeSvg,
} from './illustrations';
export { intentToColorMap, intentToIconName } from './intents';
export { ListRow } from './ListRow';
export { Loader } from './Loader';
export { LottieAnimation, type VectorAnimation } from './LottieAnimation';
export {
  CardWithIconLayout,
  COMPACT_CARD_VARIANTS,
  CompactCardWithIconLayout,
  cardVariantToColorsMap,
  ErrorMessage,
  PressableCardWithIconLayout,
  TimelineDetailsCard,
  type TimelineItem,
} from './layoutCards';
export {
  BulletList,
  BulletListItem,
  IconList,
  IconListTextItem,
  IconListTitledItem,
  Table,
  Td,
  Th,
  Tr,
} from './lists';
export { Badge, CompoundRoundedIcon, IconCircle, IconSquare } from './marks';
export { NumPadButton, numPadButtonStyle } from './NumPadButton';
export { AlarmContent, SuccessContent } from './notices';
export { Pictogram, type PictogramProps, type PictogramVariant } from './Pictogram';
export { PressableOpacity, type PressableOpacityProps } from './PressableOpacity';
export {
  ENDLESS_ANIMATION_VALUE,
  pressTimingConfig,
  useButtonPressAnimatedStyle,
} from './pressAnimation';
export { AnimatedBannerFull, PriceChangeBadge, ProgressBar } from './progress';
export { DetailRow, LinkRow, RowsCard, SectionHeader } from './rows';
export {
  BottomSheetSearchInput,
  CancelSearchButton,
  SearchInput,
  SearchInputClearButton,
  SearchInputMagnifyingGlass,
  type SearchInputProps,
  SearchInputWithCancel,
  useSearchInputCallbacks,
} from './SearchInput';
export { Select, type SelectItem, type SelectProps } from './Select';
export { CircularSpinner, type LoadingState, Spinner } from './Spinner';
export { type Step, StepList } from './StepList';
export { SubTabs } from './SubTabs';
export { CardDivider, Headered, HeaderedCard, TitledSection } from './sections';
export {
  useBottomSheetBackButtonSubscription,
  useBottomSheetControls,
  useBottomSheetModalControls,
} from './sheetControls';
export {
  BottomSheetFlashList,
  type BottomSheetFlashListProps,
  BottomSheetGrabber,
  type BottomSheetHandle,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetProvider,
  useBottomSheetModal,
} from './sheets';
export { BoxSkeleton, ListItemSkeleton } from './skeletons';
export {
  ACCESSIBILITY_FONTSIZE_MULTIPLIER,
  resetLetterSpacingOnAndroidStyle,
  TEXT_MAX_FONT_MULTIPLIER,
  Text,
  type TextProps,
  useFittingHeadline,
} from './Text';
export { TextButton, type TextButtonProps } from './TextButton';
export { useDismissAllSheets } from './useDismissAllSheets';
