import { useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';
import type { Spot } from './geometry';

const DOT = 14;

/** Marks the point under the finger. */
export function SelectionDotWithLine({ x, y, height }: Spot & { height: number }) {
  const { colors } = useNativeStyles().utils;
  return (
    <>
      <View
        style={{
          position: 'absolute',
          pointerEvents: 'none',
          left: x - 0.5,
          width: 1,
          height,
          backgroundColor: colors.contentSecondary,
          opacity: 0.5,
        }}
      />
      <View
        style={{
          position: 'absolute',
          pointerEvents: 'none',
          left: x - DOT / 2,
          top: y - DOT / 2,
          width: DOT,
          height: DOT,
          borderRadius: DOT / 2,
          borderWidth: 3,
          borderColor: colors.surfaceFillPage,
          backgroundColor: colors.contentBrand,
        }}
      />
    </>
  );
}
