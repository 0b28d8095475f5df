import { DeviceModelInternal, getDeviceColorVariant } from '@korvel/device-models';
import { selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { DeviceDrawing, DISPLAY_LIGHT, type Rect } from '@velto-native/device-pictures';
import { View } from 'react-native';
import { Circle, G, Text as SvgText } from 'react-native-svg';

const HEIGHT = 400;

type Position = { x: number; y: number };

/** Evenly spread over a part of the display. */
const grid = ({ x, y, width, height }: Omit<Rect, 'radius'>, columns: number, rows: number) =>
  Array.from({ length: columns * rows }, (_, index) => ({
    x: x + (width / columns) * ((index % columns) + 0.5),
    y: y + (height / rows) * (Math.floor(index / columns) + 0.5),
  }));

const Figure = ({ x, y, size, figure }: Position & { size: number; figure: number }) => (
  <SvgText
    x={x}
    y={y + size * 0.36}
    fontSize={size}
    fontFamily="Inter-SemiBold"
    textAnchor="middle"
    fill={DISPLAY_LIGHT}
  >
    {figure}
  </SvgText>
);

const dots = (positions: Position[], entered: number) =>
  positions.map(({ x, y }, index) => (
    <Circle
      key={x}
      cx={x}
      cy={y}
      r={2.6}
      fill={DISPLAY_LIGHT}
      opacity={index < entered ? 1 : 0.3}
    />
  ));

/** A keypad to touch, with two figures entered. */
function TouchKeypad({ x, y, width, height }: Rect) {
  const header = { x: x + width * 0.2, y: y + 4, width: width * 0.6, height: height * 0.16 };
  const keys = grid(
    { x: x + 4, y: y + height * 0.2, width: width - 8, height: height * 0.78 },
    3,
    3,
  );
  const radius = Math.min(width / 8, height / 10);
  return (
    <G>
      {dots(grid(header, 4, 1), 2)}
      {keys.map((key, index) => (
        <G key={`${key.x} ${key.y}`}>
          <Circle cx={key.x} cy={key.y} r={radius} fill={DISPLAY_LIGHT} opacity={0.16} />
          <Figure {...key} size={radius * 1.2} figure={index + 1} />
        </G>
      ))}
    </G>
  );
}

/** One figure at a time, chosen with the buttons below. */
function FigureChooser({ x, y, width, height }: Rect) {
  return (
    <G>
      {dots(grid({ x: x + 8, y: y + 8, width: width - 16, height: 8 }, 4, 1), 2)}
      <Figure x={x + width / 2} y={y + height * 0.58} size={26} figure={7} />
    </G>
  );
}

/**
 * The device shows its figures at other places each time. None may be read here: whoever typed by them
 * would type a wrong PIN, and too many of those erase the device.
 */
function UnreadableFigures({ x, y, width, height }: Rect) {
  const places = grid({ x: x + 8, y: y + 2, width: width - 16, height: height - 4 }, 3, 3);
  return (
    <G>
      {places.map((place) => (
        <Circle
          key={`${place.x} ${place.y}`}
          cx={place.x}
          cy={place.y}
          r={4}
          fill={DISPLAY_LIGHT}
          opacity={0.5}
        />
      ))}
    </G>
  );
}

const displays = {
  [DeviceModelInternal.UNKNOWN]: TouchKeypad,
  [DeviceModelInternal.QA10]: UnreadableFigures,
  [DeviceModelInternal.QB20]: TouchKeypad,
  [DeviceModelInternal.QC20]: FigureChooser,
  [DeviceModelInternal.QD31]: FigureChooser,
  [DeviceModelInternal.QE30]: TouchKeypad,
  [DeviceModelInternal.QF30]: TouchKeypad,
};

type DevicePinImageProps = { deviceModel: DeviceModelInternal; maxHeight: number };

/** The device as it looks while it asks for its PIN. */
export function DevicePinImage({ deviceModel, maxHeight }: DevicePinImageProps) {
  const device = useSelector(selectSelectedDevice);
  const Display = displays[deviceModel] ?? TouchKeypad;
  return (
    <View
      testID="@device/pin-image"
      aria-hidden
      style={{ width: '100%', height: Math.min(HEIGHT, maxHeight) }}
    >
      <DeviceDrawing
        model={deviceModel}
        color={device && getDeviceColorVariant(device)}
        width="100%"
        height="100%"
      >
        {(display) => <Display {...display} />}
      </DeviceDrawing>
    </View>
  );
}
