/*
 * Draws the status shapes as SVG in the theme's colours, and hands out the two brand colours for
 * other drawings. The shapes share one square canvas and are built in layers, each painted over
 * the one before, so the order of the elements matters.
 */
import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';

/** The app's drawings have two colours: a line and a fill. */
export function useIllustrationColors() {
  const { colors } = useNativeStyles().utils;
  return { lineColor: colors.illustrationBorderBrand, fillColor: colors.illustrationFillBrand };
}

/**
 * Both the default size and the side of the viewBox. The coordinates below are fixed numbers made
 * for 112, such as the discs' centre at 56, so they must change along with it.
 */
const SHAPE_SIZE = 112;

/**
 * Props are spread last, so a caller can resize the shape: width and height of 56 draw it at half
 * scale, as the viewBox stays 112. It is hidden from screen readers.
 */
const Shape = (props: SvgProps) => (
  <Svg
    aria-hidden
    width={SHAPE_SIZE}
    height={SHAPE_SIZE}
    viewBox={`0 0 ${SHAPE_SIZE} ${SHAPE_SIZE}`}
    fill="none"
    {...props}
  />
);

type DiscsProps = SvgProps & { outer: ColorToken; inner: ColorToken };

/**
 * The outer disc shows as a ring 12 wide, 52 less 40. The raised surface fill lies between the two
 * colours, so an inner colour with transparency blends with the surface and not with the outer
 * disc.
 */
const Discs = ({ outer, inner, ...props }: DiscsProps) => {
  const { colors } = useNativeStyles().utils;
  return (
    <Shape {...props}>
      <Circle cx={56} cy={56} r={52} fill={colors[outer]} />
      <Circle cx={56} cy={56} r={40} fill={colors.surfaceFillRaised} />
      <Circle cx={56} cy={56} r={40} fill={colors[inner]} />
    </Shape>
  );
};

export const SuccessShapeSvg = (props: SvgProps) => (
  <Discs {...props} outer="illustrationFillBrand" inner="elementFillBrandSofter" />
);

export const InfoShapeSvg = (props: SvgProps) => (
  <Discs {...props} outer="illustrationFillInfo" inner="elementFillInfoSofter" />
);

const OUTER_TRIANGLE =
  'M46.5 13.6 1.4 89.7C-2.3 96 2.2 104 9.5 104h93c7.3 0 11.8-8 8.1-14.3L65.5 13.6c-4.3-7.1-14.7-7.1-19 0Z';
const INNER_TRIANGLE =
  'M50.4 26.4 19.2 80.6c-3.1 5.3.8 12 6.9 12h59.8c6.1 0 10-6.7 6.9-12L61.6 26.4c-2.5-4.5-8.7-4.5-11.2 0Z';

/**
 * The inner triangle is painted twice for the same reason as the inner disc in Discs: surface fill
 * first, tint on top.
 */
export const WarningShapeSvg = (props: SvgProps) => {
  const { colors } = useNativeStyles().utils;
  return (
    <Shape {...props}>
      <Path d={OUTER_TRIANGLE} fill={colors.illustrationFillWarning} />
      <Path d={INNER_TRIANGLE} fill={colors.surfaceFillRaised} />
      <Path d={INNER_TRIANGLE} fill={colors.elementFillWarningSofter} />
    </Shape>
  );
};
