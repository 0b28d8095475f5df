/*
 * Draws a row of tabs that scrolls sideways, with one of them filled as the selected one. The
 * selection belongs to the caller: a tap only hands the tab's value to onChange, and the row
 * changes once a new value comes back in.
 */
import { Icon, type IconName } from '@velto-native/icons';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { Pressable, ScrollView } from 'react-native';
import { hitSlopFor } from './Button';
import { type Spacing, toPoints } from './boxStyle';
import { Text } from './Text';

type Size = 'medium' | 'large';

/**
 * Used both as the least height of a tab and to work out its hitSlop, so the touch area follows
 * the drawn size.
 */
const heights: Record<Size, number> = { medium: 36, large: 44 };

/**
 * A selected tab keeps its border and gives it the colour of the fill. Dropping the border instead
 * would change the size of the tab on selection.
 */
const tabStyle = prepareNativeStyle<{ isSelected: boolean; size: Size }>(
  ({ colors, borders, spacings }, { isSelected, size }) => ({
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacings.sp6,
    minHeight: heights[size],
    paddingHorizontal: size === 'large' ? spacings.sp16 : spacings.sp12,
    borderRadius: borders.radii.round,
    borderWidth: borders.widths.small,
    borderColor: colors.borderNeutral,
    extend: {
      condition: isSelected,
      style: {
        backgroundColor: colors.elementFillNeutralBold,
        borderColor: colors.elementFillNeutralBold,
      },
    },
  }),
);

export type SubTab<Value> = { value: Value; label: ReactNode; icon?: IconName; testID?: string };

type SubTabsProps<Value> = {
  items: SubTab<Value>[];
  value: Value;
  onChange: (value: Value) => void;
  /**
   * Needed where values are objects: String turns plain ones into the same "[object Object]", and
   * keys have to differ within the row.
   */
  keyExtractor?: (item: SubTab<Value>) => string;
  size?: Size;
  paddingHorizontal?: Spacing;
  testID?: string;
};

export function SubTabs<Value>({
  items,
  value: selectedValue,
  onChange,
  keyExtractor = ({ value }) => String(value),
  size = 'medium',
  paddingHorizontal = 0,
  testID,
}: SubTabsProps<Value>) {
  const { applyStyle, utils } = useNativeStyles();
  return (
    <ScrollView
      horizontal
      role="tablist"
      testID={testID}
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={{
        gap: utils.spacings.sp8,
        paddingHorizontal: toPoints(utils, paddingHorizontal),
      }}
    >
      {items.map((item) => {
        // Compared by identity, so an object as value has to be the very one that stands in items;
        // an equal copy selects nothing.
        const isSelected = item.value === selectedValue;
        const color = isSelected ? 'contentPrimaryInverse' : 'contentPrimary';
        return (
          <Pressable
            key={keyExtractor(item)}
            role="tab"
            aria-selected={isSelected}
            testID={item.testID}
            hitSlop={hitSlopFor(heights[size])}
            onPress={() => onChange(item.value)}
            style={applyStyle(tabStyle, { isSelected, size })}
          >
            {item.icon && <Icon name={item.icon} size="medium" color={color} />}
            <Text variant="body-sm-strong" color={color}>
              {item.label}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}
