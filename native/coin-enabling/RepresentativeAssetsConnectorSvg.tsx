import { useNativeStyles } from '@velto-native/theme';
import Svg, { Path, type SvgProps } from 'react-native-svg';

/** A dashed line from a network to the assets that are listed under it. */
export function RepresentativeAssetsConnectorSvg(props: SvgProps) {
  const { colors } = useNativeStyles().utils;
  return (
    <Svg aria-hidden width={16} height={32} viewBox="0 0 17 33" fill="none" {...props}>
      <Path
        d="M1 0v22a10 10 0 0 0 10 10h5"
        stroke={colors.borderNeutral}
        strokeDasharray="2 4"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
