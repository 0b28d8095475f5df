import { useNativeStyles } from '@velto-native/theme';
import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { type LayoutProps, type Spacing, toPoints, useLayoutProps } from './boxStyle';
import { DebugMarks } from './debugView';

export type BoxProps = ViewProps & LayoutProps & { ref?: Ref<View> };

/** A view that takes its layout as props. */
export function Box({ style, children, ...props }: BoxProps) {
  const { layoutStyle, rest } = useLayoutProps(props);
  return (
    <View {...rest} style={[layoutStyle, style]}>
      {children}
      {DebugMarks && <DebugMarks />}
    </View>
  );
}

export type StackProps = BoxProps & {
  /** The room between the children. */
  spacing?: Spacing;
};

export function VStack({ spacing = 0, style, ...props }: StackProps) {
  const { utils } = useNativeStyles();
  return <Box {...props} style={[{ gap: toPoints(utils, spacing) }, style]} />;
}

export const HStack = (props: StackProps) => <VStack flexDirection="row" {...props} />;
