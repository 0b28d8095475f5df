import { useIllustrationColors } from '@velto-native/atoms';
import Svg, { Circle, ClipPath, Defs, G, Path, Rect, type SvgProps } from 'react-native-svg';

/** A phone that knows its owner's finger. */
export function BiometricsSvg(props: SvgProps) {
  const { lineColor, fillColor } = useIllustrationColors();
  const line = {
    stroke: lineColor,
    strokeWidth: 4,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  } as const;
  return (
    <Svg aria-hidden width={224} height={224} viewBox="0 0 224 224" fill="none" {...props}>
      <Defs>
        <ClipPath id="frame">
          <Rect x={12} y={20} width={200} height={184.296} />
        </ClipPath>
      </Defs>
      <G clipPath="url(#frame)">
        <Circle cx={112} cy={112} r={90} fill={fillColor} />
        <Rect x={66} y={32} width={92} height={160} rx={16} {...line} />
        <Path d="M100 46h24" {...line} />
        <G {...line} strokeWidth={3.5}>
          <Path d="M88 122v-8a24 24 0 0 1 48 0v10" />
          <Path d="M96 134c1.500-5 2-10 2-20a14 14 0 0 1 28 0c0 12-1 20-4 28" />
          <Path d="M107 142c4-9 5-16 5-28" />
        </G>
      </G>
    </Svg>
  );
}
