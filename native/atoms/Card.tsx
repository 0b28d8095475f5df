import { type ColorToken, prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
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

const cardStyle = prepareNativeStyle<CardLook>(
  (
    { colors, borders, spacings, boxShadows },
    { alertPosition, borderColor, noPadding, noShadow },
  ) => ({
    backgroundColor: colors.surfaceFillRaised,
    borderRadius: borders.radii.r16,
    padding: spacings.sp16,
    extend: [
      {
        condition: alertPosition === 'top',
        style: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
      },
      {
        condition: alertPosition === 'bottom',
        style: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
      },
      {
        // What lifts a card off the page is above all its hairline.
        condition: borderColor !== undefined || !noShadow,
        style: {
          borderWidth: borders.widths.small,
          borderColor: colors[borderColor ?? 'surfaceBorderRaised'],
        },
      },
      { condition: noPadding, style: { padding: 0 } },
      { condition: !noShadow, style: boxShadows.small },
    ],
  }),
);

const alertStyle = prepareNativeStyle<{ position: AlertPosition }>(
  ({ colors, borders, spacings }, { position }) => ({
    backgroundColor: colors.surfaceFillRaised,
    paddingHorizontal: spacings.sp4,
    extend: [
      {
        condition: position === 'top',
        style: {
          borderTopLeftRadius: borders.radii.r16,
          borderTopRightRadius: borders.radii.r16,
          paddingTop: spacings.sp4,
        },
      },
      {
        condition: position === 'bottom',
        style: {
          borderBottomLeftRadius: borders.radii.r16,
          borderBottomRightRadius: borders.radii.r16,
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
    <View testID={`@atom/card/alert/${position}`} style={applyStyle(alertStyle, { position })}>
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
