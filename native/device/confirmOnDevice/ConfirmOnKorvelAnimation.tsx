import { DeviceModelInternal } from '@korvel/device-models';
import { LottieAnimation, type VectorAnimation } from '@velto-native/atoms';
import { DeviceElements, DISPLAY_LIGHT, deviceShapes } from '@velto-native/device-pictures';
import { G, Path, Rect } from 'react-native-svg';

const SIZE = 200;
const { width, height, display } = deviceShapes[DeviceModelInternal.QE30];
const x = (SIZE - width) / 2;
const y = (SIZE - height) / 2;
const screen = { ...display, x: x + display.x, y: y + display.y };

const line = (top: number, length: number) => (
  <Rect
    x={screen.x + 10}
    y={screen.y + top}
    width={length}
    height={5}
    rx={2.5}
    fill={DISPLAY_LIGHT}
  />
);

const button = { x: screen.x + 8, y: screen.y + 70, width: 64, height: 20, rx: 10 };

/** Lines to read on the display, then a touch that confirms them. */
const confirmOnDevice: VectorAnimation = {
  width: SIZE,
  height: SIZE,
  duration: 3600,
  layers: [
    {
      draw: () => (
        <G x={x} y={y}>
          <DeviceElements model={DeviceModelInternal.QE30} color={2}>
            {() => null}
          </DeviceElements>
        </G>
      ),
    },
    { draw: () => line(14, 60), at: [0, 0.1, 0.95, 1], moves: { opacity: [0, 1, 1, 0] } },
    { draw: () => line(28, 52), at: [0.1, 0.2, 0.95, 1], moves: { opacity: [0, 1, 1, 0] } },
    { draw: () => line(42, 38), at: [0.2, 0.3, 0.95, 1], moves: { opacity: [0, 1, 1, 0] } },
    {
      draw: (colors) => (
        <Rect {...button} fill="none" stroke={colors.contentBrand} strokeWidth={1.5} />
      ),
      at: [0.3, 0.4, 0.95, 1],
      moves: { opacity: [0, 1, 1, 0] },
    },
    {
      draw: (colors) => (
        <G>
          <Rect {...button} fill={colors.contentBrand} />
          <Path
            d={`M${button.x + 26} ${button.y + 10}l4 4 8-8`}
            stroke={colors.contentButtonBrandPrimary}
            strokeWidth={2.5}
            strokeLinecap="round"
            strokeLinejoin="round"
            fill="none"
          />
        </G>
      ),
      at: [0.62, 0.7, 0.95, 1],
      moves: { opacity: [0, 1, 1, 0] },
    },
  ],
};

export const ConfirmOnKorvelAnimation = () => <LottieAnimation source={confirmOnDevice} />;
