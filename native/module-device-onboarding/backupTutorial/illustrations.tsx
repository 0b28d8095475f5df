import { useIllustrationColors } from '@velto-native/atoms';
import { G, Path, Rect, Svg, type SvgProps } from 'react-native-svg';

const LINES = [0, 1, 2, 3, 4];

/** A card with room for the words. */
export function RecoveryCardSvg(props: SvgProps) {
  const { lineColor, fillColor } = useIllustrationColors();
  return (
    <Svg aria-hidden width={224} height={224} viewBox="0 0 224 224" {...props}>
      <Path
        d="M112 14c54 0 98 36 98 92s-38 104-94 104S14 168 14 112 58 14 112 14Z"
        fill={fillColor}
      />
      <G stroke={lineColor} strokeWidth={3} fill="none" strokeLinecap="round">
        <Rect x={50} y={56} width={124} height={112} rx={10} />
        {LINES.map((line) => (
          <G key={line} y={76 + line * 18}>
            <Path d="M64 0h4M76 0h26M122 0h4M134 0h26" />
          </G>
        ))}
      </G>
    </Svg>
  );
}

/** The card behind a lock. */
export function ProtectWalletBackupSvg(props: SvgProps) {
  const { lineColor, fillColor } = useIllustrationColors();
  return (
    <Svg aria-hidden width={224} height={224} viewBox="0 0 224 224" {...props}>
      <Path
        d="M112 14c54 0 98 36 98 92s-38 104-94 104S14 168 14 112 58 14 112 14Z"
        fill={fillColor}
      />
      <G
        stroke={lineColor}
        strokeWidth={3}
        fill="none"
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        <Path d="M112 44l54 18v44c0 36-24 60-54 74-30-14-54-38-54-74V62Z" />
        <Rect x={88} y={100} width={48} height={38} rx={6} />
        <Path d="M98 100v-8a14 14 0 0 1 28 0v8M112 114v10" />
      </G>
    </Svg>
  );
}
