import { type DeviceModelInternal, getDeviceColorVariant } from '@korvel/device-models';
import { selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { useIllustrationColors } from '@velto-native/atoms';
import { DeviceImage } from '@velto-native/device';
import { useNativeStyles } from '@velto-native/theme';
import { useWindowDimensions, View } from 'react-native';
import Svg, { Path, type SvgProps } from 'react-native-svg';

const heights = { normal: 360, small: 280 };

type DeviceModelImageProps = { deviceModel: DeviceModelInternal; size?: keyof typeof heights };

export function DeviceModelImage({ deviceModel, size = 'normal' }: DeviceModelImageProps) {
  const { height } = useWindowDimensions();
  const device = useSelector(selectSelectedDevice);
  return (
    <DeviceImage
      deviceModel={deviceModel}
      deviceColor={device && getDeviceColorVariant(device)}
      size="large"
      maxHeight={Math.min(heights[size], (height * 2) / 3)}
    />
  );
}

/** Light behind what the step is about. */
export function Halo({ size }: { size: number }) {
  const { colors } = useNativeStyles().utils;
  const disc = (diameter: number, backgroundColor: string) => (
    <View
      style={{
        position: 'absolute',
        width: diameter,
        height: diameter,
        borderRadius: diameter / 2,
        backgroundColor,
      }}
    />
  );
  return (
    <>
      {disc(size, colors.elementFillBrandSofter)}
      {disc(size * 0.74, colors.elementFillBrandSoft)}
    </>
  );
}

export function HeaderUnderlineSvg(props: SvgProps) {
  const { lineColor } = useIllustrationColors();
  return (
    <Svg aria-hidden width={222} height={10} viewBox="0 0 222 10" {...props}>
      <Path
        d="M1 7.2C40 3.4 86 1.2 132 1.4c31 .1 61 1.2 89 3.2l-.2 2C190 4.9 160 4 131 4 86 4 42 5.600 1.600 9.200Z"
        fill={lineColor}
      />
    </Svg>
  );
}
