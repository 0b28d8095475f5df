import { type SpacingToken, useNativeStyles } from '@velto-native/theme';
import { type ReactNode, useMemo } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { createQrPath } from './qrPath';

// Cameras read dark on light, and many nothing else: the colours are the same in every theme.
const DARK = '#000000';
const LIGHT = '#FFFFFF';

const DEFAULT_SIZE = 240;
const ICON_MARGIN = 4;

type QRCodeProps = {
  /** Such as an address. */
  data: string;
  /** The side of the code, without the light around it. */
  qrCodeSize?: number;
  paddingHorizontal?: SpacingToken;
  paddingVertical?: SpacingToken;
  centerIcon?: ReactNode;
  accessibilityLabel?: string;
  testID?: string;
};

export function QRCode({
  data,
  qrCodeSize = DEFAULT_SIZE,
  paddingHorizontal = 'sp16',
  paddingVertical = 'sp16',
  centerIcon,
  accessibilityLabel,
  testID,
}: QRCodeProps) {
  const { spacings } = useNativeStyles().utils;
  const { size, path } = useMemo(() => createQrPath(data), [data]);
  return (
    <View
      accessible={accessibilityLabel !== undefined}
      accessibilityRole="image"
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      style={{
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: LIGHT,
        paddingHorizontal: spacings[paddingHorizontal],
        paddingVertical: spacings[paddingVertical],
      }}
    >
      <Svg width={qrCodeSize} height={qrCodeSize} viewBox={`0 0 ${size} ${size}`}>
        <Path d={path} fill={DARK} />
      </Svg>
      {centerIcon !== undefined && (
        <View
          style={{
            position: 'absolute',
            padding: ICON_MARGIN,
            borderRadius: 999,
            backgroundColor: LIGHT,
          }}
        >
          {centerIcon}
        </View>
      )}
    </View>
  );
}
