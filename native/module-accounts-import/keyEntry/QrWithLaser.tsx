import { useNativeStyles } from '@velto-native/theme';
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { ClipPath, Defs, G, Path, Rect, type RectProps } from 'react-native-svg';

const SIZE = 280;
const LASER_WAY = 260;
const CORNER = 24;
const RADIUS = 15;
const EDGE = '#D3D3D3';

type RoundedCornerProps = Omit<RectProps, 'x' | 'y' | 'width' | 'height'> & {
  x?: number;
  y?: number;
  width: number;
  height: number;
};

/** A frame of which only the corners are to be seen. */
export function RoundedCorner({ x = 0, y = 0, width, height, ...props }: RoundedCornerProps) {
  const columns = [x - 1, x + width - CORNER + 1];
  const lines = [y - 1, y + height - CORNER + 1];
  const corners = lines.flatMap((top) => columns.map((left) => ({ left, top })));
  return (
    <>
      <Defs>
        <ClipPath id="corners">
          {corners.map(({ left, top }) => (
            <Rect key={`${left}/${top}`} x={left} y={top} width={CORNER} height={CORNER} />
          ))}
        </ClipPath>
      </Defs>
      <G clipPath="url(#corners)">
        <Rect
          {...props}
          x={x}
          y={y}
          width={width}
          height={height}
          rx={RADIUS}
          fill="none"
          stroke={EDGE}
          strokeWidth={1}
        />
      </G>
    </>
  );
}

/** Stands for a code; it says nothing. */
const PATTERN = ['1110111', '1010101', '1110111', '0001000', '1101011', '1010010', '1110101'];
const MODULE = 24;
const MARGIN = (SIZE - PATTERN.length * MODULE) / 2;
const path = PATTERN.flatMap((line, y) =>
  [...line].map((cell, x) =>
    cell === '1'
      ? `M${MARGIN + x * MODULE} ${MARGIN + y * MODULE}h${MODULE}v${MODULE}h-${MODULE}z`
      : '',
  ),
).join('');

/** A code that is being read. */
export function QrWithLaser({ scale = 1 }: { scale?: number }) {
  const { colors } = useNativeStyles().utils;
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withRepeat(
      withTiming(1, { duration: 2200, easing: Easing.inOut(Easing.quad) }),
      -1,
    );
  }, [progress]);
  const laserStyle = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [0, 0.5, 1], [0, 1, 0]),
    transform: [{ translateY: progress.value * LASER_WAY * scale }],
  }));
  return (
    <View aria-hidden style={{ width: SIZE * scale, height: SIZE * scale }}>
      <Svg width={SIZE * scale} height={SIZE * scale} viewBox={`0 0 ${SIZE} ${SIZE}`}>
        <RoundedCorner x={2} y={2} width={SIZE - 4} height={SIZE - 4} />
        <Path d={path} fill={colors.contentDisabled} />
      </Svg>
      <Animated.View
        style={[
          {
            position: 'absolute',
            left: 8,
            right: 8,
            top: 8,
            height: 2,
            borderRadius: 1,
            backgroundColor: colors.contentBrand,
          },
          laserStyle,
        ]}
      />
    </View>
  );
}
