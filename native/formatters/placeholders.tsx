import { BoxSkeleton, HStack, Text } from '@velto-native/atoms';
import { type TypographyVariant, useNativeStyles } from '@velto-native/theme';
import { useWindowDimensions } from 'react-native';

const ZERO_WIDTH_SPACE = '\u200b';

/** Takes the height of a line and shows nothing, so that nothing jumps when the amount comes. */
export const EmptyAmountText = ({ variant }: { variant?: TypographyVariant }) => (
  <Text variant={variant}>{ZERO_WIDTH_SPACE}</Text>
);

export function EmptyAmountSkeleton({ variant = 'body-md' }: { variant?: TypographyVariant }) {
  const { fontSize, lineHeight } = useNativeStyles().utils.typography[variant];
  const { width } = useWindowDimensions();
  return (
    <HStack alignItems="center" spacing={0}>
      <EmptyAmountText variant={variant} />
      <BoxSkeleton width={0.2 * width} height={(fontSize + lineHeight) / 2} borderRadius="r4" />
    </HStack>
  );
}
