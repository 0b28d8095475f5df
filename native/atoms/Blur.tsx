import { useNativeStyles } from '@velto-native/theme';
import { Platform, View, type ViewProps, type ViewStyle } from 'react-native';

const DEFAULT_INTENSITY = 7;
const ANDROID_WITH_BLUR = 31;

// Elsewhere the platform ignores the filter, and what is to be hidden would show.
const canBlur =
  Platform.OS === 'web' ||
  (Platform.OS === 'android' && Number(Platform.Version) >= ANDROID_WITH_BLUR);

const unreachable = { userSelect: 'none', pointerEvents: 'none' } as ViewStyle;

export type BlurProps = ViewProps & { isBlurred: boolean; blurIntensity?: number };

/** What is blurred can't be read: not by eyes, a screen reader, or by copying it. */
export function Blur({ isBlurred, blurIntensity, style, children, ...props }: BlurProps) {
  const { colors, borders } = useNativeStyles().utils;
  if (!isBlurred) {
    return (
      <View {...props} style={style}>
        {children}
      </View>
    );
  }
  return (
    <View {...props} style={style}>
      <View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={[
          unreachable,
          canBlur ? { filter: `blur(${blurIntensity ?? DEFAULT_INTENSITY}px)` } : { opacity: 0 },
        ]}
      >
        {children}
      </View>
      {!canBlur && (
        <View
          style={{
            position: 'absolute',
            inset: 0,
            borderRadius: borders.radii.r4,
            backgroundColor: colors.elementFillNeutralSoft,
          }}
        />
      )}
    </View>
  );
}
