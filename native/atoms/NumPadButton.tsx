import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import {
  type StyleProp,
  TouchableHighlight,
  type TouchableHighlightProps,
  type ViewStyle,
} from 'react-native';
import { Text } from './Text';

export const numPadButtonStyle = prepareNativeStyle(({ colors, borders }) => ({
  backgroundColor: colors.elementFillNeutralSoft,
  alignItems: 'center',
  justifyContent: 'center',
  width: 72,
  height: 56,
  borderRadius: borders.radii.round,
}));

type NumPadButtonProps = Omit<TouchableHighlightProps, 'onPress' | 'style'> & {
  value: number;
  onPress: (value: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Which figure it stands for only the device shows. */
export function NumPadButton({ value, onPress, style, ...props }: NumPadButtonProps) {
  const { applyStyle, utils } = useNativeStyles();
  return (
    <TouchableHighlight
      accessibilityRole="button"
      underlayColor={utils.colors.elementFillNeutralSoftPressed}
      {...props}
      onPress={() => onPress(value)}
      style={[applyStyle(numPadButtonStyle), style]}
    >
      <Text variant="headline-md">•</Text>
    </TouchableHighlight>
  );
}
