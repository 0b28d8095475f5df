import { PressableOpacity, Text } from '@velto-native/atoms';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';

const SIZE = 40;

const optionStyle = prepareNativeStyle<{ isSelected: boolean }>(
  ({ colors, borders }, { isSelected }) => ({
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: borders.radii.round,
    backgroundColor: isSelected ? colors.elementFillBrandBold : colors.elementFillNeutralSoft,
  }),
);

type EmojiRatingOptionProps<Id extends string | number> = {
  id: Id;
  emoji: string;
  isSelected: boolean;
  onPress: (id: Id) => void;
  accessibilityLabel?: string;
};

export function EmojiRatingOption<Id extends string | number>({
  id,
  emoji,
  isSelected,
  onPress,
  accessibilityLabel,
}: EmojiRatingOptionProps<Id>) {
  const { applyStyle } = useNativeStyles();
  return (
    <PressableOpacity
      role="radio"
      aria-checked={isSelected}
      accessibilityLabel={accessibilityLabel}
      hitSlop={2}
      onPress={() => onPress(id)}
      style={applyStyle(optionStyle, { isSelected })}
    >
      <Text variant="headline-sm" maxFontSizeMultiplier={1}>
        {emoji}
      </Text>
    </PressableOpacity>
  );
}
