import { useNativeStyles } from '@velto-native/theme';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { TokenIcon, tokenIconSizes } from './TokenIcon';

const LINE = 3;
const GAP = 3;
const SIZE = tokenIconSizes.small + 2 * (LINE + GAP);
const RADIUS = (SIZE - LINE) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

type CryptoIconWithPercentageProps = {
  /** The symbol of the asset's network. */
  iconName: string;
  /** The asset's share of the portfolio, and the shares of those drawn before it. */
  percentage: number;
  percentageOffset: number;
  percentageColor: string;
};

/** A coin in a ring: its arc shows the share of the portfolio, where that of the last one ended. */
export function CryptoIconWithPercentage({
  iconName,
  percentage,
  percentageOffset,
  percentageColor,
}: CryptoIconWithPercentageProps) {
  const { colors } = useNativeStyles().utils;
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: LINE, fill: 'none' };
  return (
    <View
      aria-hidden
      style={{ width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' }}
    >
      <Svg width={SIZE} height={SIZE} style={StyleSheet.absoluteFill}>
        <Circle {...ring} stroke={colors.elementFillNeutralSoft} />
        <Circle
          {...ring}
          stroke={percentageColor}
          strokeDasharray={[(LENGTH * percentage) / 100, LENGTH]}
          transform={`rotate(${-90 + percentageOffset * 3.6} ${SIZE / 2} ${SIZE / 2})`}
        />
      </Svg>
      <TokenIcon networkSymbol={iconName} size="small" />
    </View>
  );
}
