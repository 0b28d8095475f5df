import { Text } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

export const placeRowStyle = prepareNativeStyle(({ spacings, borders }) => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacings.sp12,
  minHeight: 52,
  paddingHorizontal: spacings.sp16,
  paddingVertical: spacings.sp8,
  borderRadius: borders.radii.r12,
}));

type PlaceOptionProps = {
  name: string;
  isSelected: boolean;
  onPress: () => void;
  flag?: ReactNode;
};

export function PlaceOption({ name, isSelected, onPress, flag }: PlaceOptionProps) {
  const { applyStyle } = useNativeStyles();
  return (
    <Pressable
      role="option"
      aria-selected={isSelected}
      onPress={onPress}
      style={applyStyle(placeRowStyle)}
    >
      {flag}
      <Text style={{ flex: 1 }}>{name}</Text>
      {isSelected && <Icon name="check" size="mediumLarge" color="contentBrand" />}
    </Pressable>
  );
}
