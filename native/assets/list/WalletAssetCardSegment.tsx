/*
 * Draws one slice of a card, so that a virtual list can render its rows as separate views that
 * look like one surface. Side borders are on each slice, while the top and bottom edges depend on
 * the place that the caller passes in.
 */
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';

/**
 * Both true make a whole card of one row, both false a middle slice with side borders only.
 */
type SegmentLook = { isFirst: boolean; isLast: boolean };

/**
 * Hidden overflow keeps the content, such as a pressed row's background, inside the rounded
 * corners.
 */
const segmentStyle = prepareNativeStyle<SegmentLook>(
  ({ colors, borders, spacings }, { isFirst, isLast }) => ({
    marginHorizontal: spacings.sp16,
    overflow: 'hidden',
    backgroundColor: colors.surfaceFillRaised,
    borderColor: colors.surfaceBorderRaised,
    borderLeftWidth: borders.widths.small,
    borderRightWidth: borders.widths.small,
    extend: [
      {
        condition: isFirst,
        style: {
          borderTopWidth: borders.widths.small,
          borderTopLeftRadius: borders.radii.r16,
          borderTopRightRadius: borders.radii.r16,
        },
      },
      {
        condition: isLast,
        style: {
          borderBottomWidth: borders.widths.small,
          borderBottomLeftRadius: borders.radii.r16,
          borderBottomRightRadius: borders.radii.r16,
        },
      },
    ],
  }),
);

type SegmentProps = Partial<SegmentLook> & { children: ReactNode };

/** A piece of a card that a long list draws row by row. */
export function WalletAssetCardSegment({
  isFirst = false,
  isLast = false,
  children,
}: SegmentProps) {
  const { applyStyle } = useNativeStyles();
  return <View style={applyStyle(segmentStyle, { isFirst, isLast })}>{children}</View>;
}
