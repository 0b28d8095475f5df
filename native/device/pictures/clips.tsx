// Short movements that show what to do with the device. The dark scheme has a light device, so that it
// stands out from the page.
import { DeviceModelInternal } from '@korvel/device-models';
import type { VectorAnimation } from '@velto-native/atoms';
import {
  DeviceElements,
  DISPLAY_LIGHT,
  DisplayLogo,
  deviceShapes,
  type Rect,
} from '@velto-native/device-pictures';
import { Circle, G, Path, Rect as SvgRect } from 'react-native-svg';
import { ConnectorElements } from './connector';

type Layer = VectorAnimation['layers'][number];

const SLATE = 1;
const PEARL = 2;

const WIDTH = 260;
const HEIGHT = 300;

/** A device in the middle of the clip, with a display that others draw on. */
function place(model: DeviceModelInternal, y: number) {
  const { width, height, display } = deviceShapes[model];
  const x = (WIDTH - width) / 2;
  return { x, y, width, height, display: { ...display, x: x + display.x, y: y + display.y } };
}

type Place = ReturnType<typeof place>;

const nothing = () => null;

const darkDevice = (model: DeviceModelInternal, color: number, { x, y }: Place): Layer => ({
  draw: () => (
    <G x={x} y={y}>
      <DeviceElements model={model} color={color}>
        {nothing}
      </DeviceElements>
    </G>
  ),
});

const FADE = 0.03;

/** Fades in and out again; what is there at the end of the clip stays. */
const shownBetween = (from: number, to: number): Pick<Layer, 'at' | 'moves'> => ({
  at: [from, from + FADE, to - FADE, to],
  moves: { opacity: [0, 1, 1, to < 1 ? 0 : 1] },
});

const PIN_LENGTH = 4;

const pinDots = ({ x, y, width, height }: Rect, typed: number) =>
  Array.from({ length: PIN_LENGTH }, (_, index) => (
    <Circle
      // biome-ignore lint/suspicious/noArrayIndexKey: dots are told apart by their place alone
      key={index}
      cx={x + width / 2 + (index - (PIN_LENGTH - 1) / 2) * 15}
      cy={y + height / 2}
      r={4}
      fill={index < typed ? DISPLAY_LIGHT : 'none'}
      stroke={DISPLAY_LIGHT}
      strokeWidth={1.5}
    />
  ));

const checkMark = ({ x, y, width, height }: Rect) => (
  <Path
    d={`M${x + width / 2 - 13} ${y + height / 2}l9 9 17-18`}
    stroke={DISPLAY_LIGHT}
    strokeWidth={5}
    strokeLinecap="round"
    strokeLinejoin="round"
    fill="none"
  />
);

/** The user types the PIN on the device, from the given moment to the end. */
function unlocking(display: Rect, from: number): Layer[] {
  const step = (1 - from) / (PIN_LENGTH + 3);
  const typing = Array.from({ length: PIN_LENGTH + 1 }, (_, typed) => ({
    draw: () => pinDots(display, typed),
    ...shownBetween(from + typed * step, from + (typed + 1) * step + FADE),
  }));
  return [
    ...typing,
    { draw: () => checkMark(display), ...shownBetween(from + (PIN_LENGTH + 1) * step, 1) },
  ];
}

/** To the lower edge, once the plug is in. */
const CABLE_LENGTH = 56;
const wired = place(DeviceModelInternal.QE30, 12);

const connectDevice = (color: number): VectorAnimation => ({
  width: WIDTH,
  height: HEIGHT,
  duration: 5000,
  layers: [
    {
      draw: (colors) => (
        <ConnectorElements
          colors={colors}
          x={WIDTH / 2}
          y={wired.y + wired.height - 14}
          cableLength={CABLE_LENGTH}
        />
      ),
      at: [0, 0.25],
      moves: { translateY: [44, 0] },
    },
    darkDevice(DeviceModelInternal.QE30, color, wired),
    ...unlocking(wired.display, 0.3),
  ],
});

const wireless = place(DeviceModelInternal.QF30, 40);
const powerButton = { x: wireless.x + wireless.width - 1, y: wireless.y + 56 };

/** The first two seconds switch it on; the rest can be shown again and again. */
const turnOnDevice = (color: number): VectorAnimation => ({
  width: WIDTH,
  height: HEIGHT,
  duration: 6500,
  layers: [
    {
      draw: (colors) => (
        <SvgRect {...powerButton} width={5} height={36} rx={2.5} fill={colors.elementBorderField} />
      ),
      at: [0, 0.08, 0.16, 0.2],
      moves: { translateX: [0, -4, -4, 0] },
    },
    {
      draw: (colors) => (
        <Path
          d={`M${powerButton.x + 14} ${powerButton.y + 6}q7 12 0 24m9-32q13 20 0 40`}
          stroke={colors.contentBrand}
          strokeWidth={3}
          strokeLinecap="round"
          fill="none"
        />
      ),
      ...shownBetween(0.04, 0.22),
    },
    darkDevice(DeviceModelInternal.QF30, color, wireless),
    { draw: () => <DisplayLogo display={wireless.display} />, ...shownBetween(0.22, 0.42) },
    ...unlocking(wireless.display, 0.4),
  ],
});

export const clips = {
  'connect-device-standard': connectDevice(SLATE),
  'connect-device-dark': connectDevice(PEARL),
  'turn-on-device-standard': turnOnDevice(SLATE),
  'turn-on-device-dark': turnOnDevice(PEARL),
};
