import { useNativeStyles } from '@velto-native/theme';
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, StyleProp, ViewStyle } from 'react-native';
import { FadeIn, FadeOut } from 'react-native-reanimated';
import { AnimatedView } from './animated';

/** The same colour, see-through: "transparent" alone would fade through grey. */
const withOpacity = (color: string, opacity: number): string =>
  `${color.slice(0, 7)}${Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0')}`;

/** What scrolls under the footer fades into the page. */
export function ScreenFooterGradient({ style }: { style?: StyleProp<ViewStyle> }) {
  const { colors, spacings } = useNativeStyles().utils;
  const page = colors.surfaceFillPage;
  return (
    <LinearGradient
      dither={false}
      colors={[withOpacity(page, 0.1), page]}
      style={[
        {
          width: '100%',
          height: spacings.sp16,
          top: -spacings.sp16,
          marginBottom: -spacings.sp16,
          pointerEvents: 'none',
        },
        style,
      ]}
    />
  );
}

type EdgeFadesProps = { direction?: 'horizontal'; startSize: number };

/** Lies over a row that scrolls sideways, and shows that there is more. */
export function EdgeFades({ startSize }: EdgeFadesProps) {
  const { colors } = useNativeStyles().utils;
  const page = colors.surfaceFillPage;
  const edge = { position: 'absolute', top: 0, bottom: 0, width: startSize } as const;
  return (
    <>
      <LinearGradient
        colors={[page, withOpacity(page, 0)]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[edge, { left: 0, pointerEvents: 'none' }]}
      />
      <LinearGradient
        colors={[withOpacity(page, 0), page]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[edge, { right: 0, pointerEvents: 'none' }]}
      />
    </>
  );
}

type Insets = { left: number; right: number };

function ScrollDivider({ left, right }: Insets) {
  const { colors, borders } = useNativeStyles().utils;
  const width = borders.widths.small;
  return (
    <AnimatedView
      entering={FadeIn.duration(500)}
      exiting={FadeOut.duration(250)}
      style={{
        height: width,
        marginTop: -width,
        marginLeft: left,
        marginRight: right,
        backgroundColor: colors.borderNeutral,
      }}
    />
  );
}

/** A line under the header while content lies beneath it. */
export function useScrollDivider({ left, right }: Insets = { left: 0, right: 0 }) {
  const [isScrolled, setIsScrolled] = useState(false);
  const handleScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsScrolled(nativeEvent.contentOffset.y > 0),
    [],
  );
  return {
    scrollDivider: isScrolled ? <ScrollDivider left={left} right={right} /> : null,
    handleScroll,
  };
}
