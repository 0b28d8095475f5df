import { selectDeviceModelWithFlagshipFallback, selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { DeviceDrawing, DISPLAY_LIGHT, deviceShapes } from '@velto-native/device-pictures';
import { useIsTextLarge } from '@velto-native/theme';
import { useWindowDimensions, View } from 'react-native';
import { G, Text as SvgText } from 'react-native-svg';

const DISPLAY_QUIET = '#9FB3AF';

/** In the units of the drawing. */
const MARGIN = 6.5;
const TITLE_Y = 15;
const FIRST_LINE_Y = 26;
const LINE_HEIGHT = 9.5;
const FONT_SIZE = 5.7;

/** So wide that an address of four groups in a line can be read. */
const SCALE = 2.8;
const SHOWN_HEIGHT = 244;
const LEAST_WINDOW_HEIGHT = 700;

type DeviceSaysProps = {
  title: string;
  /** Line for line as on the display; groups that a space parts stand in columns. */
  lines: readonly string[];
};

/** The device with what its display says. It is a help for the eyes: small and large-text screens do without. */
export function DeviceSays({ title, lines }: DeviceSaysProps) {
  const model = useSelector(selectDeviceModelWithFlagshipFallback);
  const color = useSelector(selectSelectedDevice)?.features?.unit_color;
  const hasRoom = useWindowDimensions().height > LEAST_WINDOW_HEIGHT;
  const isTextLarge = useIsTextLarge();
  if (!hasRoom || isTextLarge) return null;
  const { width, height, display } = deviceShapes[model];
  const columns = Math.max(...lines.map((line) => line.split(' ').length));
  const columnWidth = (display.width - 2 * MARGIN + 5) / columns;
  return (
    <View
      aria-hidden
      style={{ height: SHOWN_HEIGHT, overflow: 'hidden', alignItems: 'center' }}
      testID="@device/says"
    >
      <DeviceDrawing model={model} color={color} width={width * SCALE} height={height * SCALE}>
        {({ x, y }) => (
          <G x={x + MARGIN} y={y}>
            <SvgText
              y={TITLE_Y}
              fontSize={FONT_SIZE}
              fontFamily="Inter-Regular"
              fill={DISPLAY_QUIET}
            >
              {title}
            </SvgText>
            {lines.map((line, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two lines of an address can be the same
              <G key={place} y={FIRST_LINE_Y + place * LINE_HEIGHT}>
                {line.split(' ').map((group, column) => (
                  <SvgText
                    // biome-ignore lint/suspicious/noArrayIndexKey: and so can two groups
                    key={column}
                    x={column * columnWidth}
                    fontSize={FONT_SIZE}
                    fontFamily="Inter-SemiBold"
                    fill={DISPLAY_LIGHT}
                  >
                    {group}
                  </SvgText>
                ))}
              </G>
            ))}
          </G>
        )}
      </DeviceDrawing>
    </View>
  );
}
