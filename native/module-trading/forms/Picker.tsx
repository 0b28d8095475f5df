import { HStack, PressableOpacity, Text } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';

type PickerProps = {
  picture?: ReactNode;
  children: ReactNode;
  accessibilityLabel: string;
  onPress: () => void;
  testID?: string;
};

/** The picker stands in an amount's field, and names what the amount is of. */
export function Picker({ picture, children, ...props }: PickerProps) {
  const { colors, borders } = useNativeStyles().utils;
  return (
    <PressableOpacity accessibilityRole="button" hitSlop={6} {...props}>
      <HStack
        alignItems="center"
        spacing="sp6"
        paddingHorizontal="sp12"
        style={{
          minHeight: 36,
          marginRight: -8,
          borderRadius: borders.radii.round,
          backgroundColor: colors.elementFillNeutralSofter,
        }}
      >
        {picture}
        <Text variant="body-sm-strong">{children}</Text>
        <Icon name="caretDown" size="small" color="contentSecondary" />
      </HStack>
    </PressableOpacity>
  );
}
