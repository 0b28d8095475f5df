import { useIllustrationColors } from '@velto-native/atoms';
import Svg, { Circle, ClipPath, Defs, G, Path, Rect } from 'react-native-svg';

const SIZE = 224;

type Frame = { x: number; y: number; width: number; height: number };

/** On the same grid and with the same line, so that both pictures look like one hand's. */
const Picture = ({
  name,
  frame,
  children,
}: {
  name: string;
  frame: Frame;
  children: React.ReactNode;
}) => (
  <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`} fill="none" aria-hidden>
    <Defs>
      <ClipPath id={name}>
        <Rect {...frame} />
      </ClipPath>
    </Defs>
    <G clipPath={`url(#${name})`}>{children}</G>
  </Svg>
);

const LINE = 3;

/** Coins, some in a pile and some on their way to it. */
export function AddAssetsSvg() {
  const { lineColor, fillColor } = useIllustrationColors();
  const line = { stroke: lineColor, strokeWidth: LINE, strokeLinecap: 'round' } as const;
  const pile = [164, 146, 128, 110];
  return (
    <Picture name="add-assets" frame={{ x: 0, y: 0, width: SIZE, height: SIZE }}>
      <Circle cx={112} cy={112} r={100} fill={fillColor} opacity={0.45} />
      {pile.map((y) => (
        <G key={y}>
          <Path d={`M56 ${y}v14c0 8 19 14 42 14s42-6 42-14v-14`} fill={fillColor} {...line} />
          <Path
            d={`M56 ${y}c0-8 19-14 42-14s42 6 42 14-19 14-42 14-42-6-42-14Z`}
            fill={fillColor}
            {...line}
          />
        </G>
      ))}
      <Path d="M86 110h24" {...line} />
      <Circle cx={160} cy={72} r={26} fill={fillColor} {...line} />
      <Path d="M160 60v24M148 72h24" {...line} />
      <Circle cx={84} cy={56} r={14} fill={fillColor} {...line} />
      <Path d="M118 38v10M192 112v10M36 96v10" {...line} />
    </Picture>
  );
}

/** A device, and the cable that is about to be plugged in. */
export function ConnectKorvelSvg() {
  const { lineColor, fillColor } = useIllustrationColors();
  const line = {
    stroke: lineColor,
    strokeWidth: LINE,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  } as const;
  return (
    <Picture name="connect-korvel" frame={{ x: 12, y: 15, width: 200, height: 193.647 }}>
      <Circle cx={112} cy={112} r={96} fill={fillColor} opacity={0.45} />
      <Rect x={72} y={28} width={80} height={112} rx={14} fill={fillColor} {...line} />
      <Rect x={84} y={42} width={56} height={56} rx={6} fill="none" {...line} />
      <Path d="M96 64h32M96 76h20" {...line} />
      <Circle cx={112} cy={118} r={8} {...line} />
      <Path d="M102 140v8h20v-8" {...line} />
      <Path d="M98 172h28v14a14 14 0 0 1-28 0Z" fill={fillColor} {...line} />
      <Path d="M104 172v-10h16v10M112 200v8" {...line} />
      <Path d="M88 156l-6 4M136 156l6 4" {...line} />
    </Picture>
  );
}
