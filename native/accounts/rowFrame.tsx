import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';

type FrameLook = { isFirst: boolean; isLast: boolean; hasBottomSpacing: boolean };

// Rows one below the other read as one card, with a hairline between them.
const frameStyle = prepareNativeStyle<FrameLook>(
  ({ colors, borders, spacings }, { isFirst, isLast, hasBottomSpacing }) => ({
    backgroundColor: colors.surfaceFillRaised,
    borderColor: colors.surfaceBorderRaised,
    borderWidth: borders.widths.small,
    borderBottomWidth: 0,
    overflow: 'hidden',
    extend: [
      {
        condition: isFirst,
        style: { borderTopLeftRadius: borders.radii.r16, borderTopRightRadius: borders.radii.r16 },
      },
      {
        condition: isLast,
        style: {
          borderBottomLeftRadius: borders.radii.r16,
          borderBottomRightRadius: borders.radii.r16,
          borderBottomWidth: borders.widths.small,
        },
      },
      { condition: hasBottomSpacing, style: { marginBottom: spacings.sp16 } },
    ],
  }),
);

type RowFrameProps = FrameLook & { children: ReactNode };

/** One row of a card that is drawn row by row, as lists do. */
export function AccountsListRowFrame({ children, ...look }: RowFrameProps) {
  const { applyStyle } = useNativeStyles();
  return <View style={applyStyle(frameStyle, look)}>{children}</View>;
}
