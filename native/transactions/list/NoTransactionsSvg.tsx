import { useIllustrationColors } from '@velto-native/atoms';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

/** An empty statement. */
export function NoTransactionsSvg() {
  const { lineColor, fillColor } = useIllustrationColors();
  const line = { stroke: lineColor, strokeWidth: 2.5, strokeLinecap: 'round' as const };
  return (
    <Svg width={120} height={96} viewBox="0 0 120 96">
      <Circle cx={60} cy={48} r={46} fill={fillColor} opacity={0.35} />
      <Rect x={34} y={18} width={52} height={62} rx={8} fill={fillColor} {...line} />
      <Path d="M45 36h14M45 49h22M45 62h10M72 36h3M72 62h3" fill="none" {...line} />
    </Svg>
  );
}
