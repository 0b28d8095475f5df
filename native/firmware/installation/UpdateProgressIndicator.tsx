import { Icon } from '@velto-native/icons';
import { useNativeStyles } from '@velto-native/theme';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';

const SIZE = 180;
const RADIUS = 70.5;
const STROKE = 3;
const DISC_RADIUS = RADIUS + STROKE / 2;
const RING_LENGTH = 2 * Math.PI * RADIUS;
/** Clockwise from the top. */
const RING = `M90 19.5A${RADIUS} ${RADIUS} 0 0 1 90 160.5A${RADIUS} ${RADIUS} 0 0 1 90 19.5`;
const CHECK = 'M64 90l18 18l36 -36';
const CHECK_LENGTH = (18 + 36) * Math.SQRT2;

const AnimatedPath = Animated.createAnimatedComponent(Path);

type Status = 'starting' | 'inProgress' | 'success' | 'error';
type Props = { status: Status; progress: number };

const SLOWLY = { duration: 600 };

function useIndicatorValues({ status, progress }: Props) {
  const arc = useSharedValue(0);
  const arcOpacity = useSharedValue(0);
  const logoOpacity = useSharedValue(0);
  const disc = useSharedValue(0);
  const check = useSharedValue(0);
  const cross = useSharedValue(0);
  useEffect(() => {
    const isUnderWay = status === 'starting' || status === 'inProgress';
    arc.value = isUnderWay ? withSpring(status === 'inProgress' ? progress / 100 : 0) : 0;
    arcOpacity.value = status === 'inProgress' ? withTiming(1, SLOWLY) : 0;
    logoOpacity.value = isUnderWay ? withTiming(1, SLOWLY) : 0;
    disc.value = isUnderWay ? withTiming(0, SLOWLY) : withSpring(1);
    check.value = status === 'success' ? withDelay(300, withSpring(1)) : 0;
    cross.value = status === 'error' ? withDelay(150, withTiming(1, { duration: 300 })) : 0;
  }, [status, progress, arc, arcOpacity, logoOpacity, disc, check, cross]);
  return { arc, arcOpacity, logoOpacity, disc, check, cross };
}

type LineProps = {
  d: string;
  length: number;
  drawn: SharedValue<number>;
  color: string;
  width: number;
};

/** The beginning of a line, as much of it as is drawn. */
function DrawnPath({ d, length, drawn, color, width }: LineProps) {
  const animatedProps = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - Math.min(Math.max(drawn.value, 0), 1)),
  }));
  return (
    <AnimatedPath
      d={d}
      fill="none"
      stroke={color}
      strokeWidth={width}
      strokeDasharray={[length, length]}
      animatedProps={animatedProps}
    />
  );
}

const useOpacity = (value: SharedValue<number>) =>
  useAnimatedStyle(() => ({ opacity: value.value }));

/** A ring that fills up; success and failure fill the whole of it. */
export function UpdateProgressIndicator(props: Props) {
  const { colors } = useNativeStyles().utils;
  const { arc, arcOpacity, logoOpacity, disc, check, cross } = useIndicatorValues(props);
  const isFailed = props.status === 'error';
  const discStyle = useAnimatedStyle(() => ({ transform: [{ scale: disc.value }] }));
  const underWay = useOpacity(logoOpacity);
  const inProgress = useOpacity(arcOpacity);
  const failed = useOpacity(cross);
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(props.progress)}
      style={{ width: SIZE, height: SIZE }}
      testID={`@firmware/progress/${props.status}`}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.centred, underWay]}>
        <Svg width={SIZE} height={SIZE} style={StyleSheet.absoluteFill}>
          <Circle
            cx={90}
            cy={90}
            r={RADIUS}
            stroke={colors.elementFillNeutralSoft}
            strokeWidth={STROKE}
            fill="none"
          />
        </Svg>
        <Icon name="korvelLogo" size={56} />
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, inProgress]}>
        <Svg width={SIZE} height={SIZE}>
          <DrawnPath
            d={RING}
            length={RING_LENGTH}
            drawn={arc}
            color={colors.contentBrand}
            width={STROKE}
          />
        </Svg>
      </Animated.View>
      <Animated.View
        style={[
          {
            position: 'absolute',
            left: 90 - DISC_RADIUS,
            top: 90 - DISC_RADIUS,
            width: 2 * DISC_RADIUS,
            height: 2 * DISC_RADIUS,
            borderRadius: DISC_RADIUS,
            backgroundColor: isFailed ? colors.borderCritical : colors.borderBrand,
          },
          discStyle,
        ]}
      />
      <View style={StyleSheet.absoluteFill}>
        <Svg width={SIZE} height={SIZE}>
          <DrawnPath
            d={CHECK}
            length={CHECK_LENGTH}
            drawn={check}
            color={colors.surfaceFillPage}
            width={6}
          />
        </Svg>
      </View>
      <Animated.View style={[StyleSheet.absoluteFill, styles.centred, failed]}>
        <Icon name="x" size={64} color={colors.surfaceFillPage} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
