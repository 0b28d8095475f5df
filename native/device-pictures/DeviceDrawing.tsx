import type { DeviceModelInternal } from '@korvel/device-models';
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, type SvgProps, Rect as SvgRect } from 'react-native-svg';
import { getEditionColors, getFrontColors } from './editions';
import { deviceShapes, type Rect } from './shapes';

const DISPLAY_OFF = '#070B0A';
export const DISPLAY_LIGHT = '#DDF3EF';

const Plate = ({
  rect: { radius, ...rect },
  ...colors
}: {
  rect: Rect;
  fill: string;
  stroke?: string;
}) => <SvgRect {...rect} rx={radius} {...colors} strokeWidth={1.5} />;

const LOGO_SIZE = 22;

/** The maker's mark: what a device shows that waits for its user. */
export const DisplayLogo = ({ display }: { display: Rect }) => (
  <G
    x={display.x + (display.width - LOGO_SIZE) / 2}
    y={display.y + (display.height - LOGO_SIZE) / 2}
  >
    <Path
      d="M5 2.5v17M17.5 4 10 11l7.5 7"
      stroke={DISPLAY_LIGHT}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </G>
);

export type DeviceElementsProps = {
  model: DeviceModelInternal;
  /** The number of the colour edition. */
  color?: number | null;
  /** What stands on the display, in the units of the drawing; the maker's mark by default. */
  children?: (display: Rect) => ReactNode;
};

/** The device as elements of a larger drawing, with its top left corner at 0, 0. */
export function DeviceElements({ model, color, children }: DeviceElementsProps) {
  const { width, height, radius, display, buttonsY, front } = deviceShapes[model];
  const body = getEditionColors(model, color);
  const glass = getFrontColors(model, color);
  return (
    <G>
      <Plate rect={{ x: 0, y: 0, width, height, radius }} fill={body.body} stroke={body.edge} />
      {front && <Plate rect={front} fill={glass.body} stroke={glass.edge} />}
      <Plate rect={display} fill={DISPLAY_OFF} />
      {children ? children(display) : <DisplayLogo display={display} />}
      {buttonsY !== undefined &&
        [0.3, 0.7].map((side) => (
          <Circle
            key={side}
            cx={width * side}
            cy={buttonsY}
            r={11}
            fill={body.body}
            stroke={body.edge}
            strokeWidth={2}
          />
        ))}
    </G>
  );
}

// The line around the case runs on its edge, so half of it lies outside.
const MARGIN = 1;

/** A device of that model and edition, scaled to fit the size it is given. */
export function DeviceDrawing({
  model,
  color,
  children,
  ...props
}: DeviceElementsProps & Omit<SvgProps, 'color' | 'children'>) {
  const { width, height } = deviceShapes[model];
  return (
    <Svg
      aria-hidden
      width={width}
      height={height}
      {...props}
      viewBox={`${-MARGIN} ${-MARGIN} ${width + 2 * MARGIN} ${height + 2 * MARGIN}`}
    >
      <DeviceElements model={model} color={color}>
        {children}
      </DeviceElements>
    </Svg>
  );
}
