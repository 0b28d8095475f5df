// Dashed lines that lead from a row to what belongs to it.
import { useNativeStyles } from '@velto-native/theme';
import Svg, { Path, type SvgProps } from 'react-native-svg';

const dashes = {
  strokeDasharray: '2 4',
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** From a network to the assets that are listed under it. */
export function RepresentativeAssetsConnectorSvg(props: SvgProps) {
  const { colors } = useNativeStyles().utils;
  return (
    <Svg aria-hidden width={16} height={32} viewBox="0 0 17 33" fill="none" {...props}>
      <Path d="M1 0v22a10 10 0 0 0 10 10h5" stroke={colors.borderNeutral} {...dashes} />
    </Svg>
  );
}

const EXPLORER_LINE = 'M1 0v110a10 10 0 0 0 10 10h5';

/** Begins inside of the card above it. */
export function NetworkExplorerConnectorSvg() {
  const { colors } = useNativeStyles().utils;
  return (
    <Svg
      aria-hidden
      width={16}
      height={120}
      viewBox="0 0 17 121"
      fill="none"
      style={{ marginTop: -88 }}
    >
      <Path d={EXPLORER_LINE} stroke={colors.surfaceFillRaised} />
      <Path d={EXPLORER_LINE} stroke={colors.surfaceBorderSunken} {...dashes} />
    </Svg>
  );
}
