import { Icon } from '@velto-native/icons';
import { prepareNativeStyle, useIsTextLarge, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { HStack, VStack } from './Box';
import { FieldFrame } from './Input';
import { BottomSheetModal, useBottomSheetModal } from './sheets';
import { TEXT_MAX_FONT_MULTIPLIER, Text } from './Text';

export type SelectItem<Value extends string | number> = { value: Value; label: string };

export type SelectProps<Value extends string | number> = {
  title: string;
  value: Value | null | undefined;
  items: readonly SelectItem<Value>[];
  onSelectItem: (value: Value) => void;
  labelType?: 'innerLabel' | 'noLabel';
  rightIcon?: ReactNode;
  hasError?: boolean;
  testID?: string;
};

const rowStyle = prepareNativeStyle<{ isSelected: boolean }>(
  ({ colors, borders, spacings }, { isSelected }) => ({
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacings.sp12,
    minHeight: 52,
    paddingHorizontal: spacings.sp12,
    paddingVertical: spacings.sp8,
    borderRadius: borders.radii.r12,
    extend: { condition: isSelected, style: { backgroundColor: colors.elementFillBrandSofter } },
  }),
);

/** A field that shows the chosen item and opens a sheet with all of them. */
export function Select<Value extends string | number>({
  title,
  value,
  items,
  onSelectItem,
  labelType = 'innerLabel',
  rightIcon,
  hasError,
  testID,
}: SelectProps<Value>) {
  const { applyStyle } = useNativeStyles();
  const isTextLarge = useIsTextLarge();
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const selected = items.find((item) => item.value === value);
  return (
    <>
      <HStack alignItems="center" spacing="sp8">
        <Pressable
          role="button"
          aria-haspopup="dialog"
          accessibilityLabel={selected ? `${title}: ${selected.label}` : title}
          testID={testID}
          onPress={openModal}
          style={{ flex: 1 }}
        >
          <FieldFrame
            isFocused={false}
            hasError={hasError}
            rightIcon={<Icon name="caretDown" size="mediumLarge" color="contentSecondary" />}
          >
            <VStack flex={1}>
              {labelType === 'innerLabel' && (
                <Text
                  variant={selected ? 'body-xs' : 'body-md'}
                  color="contentSecondary"
                  numberOfLines={isTextLarge ? undefined : 1}
                >
                  {title}
                </Text>
              )}
              {selected && (
                // An address that is cut can't be compared, and one long word would break anywhere.
                <Text
                  numberOfLines={isTextLarge ? undefined : 2}
                  maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}
                >
                  {selected.label}
                </Text>
              )}
            </VStack>
          </FieldFrame>
        </Pressable>
        {rightIcon}
      </HStack>
      <BottomSheetModal ref={bottomSheetRef} title={title}>
        <View role="radiogroup">
          {items.map((item) => {
            const isSelected = item === selected;
            return (
              <Pressable
                key={item.value}
                role="radio"
                aria-checked={isSelected}
                onPress={() => {
                  closeModal();
                  onSelectItem(item.value);
                }}
                style={applyStyle(rowStyle, { isSelected })}
              >
                <Text variant={isSelected ? 'body-md-strong' : 'body-md'} style={{ flex: 1 }}>
                  {item.label}
                </Text>
                {isSelected && <Icon name="check" size="mediumLarge" color="contentBrand" />}
              </Pressable>
            );
          })}
        </View>
      </BottomSheetModal>
    </>
  );
}
