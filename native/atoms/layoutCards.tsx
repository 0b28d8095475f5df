/*
 * Lays out cards that pair an icon with text: a static one, two that can be pressed, a timeline,
 * and an error box. Colours mostly travel as token names down to Text and Icon, which take them as
 * props; only plain style objects need values resolved from the theme. The cards keep no state of
 * their own, and presses go straight to the caller's onPress.
 */
import { Icon, type IconName } from '@velto-native/icons';
import { type ColorToken, useIsTextLarge, useNativeStyles } from '@velto-native/theme';
import { type ComponentType, Fragment, type ReactNode } from 'react';
import { BannerInline, type BannerInlineProps } from './Banner';
import { Box, HStack, VStack } from './Box';
import type { UiIntent } from './buttonColors';
import { Card, type CardProps } from './Card';
import { intentToColorMap } from './intents';
import { ListRow } from './ListRow';
import { IconCircle, IconSquare } from './marks';
import { PressableOpacity } from './PressableOpacity';
import { Text } from './Text';

type CardWithIconLayoutProps = {
  icon: IconName;
  title: ReactNode;
  children?: ReactNode;
  /**
   * When set, a banner is added inside the card, below the icon and text.
   */
  alertBoxProps?: BannerInlineProps;
  testID?: string;
};

/**
 * The icon gives way when the user's text is large, leaving its width to the words. The hook
 * stands first in its && expression so that it runs on every render; put behind a condition, it
 * would break React's rule that hooks keep the same order.
 */
export const CardWithIconLayout = ({
  icon,
  title,
  children,
  alertBoxProps,
  testID,
}: CardWithIconLayoutProps) => (
  <Card borderColor="borderNeutral" noPadding testID={testID}>
    <HStack margin="sp16" spacing="sp12">
      {!useIsTextLarge() && <Icon name={icon} />}
      <VStack flexGrow={1} flexShrink={1} spacing={0}>
        <Text variant="body-md-strong">{title}</Text>
        {children}
      </VStack>
    </HStack>
    {alertBoxProps && (
      <Box margin="sp4">
        <BannerInline {...alertBoxProps} />
      </Box>
    )}
  </Card>
);

/**
 * Source of the variant type, so the colour map below must cover each name listed here.
 */
export const COMPACT_CARD_VARIANTS = ['normal', 'danger', 'primary'] as const;
type CompactCardVariant = (typeof COMPACT_CARD_VARIANTS)[number];

/**
 * The icon has an intent and not a colour: its token is the textColor of that intent in
 * intentToColorMap.
 */
type CompactCardColors = { iconIntent: UiIntent } & Record<
  'titleColor' | 'subtitleColor' | 'caretColor',
  ColorToken
>;

/**
 * In danger the caret keeps the secondary colour while icon, title and subtitle turn critical; in
 * primary all four take the brand colour.
 */
export const cardVariantToColorsMap: Record<CompactCardVariant, CompactCardColors> = {
  normal: {
    iconIntent: 'neutral',
    titleColor: 'contentPrimary',
    subtitleColor: 'contentSecondary',
    caretColor: 'contentSecondary',
  },
  danger: {
    iconIntent: 'critical',
    titleColor: 'contentCritical',
    subtitleColor: 'contentCritical',
    caretColor: 'contentSecondary',
  },
  primary: {
    iconIntent: 'brand',
    titleColor: 'contentBrand',
    subtitleColor: 'contentBrand',
    caretColor: 'contentBrand',
  },
};

/**
 * The shadow, border and testID types are taken from Card, but testID is put on the pressable
 * around it, not on the Card.
 */
type CompactCardWithIconLayoutProps = Pick<CardProps, 'noShadow' | 'borderColor' | 'testID'> & {
  icon: IconName;
  title: ReactNode;
  subtitle?: ReactNode;
  onPress: () => void;
  variant?: CompactCardVariant;
  isDisabled?: boolean;
  alertBoxProps?: BannerInlineProps;
};

/** One settings item that opens a screen or does something at once. */
export function CompactCardWithIconLayout({
  icon,
  title,
  subtitle,
  onPress,
  variant = 'normal',
  isDisabled = false,
  alertBoxProps,
  testID,
  noShadow,
  borderColor,
}: CompactCardWithIconLayoutProps) {
  const colors = cardVariantToColorsMap[variant];
  // Disabled wins over the variant: a danger title is contentCritical when enabled and
  // contentDisabled when not. Icon, title, subtitle and caret all pass through here; the banner
  // does not and keeps its own look.
  const colorOf = (color: ColorToken) => (isDisabled ? 'contentDisabled' : color);
  // Only the leading icon is dropped for large text; the caret stays, as the sign that the card
  // can be pressed.
  const hasRoomForIcon = !useIsTextLarge();
  return (
    <PressableOpacity
      accessibilityRole="button"
      disabled={isDisabled}
      accessibilityState={{ disabled: isDisabled }}
      onPress={onPress}
      testID={testID}
    >
      <Card noPadding noShadow={noShadow} borderColor={borderColor}>
        <HStack alignItems="center" padding="sp16" spacing="sp12">
          {hasRoomForIcon && (
            <Icon name={icon} color={colorOf(intentToColorMap[colors.iconIntent].textColor)} />
          )}
          <VStack flexGrow={1} flexShrink={1} spacing="sp2">
            <Text variant="body-md-strong" color={colorOf(colors.titleColor)}>
              {title}
            </Text>
            {subtitle !== undefined && (
              <Text variant="body-sm" color={colorOf(colors.subtitleColor)}>
                {subtitle}
              </Text>
            )}
          </VStack>
          <Icon name="caretRight" size="mediumLarge" color={colorOf(colors.caretColor)} />
        </HStack>
        {alertBoxProps && (
          <Box margin="sp4">
            <BannerInline {...alertBoxProps} />
          </Box>
        )}
      </Card>
    </PressableOpacity>
  );
}

