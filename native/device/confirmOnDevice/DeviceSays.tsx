import { selectDeviceModelWithFlagshipFallback, selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import {
  DeviceDrawing,
  DISPLAY_LIGHT,
  deviceShapes,
  type Rect,
} from '@velto-native/device-pictures';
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
/** Of a wide letter, with its part of the gap behind the group. */
const LETTER_WIDTH = 4.1;

/** So wide that an address of four groups in a line can be read. */
const SCALE = 2.8;
const SHOWN_HEIGHT = 244;
const LEAST_WINDOW_HEIGHT = 700;

/** On a small display the words are smaller, and so are many of them: none lies over another or out of sight. */
function fitWords(lines: readonly (readonly string[])[], display: Rect): number {
  const room = display.width - 2 * MARGIN;
  const columns = Math.max(...lines.map((groups) => groups.length));
  const fits = lines.flatMap((groups) =>
    groups.map(({ length }) => room / (groups.length > 1 ? columns : 1) / (length * LETTER_WIDTH)),
  );
  const lastLine = FIRST_LINE_Y + (lines.length - 1) * LINE_HEIGHT;
  const height = Math.min(display.height, SHOWN_HEIGHT / SCALE - display.y);
  return Math.min(1, ...fits, (height - LINE_HEIGHT / 3) / lastLine);
}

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
  const words = lines.map((line) => line.split(' '));
  const columns = Math.max(...words.map((groups) => groups.length));
  const columnWidth = (display.width - 2 * MARGIN + 5) / columns;
  const size = fitWords(words, display);
  return (
    <View
      aria-hidden
      style={{ height: SHOWN_HEIGHT, overflow: 'hidden', alignItems: 'center' }}
      testID="@device/says"
    >
      <DeviceDrawing
        model={model}
        color={color}
        width={width * SCALE}
        height={height * SCALE}
        // A browser would make it fit, and its words too small to read.
        style={{ flexShrink: 0 }}
      >
        {({ x, y }) => (
          <G x={x + MARGIN} y={y}>
            <SvgText
              y={TITLE_Y * size}
              fontSize={FONT_SIZE * size}
              fontFamily="Inter-Regular"
              fill={DISPLAY_QUIET}
            >
              {title}
            </SvgText>
            {words.map((groups, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two lines of an address can be the same
              <G key={place} y={(FIRST_LINE_Y + place * LINE_HEIGHT) * size}>
                {groups.map((group, column) => (
                  <SvgText
                    // biome-ignore lint/suspicious/noArrayIndexKey: and so can two groups
                    key={column}
                    x={column * columnWidth}
                    fontSize={FONT_SIZE * size}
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
