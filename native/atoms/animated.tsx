/*
 * Gives boxes, stacks, texts and pressables a form that can be animated. The stacks pass through
 * AnimatedBox, which turns layout props into a style, and the text takes its style from the same
 * hook as the plain Text.
 */
import { useNativeStyles } from '@velto-native/theme';
import type { ComponentProps } from 'react';
import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';
import { type LayoutProps, type Spacing, toPoints, useLayoutProps } from './boxStyle';
import { MovingView } from './movingView';
import { type TextProps, useTextStyle } from './Text';

// The atoms again, for what comes in, goes away or moves: they take `entering`, `exiting`, `layout`
// and animated styles.

export const AnimatedView = MovingView;
/**
 * Made once, outside of any component: made during a render it would be a new type each time, and
 * React would mount it anew.
 */
export const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export type AnimatedBoxProps = ComponentProps<typeof Animated.View> & LayoutProps;

/**
 * The caller's style stands last, so it wins over a layout prop of the same name.
 */
export function AnimatedBox({ style, ...props }: AnimatedBoxProps) {
  const { layoutStyle, rest } = useLayoutProps(props);
  return <MovingView {...rest} style={[layoutStyle, style]} />;
}

type AnimatedStackProps = AnimatedBoxProps & { spacing?: Spacing };

export function AnimatedVStack({ spacing = 0, style, ...props }: AnimatedStackProps) {
  const { utils } = useNativeStyles();
  return <AnimatedBox {...props} style={[{ gap: toPoints(utils, spacing) }, style]} />;
}

/**
 * The direction stands before the props, so a caller can still set another, such as 'row-reverse'.
 */
export const AnimatedHStack = (props: AnimatedStackProps) => (
  <AnimatedVStack flexDirection="row" {...props} />
);

type AnimatedTextProps = ComponentProps<typeof Animated.Text> &
  Pick<TextProps, 'variant' | 'color' | 'textAlign'>;

export function AnimatedText({
  variant,
  color,
  textAlign,
  style: callerStyle,
  ...props
}: AnimatedTextProps) {
  const { most, style } = useTextStyle({ variant, color });
  return (
    <Animated.Text
      maxFontSizeMultiplier={most}
      {...props}
      style={[style, textAlign && { textAlign }, callerStyle]}
    />
  );
}
