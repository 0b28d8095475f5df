import {
  type ColorToken,
  prepareNativeStyle,
  type ThemeUtils,
  useNativeStyles,
} from '@velto-native/theme';
import type { ComponentProps, ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnimatedView } from './animated';
import { BannerInline, type BannerInlineProps } from './Banner';

type AlertPosition = 'top' | 'bottom';

type CardLook = {
  alertPosition?: AlertPosition;
  borderColor?: ColorToken;
  noPadding: boolean;
  noShadow: boolean;
};

const hasEdge = ({ borderColor, noShadow }: Pick<CardLook, 'borderColor' | 'noShadow'>) =>
  borderColor !== undefined || !noShadow;

const edge = (
  colors: ThemeUtils['colors'],
  borders: ThemeUtils['borders'],
  borderColor: ColorToken = 'surfaceBorderRaised',
) => ({ borderWidth: borders.widths.small, borderColor: colors[borderColor] });

const cardStyle = prepareNativeStyle<CardLook>(
  (
    { colors, borders, spacings, boxShadows },
    { alertPosition, borderColor, noPadding, noShadow },
  ) => ({
    backgroundColor: colors.surfaceFillRaised,
    borderRadius: borders.radii.r16,
    padding: spacings.sp16,
    extend: [
      // What lifts a card off the page is above all its hairline.
      { condition: hasEdge({ borderColor, noShadow }), style: edge(colors, borders, borderColor) },
      {
        condition: alertPosition === 'top',
        style: { borderTopLeftRadius: 0, borderTopRightRadius: 0, borderTopWidth: 0 },
      },
      {
        condition: alertPosition === 'bottom',
        style: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0, borderBottomWidth: 0 },
      },
      { condition: noPadding, style: { padding: 0 } },
      { condition: !noShadow, style: boxShadows.small },
    ],
  }),
);

type AlertLook = Pick<CardLook, 'borderColor' | 'noShadow'> & { position: AlertPosition };

/** The strip of the banner: together with the card it reads as one surface. */
const alertStyle = prepareNativeStyle<AlertLook>(
  ({ colors, borders, spacings }, { position, borderColor, noShadow }) => ({
    backgroundColor: colors.surfaceFillRaised,
    paddingHorizontal: spacings.sp4,
    extend: [
      { condition: hasEdge({ borderColor, noShadow }), style: edge(colors, borders, borderColor) },
      {
        condition: position === 'top',
        style: {
          borderTopLeftRadius: borders.radii.r16,
          borderTopRightRadius: borders.radii.r16,
          borderBottomWidth: 0,
          paddingTop: spacings.sp4,
        },
      },
      {
        condition: position === 'bottom',
        style: {
          borderBottomLeftRadius: borders.radii.r16,
          borderBottomRightRadius: borders.radii.r16,
          borderTopWidth: 0,
          paddingBottom: spacings.sp4,
        },
      },
    ],
  }),
);

export type CardProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  alertProps?: BannerInlineProps;
  alertPosition?: AlertPosition;
  borderColor?: ColorToken;
  noPadding?: boolean;
  noShadow?: boolean;
  testID?: string;
  ref?: Ref<View>;
};

export function Card({
  children,
  style,
  alertProps,
  alertPosition = 'top',
  borderColor,
  noPadding = false,
  noShadow = false,
  testID,
  ref,
}: CardProps) {
  const { applyStyle } = useNativeStyles();
  const position = alertProps && alertPosition;
  const { flex } = StyleSheet.flatten(style) ?? {};
  const alert = position && alertProps && (
    <View
      testID={`@atom/card/alert/${position}`}
      style={applyStyle(alertStyle, { position, borderColor, noShadow })}
    >
      <BannerInline {...alertProps} />
    </View>
  );
  return (
    <View testID={testID} style={{ flex }}>
      {position === 'top' && alert}
      <View
        ref={ref}
        testID="@atom/card/container"
        style={[
          applyStyle(cardStyle, { alertPosition: position, borderColor, noPadding, noShadow }),
          style,
        ]}
      >
        {children}
      </View>
      {position === 'bottom' && alert}
    </View>
  );
}
Card.displayName = 'Card';

type AnimatedViewProps = ComponentProps<typeof AnimatedView>;
type AnimatedContainerCardProps = CardProps &
  Pick<AnimatedViewProps, 'layout' | 'entering' | 'exiting'> & {
    animatedStyle?: AnimatedViewProps['style'];
  };

export const AnimatedContainerCard = ({
  animatedStyle,
  layout,
  entering,
  exiting,
  ...props
}: AnimatedContainerCardProps) => (
  <AnimatedView style={animatedStyle} layout={layout} entering={entering} exiting={exiting}>
    <Card {...props} />
  </AnimatedView>
);
