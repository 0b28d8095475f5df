import { DeviceModelInternal } from '@korvel/device-models';
import { LottieAnimation, type VectorAnimation } from '@velto-native/atoms';
import { DeviceElements, deviceShapes } from '@velto-native/device-pictures';
import { Circle, G, Path, Rect } from 'react-native-svg';

const WIDTH = 300;
const HEIGHT = 220;
const device = deviceShapes[DeviceModelInternal.QF30];
const phone = { x: 8, y: 30, width: 84, height: 160 };
const deviceX = WIDTH - device.width - 8;
const middle = { x: (phone.x + phone.width + deviceX) / 2, y: HEIGHT / 2 };
const reach = (deviceX - phone.x - phone.width) / 2;

/** Signals go from the phone to the device, until a lock closes between them. */
const secureConnection: VectorAnimation = {
  width: WIDTH,
  height: HEIGHT,
  duration: 3600,
  layers: [
    {
      draw: (colors) => (
        <G>
          <Rect
            {...phone}
            rx={14}
            fill={colors.elementFillField}
            stroke={colors.elementBorderField}
            strokeWidth={2}
          />
          <Rect
            x={phone.x + 32}
            y={phone.y + 8}
            width={20}
            height={4}
            rx={2}
            fill={colors.elementBorderField}
          />
          <G x={deviceX} y={(HEIGHT - device.height) / 2}>
            <DeviceElements model={DeviceModelInternal.QF30} />
          </G>
        </G>
      ),
    },
    ...[0, 0.12, 0.24].map((start) => ({
      draw: (colors: { contentBrand: string }) => (
        <Circle cx={middle.x - reach + 6} cy={middle.y} r={3.5} fill={colors.contentBrand} />
      ),
      at: [start, start + 0.05, start + 0.3, start + 0.35],
      moves: { opacity: [0, 1, 1, 0], translateX: [0, 4, 2 * reach - 16, 2 * reach - 12] },
    })),
    {
      draw: (colors) => (
        <G>
          <Circle cx={middle.x} cy={middle.y} r={22} fill={colors.contentBrand} />
          <Path
            d={`M${middle.x - 6} ${middle.y - 2}v-4a6 6 0 0 1 12 0v4`}
            stroke={colors.contentButtonBrandPrimary}
            strokeWidth={2.5}
            fill="none"
          />
          <Rect
            x={middle.x - 9}
            y={middle.y - 2}
            width={18}
            height={13}
            rx={3}
            fill={colors.contentButtonBrandPrimary}
          />
        </G>
      ),
      at: [0.58, 0.66, 0.95, 1],
      moves: { opacity: [0, 1, 1, 0] },
    },
  ],
};

export const CreateSecureConnectionAnimation = () => <LottieAnimation source={secureConnection} />;
