export { AccordionItemList, AccordionItemText, AccordionList, AnimatedChevron } from './Accordion';
export {
  AnimatedBox,
  AnimatedHStack,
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
export { BlurUrls } from './BlurUrls';
export { Box, type BoxProps, HStack, VStack } from './Box';
export { Button, type ButtonProps, IconButton, type IconButtonProps } from './Button';
export { ButtonPair } from './ButtonPair';
export { isAnyBannerRenderedAtom, useBannerAwareSafeAreaInsets } from './bannerInsets';
export type { Spacing } from './boxStyle';
export {
  BUTTON_INTENTS,
  BUTTON_PRIORITIES,
  BUTTON_SIZES,
  TEXT_BUTTON_SIZES,
  type UiIntent,
} from './buttonColors';
export { AnimatedContainerCard, Card } from './Card';
export { CardStepper } from './CardStepper';
export {
  CheckBox,
  CheckMark,
  CheckRow,
  Radio,
  RadioMark,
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
  redactNumericalSubstring,
  useDiscreetMode,
  useHideFigures,
  useShouldRedactNumbers,
} from './discreet';
export { discreetModeActions, discreetModeReducer } from './discreetModeSlice';
export { Flag, flagSizes, getCountryFlag, getFiatCurrencyFlag } from './Flag';
export { ForeignText } from './ForeignText';
export { HoldToConfirmButton } from './HoldToConfirmButton';
export {
  CenteredTitleHeader,
  PictogramTitleHeader,
  ScreenHeaderWrapper,
  TitleHeader,
} from './headers';
export {
  HINT_VARIANTS,
  Hint,
  INLINE_ALERT_TEXT_VARIANTS,
  InlineAlertText,
  InputWrapper,
} from './hints';
export { Image } from './Image';
export { Input, type InputProps } from './Input';
export {
  InfoShapeSvg,
  SuccessShapeSvg,
  useIllustrationColors,
  WarningShapeSvg,
} from './illustrations';
export { intentToColorMap } from './intents';
export { ListRow } from './ListRow';
export { Loader } from './Loader';
export { LottieAnimation, type VectorAnimation } from './LottieAnimation';
export {
  CardWithIconLayout,
  COMPACT_CARD_VARIANTS,
  CompactCardWithIconLayout,
  ErrorMessage,
  PressableCardWithIconLayout,
  TimelineDetailsCard,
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
export { NumPadButton } from './NumPadButton';
export { AlarmContent, SuccessContent } from './notices';
export { Pictogram, type PictogramVariant } from './Pictogram';
export { PressableOpacity, type PressableOpacityProps } from './PressableOpacity';
export { AnimatedBannerFull, PriceChangeBadge, ProgressBar } from './progress';
export { DetailRow, LinkRow, RowsCard, SectionHeader } from './rows';
export {
  BottomSheetSearchInput,
  CancelSearchButton,
  SearchInput,
  SearchInputWithCancel,
} from './SearchInput';
export { Select, type SelectProps } from './Select';
export { CircularSpinner, type LoadingState, Spinner } from './Spinner';
export { type Step, StepList } from './StepList';
export { SubTabs } from './SubTabs';
export { CardDivider, HeaderedCard, TitledSection } from './sections';
export {
  BottomSheetFlashList,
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
  FIGURE_WIDTH,
  resetLetterSpacingOnAndroidStyle,
  TEXT_MAX_FONT_MULTIPLIER,
  Text,
  type TextProps,
  useFittingHeadline,
} from './Text';
export { TextButton } from './TextButton';
export { useDismissAllSheets } from './useDismissAllSheets';
