import { selectIsDeviceConnectedViaBluetooth } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { type ThemeUtils, useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';
import Svg, { Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

type ConnectorElementsProps = {
  colors: ThemeUtils['colors'];
  /** The middle of the plug's tip. */
  x: number;
  y: number;
  cableLength: number;
};

/** A plug that points up; its cable fades out below. */
export function ConnectorElements({ colors, x, y, cableLength }: ConnectorElementsProps) {
  const line = colors.elementBorderField;
  const fade = `cable-${line.slice(1)}-${cableLength}`;
  return (
    <G x={x} y={y}>
      <Defs>
        <LinearGradient id={fade} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0.3" stopColor={line} />
          <Stop offset="1" stopColor={line} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect x={-11} y={0} width={22} height={16} rx={4} fill={line} />
      <Rect x={-4} y={54} width={8} height={cableLength} fill={`url(#${fade})`} />
      <Rect
        x={-17}
        y={14}
        width={34}
        height={42}
        rx={8}
        fill={colors.elementFillNeutralSoft}
        stroke={line}
        strokeWidth={1.5}
      />
      <Path d="M-6 28h12M-6 35h12M-6 42h12" stroke={line} strokeWidth={2} strokeLinecap="round" />
    </G>
  );
}

const HEIGHT = 170;

/** The plug of a cable, to stand under a picture of the device it goes into. */
export function ConnectorImage({ maxHeight = HEIGHT }: { maxHeight?: number }) {
  const { colors } = useNativeStyles().utils;
  const isWireless = useSelector(selectIsDeviceConnectedViaBluetooth);
  return (
    <View
      testID="@device/connector-image"
      aria-hidden
      style={{ width: '100%', height: Math.min(HEIGHT, maxHeight) }}
    >
      {!isWireless && (
        <Svg width="100%" height="100%" viewBox={`0 0 120 ${HEIGHT}`}>
          <ConnectorElements colors={colors} x={60} y={0} cableLength={HEIGHT - 54} />
        </Svg>
      )}
    </View>
  );
}
