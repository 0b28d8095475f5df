import { ListRow, PressableOpacity } from '@velto-native/atoms';
import { prepareNativeStyle, useIsTextLarge, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

type Place = { isFirst: boolean; isLast: boolean };

/** Rows one below the other read as one card, with a hairline between them. */
export const transactionListItemContainerStyle = prepareNativeStyle<Place>(
  ({ colors, borders, spacings }, { isFirst, isLast }) => ({
    marginHorizontal: spacings.sp16,
    paddingHorizontal: spacings.sp16,
    paddingVertical: spacings.sp12,
    backgroundColor: colors.surfaceFillRaised,
    borderColor: colors.surfaceBorderRaised,
    borderWidth: borders.widths.small,
    borderBottomWidth: 0,
    extend: [
      {
        condition: isFirst,
        style: {
          paddingTop: spacings.sp16,
          borderTopLeftRadius: borders.radii.r16,
          borderTopRightRadius: borders.radii.r16,
        },
      },
      {
        condition: isLast,
        style: {
          paddingBottom: spacings.sp16,
          borderBottomLeftRadius: borders.radii.r16,
          borderBottomRightRadius: borders.radii.r16,
          borderBottomWidth: borders.widths.small,
        },
      },
    ],
  }),
);

export const valuesContainerStyle = prepareNativeStyle(({ spacings }) => ({
  flexShrink: 0,
  alignItems: 'flex-end',
  maxWidth: '40%',
  paddingLeft: spacings.sp8,
}));

/** Here a name and an amount side by side would run into each other. */
const NARROW = 360;

type TransactionListItemContainerProps = Place & {
  icon: ReactNode;
  children: ReactNode;
  values: ReactNode;
  onPress?: () => void;
  testID?: string;
};

export function TransactionListItemContainer({
  icon,
  children,
  values,
  onPress,
  testID,
  ...place
}: TransactionListItemContainerProps) {
  const { applyStyle } = useNativeStyles();
  const isTextLarge = useIsTextLarge();
  const { width } = useWindowDimensions();
  return (
    <PressableOpacity
      accessibilityRole="button"
      onPress={onPress}
      testID={testID}
      style={applyStyle(transactionListItemContainerStyle, place)}
    >
      {isTextLarge || width < NARROW ? (
        <ListRow icon={icon} trailing={values}>
          {children}
        </ListRow>
      ) : (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          {icon}
          <View style={{ flex: 1, gap: 2 }}>{children}</View>
          <View style={applyStyle(valuesContainerStyle)}>{values}</View>
        </View>
      )}
    </PressableOpacity>
  );
}