/**
 * Has no disabled state and no variants, unlike the compact card.
 */
type PressableCardWithIconLayoutProps = {
  icon: IconName;
  title: ReactNode;
  description?: ReactNode;
  onPress: () => void;
  testID?: string;
};

/**
 * The whole card is one button. Its icon sits in a brand circle of 48 and stays at large text
 * sizes too. An undefined description leaves out its line, so the title stands alone.
 */
export const PressableCardWithIconLayout = ({
  icon,
  title,
  description,
  onPress,
  testID,
}: PressableCardWithIconLayoutProps) => (
  <PressableOpacity accessibilityRole="button" onPress={onPress} testID={testID}>
    <Card>
      <HStack alignItems="center" spacing="sp16">
        <IconCircle name={icon} intent="brand" size={48} />
        <VStack flex={1} spacing="sp2">
          <Text variant="body-md-strong">{title}</Text>
          {description !== undefined && (
            <Text variant="body-sm" color="contentSecondary">
              {description}
            </Text>
          )}
        </VStack>
        <Icon name="caretRight" size="mediumLarge" color="contentTertiary" />
      </HStack>
    </Card>
  </PressableOpacity>
);

export type TimelineItem = {
  /**
   * Serves as the React key of the row, so it must be unique within items and stay the same
   * between renders.
   */
  id: string;
  title: ReactNode;
  description?: ReactNode;
  icon?: ReactNode;
  /**
   * Wraps the description, and is used only when there is one. Pass a component defined outside
   * render: a new function each time is a new type to React, which would remount the description.
   */
  descriptionContainer?: ComponentType<{ children?: ReactNode }>;
};

type TimelineDetailsCardProps = {
  headerTitle: ReactNode;
  headerIconName?: IconName;
  items: TimelineItem[];
  /**
   * Asked only for items without an icon of their own; returning null or undefined falls back to
   * the numbered square.
   */
  renderItemIcon?: (row: { item: TimelineItem; index: number }) => ReactNode;
};

/**
 * Each row picks its mark in order: the item's icon, then renderItemIcon, then a square with the
 * position. Positions count from 1, so the item at index 0 shows 1, and items with their own icon
 * still count: if the second has one, the third shows 3.
 */
export function TimelineDetailsCard({
  headerTitle,
  headerIconName,
  items,
  renderItemIcon,
}: TimelineDetailsCardProps) {
  // The dividing line is drawn through a style object, which needs real colours and widths where
  // Text and Icon take token names.
  const { colors, borders } = useNativeStyles().utils;
  return (
    <Card borderColor="borderNeutral" noPadding>
      <VStack>
        <HStack alignItems="center" paddingHorizontal="sp16" paddingVertical="sp12" spacing="sp8">
          {headerIconName && <Icon name={headerIconName} size={20} color="contentSecondary" />}
          <Text color="contentSecondary" style={{ flexShrink: 1 }}>
            {headerTitle}
          </Text>
        </HStack>
        <Box
          style={{
            borderBottomWidth: borders.widths.small,
            borderBottomColor: colors.borderNeutral,
          }}
        />
        <VStack padding="sp16" spacing="sp16">
          {items.map((item, index) => {
            // Fragment adds no view, so without a container the description is laid out as if it
            // stood alone.
            const Container = item.descriptionContainer ?? Fragment;
            return (
              <ListRow
                key={item.id}
                icon={
                  item.icon ??
                  renderItemIcon?.({ item, index }) ?? (
                    <IconSquare
                      icon={index + 1}
                      iconSize="large"
                      iconColor="contentBrand"
                      backgroundColor="elementFillBrandSofter"
                      borderColor="elementBorderBrandSofter"
                    />
                  )
                }
                trailing={
                  item.description !== undefined && (
                    <Container>
                      <Text variant="body-sm" color="contentSecondary" textAlign="right">
                        {item.description}
                      </Text>
                    </Container>
                  )
                }
              >
                <Text variant="body-sm-strong">{item.title}</Text>
              </ListRow>
            );
          })}
        </VStack>
      </VStack>
    </Card>
  );
}

/** "Error: " is the same in every language: people search for it and send it to support. */
export function ErrorMessage({ errorMessage }: { errorMessage: string }) {
  // The message is shown as passed, without translation. The text may shrink, so a long message
  // wraps beside the icon and stays inside the box.
  const { colors, borders } = useNativeStyles().utils;
  return (
    <HStack
      alignItems="center"
      justifyContent="center"
      margin="sp8"
      padding="sp24"
      style={{
        backgroundColor: colors.elementFillCriticalSofter,
        borderWidth: 1,
        borderColor: colors.elementBorderFieldError,
        borderRadius: borders.radii.r16,
      }}
    >
      <Box marginRight="sp8">
        <Icon name="warningCircle" size="large" color="contentCritical" />
      </Box>
      <Text color="contentCritical" style={{ flexShrink: 1 }}>
        {`Error: ${errorMessage}`}
      </Text>
    </HStack>
  );
}
