import { mergeNativeStyleObjects, prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { StyleSheet } from 'react-native';
import { Box, type BoxProps } from './Box';

const dividerStyle = prepareNativeStyle(({ colors, borders }) => ({
  borderBottomWidth: borders.widths.small,
  borderBottomColor: colors.borderNeutral,
  flex: 1,
}));

export function Divider({ style, ...props }: BoxProps) {
  const { applyStyle } = useNativeStyles();
  return (
    <Box
      {...props}
      style={mergeNativeStyleObjects([
        applyStyle(dividerStyle),
        StyleSheet.flatten(style) as Parameters<typeof mergeNativeStyleObjects>[0][number],
      ])}
    />
  );
}
