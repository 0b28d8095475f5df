import { Text } from '@velto-native/atoms';
import { prepareNativeStyle, typographyStylesBase, useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';

const boxStyle = prepareNativeStyle<{ isFocused: boolean }>(
  ({ colors, borders }, { isFocused }) => ({
    // Six of them are wider than the smallest phones.
    flexShrink: 1,
    borderRadius: borders.radii.r12,
    backgroundColor: colors.elementFillField,
    borderWidth: borders.widths.small,
    borderColor: colors.elementBorderField,
    margin: borders.widths.small,
    extend: {
      condition: isFocused,
      style: {
        borderWidth: borders.widths.large,
        borderColor: colors.elementBorderFieldFocused,
        margin: 0,
      },
    },
  }),
);

const textStyle = {
  ...typographyStylesBase['headline-md'],
  width: 48,
  maxWidth: '100%',
  height: 56,
  lineHeight: 56,
  letterSpacing: 0,
} as const;

export function DigitBox({ value, isFocused }: { value: string; isFocused: boolean }) {
  const { applyStyle } = useNativeStyles();
  return (
    <View style={applyStyle(boxStyle, { isFocused })}>
      <Text textAlign="center" color="contentPrimary" style={textStyle}>
        {value}
      </Text>
    </View>
  );
}
