import { selectIsDeviceConnectedViaBluetooth } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { type ThemeUtils, useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';
import Svg, { G, Path, Rect } from 'react-native-svg';

type ConnectorElementsProps = {
  colors: ThemeUtils['colors'];
  /** The middle of the plug's tip. */
  x: number;
  y: number;
  cableLength: number;
  /** Inside of the device it can't be seen. */
  hasTip?: boolean;
};

export const ConnectorElements = ({
  colors,
  x,
  y,
  cableLength,
  hasTip,
}: ConnectorElementsProps) => (
  <G x={x} y={y}>
    {hasTip && (
      <Rect x={-11} y={0} width={22} height={16} rx={4} fill={colors.elementBorderField} />
    )}
    <Path
      d={`M0 50v${cableLength}`}
      stroke={colors.elementBorderField}
      strokeWidth={8}
      strokeLinecap="round"
    />
    <Rect
      x={-17}
      y={14}
      width={34}
      height={42}
      rx={8}
      fill={colors.elementFillNeutralSoft}
      stroke={colors.elementBorderField}
      strokeWidth={1.5}
    />
    <Path
      d="M-6 28h12M-6 35h12M-6 42h12"
      stroke={colors.elementBorderField}
      strokeWidth={2}
      strokeLinecap="round"
    />
  </G>
);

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
          <ConnectorElements colors={colors} x={60} y={-6} cableLength={HEIGHT} />
        </Svg>
      )}
    </View>
  );
}
