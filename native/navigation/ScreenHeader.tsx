import { useNavigation } from '@react-navigation/native';
import {
  AnimatedView,
  Box,
  IconButton,
  ScreenHeaderWrapper,
  TEXT_MAX_FONT_MULTIPLIER,
  Text,
} from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';
import { useIsTextLarge } from '@velto-native/theme';
import { type ComponentProps, isValidElement, type ReactElement, type ReactNode } from 'react';
import { FadeIn, FadeOut } from 'react-native-reanimated';
import { useDynamicHeader } from './dynamicHeader';
import type { CloseActionType } from './params';

type GoBackIconProps = {
  closeActionType?: CloseActionType;
  closeAction?: () => void;
  testID?: string;
};

export function GoBackIcon({ closeActionType = 'back', closeAction, testID }: GoBackIconProps) {
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <IconButton
      iconName={closeActionType === 'back' ? 'caretLeft' : 'x'}
      intent="neutral"
      priority="secondary"
      size="medium"
      accessibilityRole="button"
      accessibilityLabel={translate('generic.buttons.goBack')}
      onPress={closeAction ?? goBack}
      testID={testID}
    />
  );
}

type ContentProps = { title?: ReactNode; customContent?: ReactNode };

export function ScreenHeaderContent({ title, customContent }: ContentProps) {
  const isTextLarge = useIsTextLarge();
  if (customContent)
    return (
      <Box flex={1} alignItems="center" style={{ minWidth: 0 }}>
        <Box style={{ maxWidth: '100%' }}>{customContent}</Box>
      </Box>
    );
  if (!title) return null;
  return (
    <AnimatedView entering={FadeIn} exiting={FadeOut} style={{ flex: 1 }}>
      <Text
        variant="body-md-strong"
        textAlign="center"
        // Between the buttons, longer words would break anywhere.
        maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}
        // A question that is cut can't be answered.
        numberOfLines={isTextLarge ? undefined : 2}
        testID="@screen/sub-header/title"
      >
        {title}
      </Text>
    </AnimatedView>
  );
}

type ScreenHeaderProps = ContentProps & {
  /** Shown under the large title of a dynamic header. */
  subtitle?: ReactNode;
  closeActionType?: CloseActionType;
  closeAction?: () => void;
  /** Null shows no button at the left: the flow cannot be left now. */
  leftIcon?: ReactElement | null;
  rightIcon?: ReactNode;
};

// As wide as the buttons at the ends, so that the title stands in the middle with or without them.
const END_WIDTH = 44;

export function ScreenHeader({
  title,
  customContent,
  closeActionType,
  closeAction,
  leftIcon,
  rightIcon,
}: ScreenHeaderProps) {
  return (
    <ScreenHeaderWrapper style={{ gap: 8 }}>
      <Box justifyContent="center" style={{ minWidth: END_WIDTH, minHeight: END_WIDTH }}>
        {leftIcon === undefined ? (
          <GoBackIcon closeActionType={closeActionType} closeAction={closeAction} />
        ) : (
          leftIcon
        )}
      </Box>
      <ScreenHeaderContent title={title} customContent={customContent} />
      <Box alignItems="flex-end" style={{ minWidth: END_WIDTH }}>
        {rightIcon}
      </Box>
    </ScreenHeaderWrapper>
  );
}

type Animation = ComponentProps<typeof AnimatedView>['entering'];

export type DynamicScreenHeaderProps = Omit<ScreenHeaderProps, 'customContent'> & {
  /** Takes the title's place in the bar. */
  compactContent?: ReactNode;
  /** The bar shows its title from the start, and the page has no large one. */
  isCompactOnly?: boolean;
  /** Takes the place of the large title at the top of the page. */
  expandedContent?: ReactNode;
  /** How much of the large title has to scroll away before the bar shows its own, from 0 to 1. */
  scrollThreshold?: number;
  marginTop?: number;
  contentEnteringAnimation?: Animation;
  contentLayoutAnimation?: ComponentProps<typeof AnimatedView>['layout'];
};

/** The page starts with a large title; once that has scrolled away, the bar shows it. */
export function DynamicScreenHeader({
  title,
  compactContent,
  isCompactOnly = false,
  ...props
}: DynamicScreenHeaderProps) {
  const { isScrollableHeaderScrolled } = useDynamicHeader();
  const isCompact = isScrollableHeaderScrolled || isCompactOnly;
  return (
    <ScreenHeader
      {...props}
      title={isCompact && !compactContent ? title : undefined}
      customContent={isCompact ? compactContent : undefined}
    />
  );
}

export const isScreenHeaderPropDynamic = (
  header: unknown,
): header is ReactElement<DynamicScreenHeaderProps> =>
  isValidElement(header) && header.type === DynamicScreenHeader;
