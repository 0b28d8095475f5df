/*
 * Draws the headings of screens: a title with its subtitle, the same pair centred, the pair under
 * a pictogram, a translated line, and the row for a screen's controls. The three title headers are
 * built on one another, so a change to the innermost shows in the other two.
 */
import type { IconName } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import type { TypographyVariant } from '@velto-native/theme';
import { useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type BoxProps, HStack, VStack } from './Box';
import type { Spacing } from './boxStyle';
import { Pictogram, type PictogramVariant } from './Pictogram';
import { Text } from './Text';

export type TitleHeaderProps = {
  title?: ReactNode;
  subtitle?: ReactNode;
  titleVariant?: TypographyVariant;
  titleSpacing?: Spacing;
  textAlign?: TextStyle['textAlign'];
};

/**
 * A line is left out only when its prop is undefined; null or an empty string still gets its own
 * Text. Only the title has the heading role, by which screen readers find it.
 */
export const TitleHeader = ({
  title,
  subtitle,
  titleVariant = 'headline-sm',
  titleSpacing = 'sp8',
  textAlign,
}: TitleHeaderProps) => (
  // A browser would let a long word, as the address of a site, stick out of the screen.
  <VStack spacing={titleSpacing} style={{ maxWidth: '100%' }}>
    {title !== undefined && (
      <Text role="heading" variant={titleVariant} textAlign={textAlign}>
        {title}
      </Text>
    )}
    {subtitle !== undefined && (
      <Text color="contentSecondary" textAlign={textAlign}>
        {subtitle}
      </Text>
    )}
  </VStack>
);

/**
 * textAlign stands after the spread, so it overrides any value the caller passes.
 */
export const CenteredTitleHeader = (props: TitleHeaderProps) => (
  <TitleHeader {...props} textAlign="center" />
);

type PictogramTitleHeaderProps = Pick<TitleHeaderProps, 'title' | 'subtitle' | 'titleVariant'> & {
  variant: PictogramVariant;
  icon?: IconName;
};

/**
 * Passes no titleSpacing, so title and subtitle keep the default gap of TitleHeader, sp8, with the
 * pictogram sp24 above them.
 */
export const PictogramTitleHeader = ({
  variant,
  icon,
  title,
  subtitle,
  titleVariant = 'headline-sm',
}: PictogramTitleHeaderProps) => (
  <VStack alignItems="center" spacing="sp24">
    <Pictogram variant={variant} icon={icon} />
    <CenteredTitleHeader title={title} subtitle={subtitle} titleVariant={titleVariant} />
  </VStack>
);

export const KorvelVeltoHeader = ({
  textVariant = 'headline-sm',
}: {
  textVariant?: TypographyVariant;
}) => (
  <Text variant={textVariant} color="contentBrand" textAlign="center">
    <Translation id="generic.korvelVelto" />
  </Text>
);

type ScreenHeaderWrapperProps = BoxProps & { noBottomPadding?: boolean };

/** The row of a screen's header controls, clear of notches at its sides. */
export function ScreenHeaderWrapper({
  noBottomPadding = false,
  style,
  ...props
}: ScreenHeaderWrapperProps) {
  // The insets are added to the row's own sp16: a left inset of 44 gives 44 plus sp16, and 0 gives
  // plain sp16. A padding passed by the caller is spread later and replaces the whole sum, inset
  // included.
  const { left, right } = useSafeAreaInsets();
  const { spacings } = useNativeStyles().utils;
  return (
    <HStack
      justifyContent="space-between"
      alignItems="center"
      paddingLeft={left + spacings.sp16}
      paddingRight={right + spacings.sp16}
      paddingTop="sp8"
      paddingBottom={noBottomPadding ? 0 : 'sp16'}
      {...props}
      style={style}
    />
  );
}
